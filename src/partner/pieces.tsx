/*
 * Draws three small parts in fixed colours: a text box, a line that tells a problem, and a filled
 * button. They keep no state, and only the box takes something from the theme hooks, its font
 * family.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { Touchable } from '../component/UI/Touchable';
import { useTextStyles } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';

/** The form is a sheet of paper, whatever the theme. */
export const INK = '#1c1c1e';
export const GREEN = '#4BB543';
/** The same green where small words stand on it or are written in it. */
export const DEEP_GREEN = '#2c7d26';

/**
 * The caller's props come after the defaults and may replace them, the label included. Style is
 * taken out first and goes last in the list, so it adds to the box instead of replacing it.
 */
export function Box({ style, ...rest }: TextInputProps) {
  const { fontFamily } = useTextStyles();
  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor="#6b6b70"
      accessibilityLabel={rest.placeholder}
      {...rest}
      style={[styles.box, { fontFamily }, style]}
    />
  );
}

/**
 * Both undefined and '' draw nothing, so a missing message can be passed as it is.
 */
export const Problem = ({ text }: { text: string | undefined }) =>
  text ? (
    <Text accessibilityRole="alert" style={styles.problem}>
      {text}
    </Text>
  ) : null;

interface GreenButtonProps {
  title: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * The grey of styles.off wins because it comes after styles.button.
 */
export const GreenButton = ({ title, disabled = false, onPress }: GreenButtonProps) => (
  <Touchable disabled={disabled} accessibilityState={{ disabled }} onPress={onPress} style={[styles.button, disabled && styles.off]}>
    <Text bold style={styles.buttonText}>
      {title}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  box: { height: 50, paddingHorizontal: 12, borderWidth: 1, borderRadius: 8, borderColor: '#a0a0a5', color: INK, fontSize: 16 },
  problem: { color: '#c4212a', fontSize: 14 },
  button: {
    minWidth: 96,
    height: 48,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: DEEP_GREEN,
  },
  off: { backgroundColor: '#6b6b70' },
  buttonText: { color: '#ffffff', fontSize: 16 },
});
