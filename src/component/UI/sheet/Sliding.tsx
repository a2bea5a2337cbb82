/*
 * Slides its children between their own place and one window height below it, driven by a single
 * animated value: 0 is up, 1 is down.
 */
import { useEffect, useRef } from 'react';
import { Animated, Easing, useWindowDimensions } from 'react-native';
import type { SlidingProps } from './SlidingProps';

export function Sliding({ isUp, style, children }: SlidingProps) {
  const { height } = useWindowDimensions();
  // Begins at 1, so that even a sheet that is up from the start slides in.
  const place = useRef(new Animated.Value(1)).current;
  useEffect(() => {
    const easing = isUp ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic);
    Animated.timing(place, { toValue: isUp ? 0 : 1, duration: 250, easing, useNativeDriver: true }).start();
  }, [isUp, place]);
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [0, height] });
  return <Animated.View style={[style, { transform: [{ translateY }] }]}>{children}</Animated.View>;
}
