/*
 * Slides or fades its children by one animated value, `place`, which runs between 0 (away) and 1
 * (here).
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, useWindowDimensions } from 'react-native';
import type { MovingProps } from './MovingProps';

/** Comes and goes in sight of the viewer. It starts away. */
export function Moving({ isHere, away, duration = 250, style, ...rest }: MovingProps) {
  const { width, height } = useWindowDimensions();
  // Kept in state so that every draw moves the same value, and a change of `isHere` midway goes on
  // from there.
  const [place] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const easing = isHere ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic);
    Animated.timing(place, { toValue: isHere ? 1 : 0, duration, easing, useNativeDriver: true }).start();
  }, [isHere, duration, place]);
  // With a height of 800, `place` 0 gives 800, 0.5 gives 400 and 1 gives 0.
  const from = (distance: number) => place.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  const look = {
    below: { transform: [{ translateY: from(height) }] },
    beside: { transform: [{ translateX: from(width) }] },
    unseen: { opacity: place },
  }[away];
  return <Animated.View {...rest} style={[style, look]} />;
}
