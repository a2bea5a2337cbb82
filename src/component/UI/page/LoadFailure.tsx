/*
 * Draws a message centred in the place it is given, as an alert, and below it a button for another
 * try where the caller has one.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../../core/text/Text';
import { Touchable } from '../Touchable';

interface Props {
  message?: string;
  /**
   * Handed straight to the button; left out, no button is drawn.
   */
  retry?: () => void;
}

/** Fills a dark place with what went wrong and the way to another try. */
export function LoadFailure({ message = 'This could not be loaded.', retry }: Props) {
  return (
    <View accessibilityRole="alert" style={styles.place}>
      <Text style={styles.text}>{message}</Text>
      {retry && (
        <Touchable onPress={retry} style={styles.button}>
          <Text bold style={styles.text}>
            Try again
          </Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * White on no ground of its own, so the parent has to be dark.
 */
const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24 },
  text: { color: '#ffffff', fontSize: 16, textAlign: 'center' },
  button: { minHeight: 44, paddingHorizontal: 28, justifyContent: 'center', borderRadius: 22, borderWidth: 1, borderColor: '#ffffff80' },
});
