import { useEffect, useState } from 'react';
import { AccessibilityInfo, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '../Touchable';

interface Props {
  isPaused: boolean;
  onPress: () => void;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Stops slides that move by themselves, and lets them go on. Drawn from boxes: an icon font would be fetched for it. */
export function PauseButton({ isPaused, onPress, color = '#ffffff', style }: Props) {
  // For who wants less motion nothing moves that could be stopped.
  const [isStill, setIsStill] = useState(false);
  useEffect(() => void AccessibilityInfo.isReduceMotionEnabled().then(setIsStill), []);
  if (isStill) return null;
  const bar = <View style={[styles.bar, { backgroundColor: color }]} />;
  return (
    <Touchable
      small
      accessibilityLabel={isPaused ? 'Let the slides move' : 'Stop the slides'}
      onPress={onPress}
      style={[styles.button, style]}
    >
      {isPaused ? (
        <View style={[styles.play, { borderLeftColor: color }]} />
      ) : (
        <>
          {bar}
          {bar}
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 32, height: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 3 },
  bar: { width: 3, height: 11, borderRadius: 1 },
  play: {
    marginLeft: 2,
    borderTopWidth: 6,
    borderBottomWidth: 6,
    borderLeftWidth: 10,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
  },
});
