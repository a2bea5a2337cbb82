import type { ReactNode, Ref } from 'react';
import { Pressable, StyleSheet, View, type AccessibilityState, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { inBrowser } from '../../platform/target';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Opacity while pressed. */
  pressedOpacity?: number;
  /** For things that are drawn smaller than a thumb: takes presses in 44 points around their middle. */
  small?: boolean;
  /** One of several lines under each other: the mouse lights up its whole ground. */
  row?: boolean;
}

/** Told in the page's style, so that no component has to be drawn for it. */
export const answersMouse = (row?: boolean): object => (inBrowser ? { dataSet: { press: row ? 'row' : '' } } : {});

/** The same for the browser, whose toolkit drops `accessibilityState`. There a chosen button is one that is pressed. */
function spokenState({ selected, checked, busy }: AccessibilityState, role?: string): object {
  if (!inBrowser) return {};
  return { [role === 'tab' ? 'aria-selected' : 'aria-pressed']: selected, 'aria-checked': checked, 'aria-busy': busy };
}

/** It drops `accessibilityValue` too, and a name has to contain the words that are seen. */
function spokenName({ accessibilityLabel: label, accessibilityValue }: TouchableProps): object {
  const value = inBrowser && accessibilityValue?.text;
  return label && value && !label.includes(value) ? { accessibilityLabel: `${label}, ${value}` } : {};
}

/** Anything that can be pressed: it dims at once, and the browser's focus ring and keyboard work on it. */
export function Touchable({ style, children, pressedOpacity = 0.6, small, row, ...rest }: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...answersMouse(row)}
      {...(rest.accessibilityState && spokenState(rest.accessibilityState, rest.accessibilityRole))}
      {...rest}
      {...spokenName(rest)}
      style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
    >
      {children}
      {small && <View style={styles.room} />}
    </Pressable>
  );
}

const ROOM = 44;
const styles = StyleSheet.create({
  room: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: ROOM,
    height: ROOM,
    marginTop: -ROOM / 2,
    marginLeft: -ROOM / 2,
  },
});
