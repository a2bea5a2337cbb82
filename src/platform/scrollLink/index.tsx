/*
 * Links views to a scroll view through one Animated value: the scroll event writes the offset into
 * it, and interpolations of it are the styles of the linked views. The native driver carries the
 * event, so no React render is needed between scrolling and moving.
 */
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import type { LinkedScrollViewProps, LinkedViewProps, ScrollLinks } from './contract';

export type ScrollLink = Animated.Value;

export const createScrollLink = (start = 0): ScrollLink => new Animated.Value(start);

/**
 * diffClamp adds up the link's steps and clamps the sum: with a range of 60, going from 200 back
 * to 180 gives 40. A range of 0 becomes 1.
 */
export const heldWithin = (link: ScrollLink, range: number) => Animated.diffClamp(link, 0, range || 1) as unknown as ScrollLink;

export const LinkedScrollView = ({ link, onScroll, horizontal, ...rest }: LinkedScrollViewProps<ScrollLink>) => (
  <Animated.ScrollView
    {...rest}
    horizontal={horizontal}
    onScroll={Animated.event([{ nativeEvent: { contentOffset: { [horizontal ? 'x' : 'y']: link } } }], {
      useNativeDriver: true,
      listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => onScroll?.(nativeEvent),
    })}
  />
);

export function LinkedView({ link, look, style, ...rest }: LinkedViewProps<ScrollLink>) {
  const { places, opacity, rotate, translateX, translateY, scale } = look;
  // Without the clamp, an interpolation would go on past its first and last place.
  const blend = (outputRange: number[] | string[]) => link.interpolate({ inputRange: places, outputRange, extrapolate: 'clamp' });
  const transform = [
    translateX && { translateX: blend(translateX) },
    translateY && { translateY: blend(translateY) },
    scale && { scale: blend(scale) },
    rotate && { rotate: blend(rotate.map((degrees) => `${degrees}deg`)) },
  ].filter(Boolean);
  return <Animated.View {...rest} style={[style, opacity && { opacity: blend(opacity) }, { transform } as object]} />;
}

({ createScrollLink, heldWithin, LinkedScrollView, LinkedView }) satisfies ScrollLinks<ScrollLink>;
