import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { MovingProps } from './MovingProps';

/** The browser moves it: the toolkit's own animations would come with every page that has a sheet. */
export function Moving({ isHere, away, duration = 250, style, ...rest }: MovingProps) {
  const { width, height } = useWindowDimensions();
  // It can only move from where it has already been.
  const [hasPlace, setHasPlace] = useState(false);
  const isAway = !isHere || !hasPlace;
  const look = {
    below: { transform: [{ translateY: isAway ? height : 0 }] },
    beside: { transform: [{ translateX: isAway ? width : 0 }] },
    unseen: { opacity: isAway ? 0 : 1 },
  }[away];
  return (
    <View
      {...rest}
      onLayout={() => setHasPlace(true)}
      style={[style, look, isAway ? styles.going : styles.coming, { transitionDuration: `${duration}ms` } as ViewStyle]}
    />
  );
}

const going = { transitionProperty: 'transform, opacity', transitionTimingFunction: 'ease-in' } as ViewStyle;
const styles = StyleSheet.create({
  going,
  coming: { ...going, transitionTimingFunction: 'ease-out' } as ViewStyle,
});
