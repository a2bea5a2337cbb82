import { StyleSheet, View } from 'react-native';
import { Text } from '../../core/text/Text';

/** Says over a page why nothing moves there. A press still reaches what plays and pauses, and is another try. */
export function Unplayable() {
  return (
    <View pointerEvents="none" style={styles.middle}>
      <Text accessibilityRole="alert" style={styles.failure}>
        This video can’t be played right now.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 32 },
  failure: {
    // Below the button in the middle.
    marginTop: 144,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.75)',
    color: '#ffffff',
    fontSize: 15,
    textAlign: 'center',
  },
});
