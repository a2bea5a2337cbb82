import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { SlidingProps } from './SlidingProps';

/** The browser moves it, so that a title's page doesn't bring the toolkit's own animations. */
export function Sliding({ isUp, style, children }: SlidingProps) {
  // It can only slide from where it has already been.
  const [hasPlace, setHasPlace] = useState(false);
  return (
    <View onLayout={() => setHasPlace(true)} style={[style, isUp && hasPlace ? styles.up : styles.down]}>
      {children}
    </View>
  );
}

const slide = (timing: string) =>
  ({ transitionProperty: 'transform', transitionDuration: '250ms', transitionTimingFunction: timing }) as ViewStyle;

const styles = StyleSheet.create({
  up: { transform: [{ translateY: 0 }], ...slide('ease-out') },
  down: { transform: [{ translateY: '100%' }], ...slide('ease-in') },
});
