import type { Animated, ViewStyle } from 'react-native';

/** "tinder" lays the slides on one pile. Any other name is the ordinary row. */
export type CarouselLayout = 'default' | 'tinder' | (string & {});

interface Slide {
  /** How far the carousel has scrolled. */
  position: Animated.Value;
  index: number;
  itemWidth: number;
  layout: CarouselLayout;
  inactiveScale: number;
  inactiveOpacity: number;
}

/** Slides that look out from under the top one, and how far each does. */
const PILE = 2;
const PEEK = 12;

/** How a slide looks on its way in and out, tied to the scrolling itself. */
export function slideMotion({ position, index, itemWidth, layout, inactiveScale, inactiveOpacity }: Slide) {
  const at = index * itemWidth;
  const between = (steps: number[], values: number[]) =>
    position.interpolate({ inputRange: steps.map((step) => at + step * itemWidth), outputRange: values, extrapolate: 'clamp' });

  if (layout === 'tinder') {
    return {
      opacity: between([-PILE - 1, -PILE], [0, 1]),
      transform: [
        { translateX: between([-PILE - 1, 0], [(-PILE - 1) * (itemWidth - PEEK), 0]) },
        { scale: between([-PILE - 1, 0], [1 - (PILE + 1) * 0.05, 1]) },
        { rotate: position.interpolate({ inputRange: [at, at + itemWidth], outputRange: ['0deg', '-8deg'], extrapolate: 'clamp' }) },
      ],
    } as unknown as ViewStyle;
  }
  return {
    opacity: between([-1, 0, 1], [inactiveOpacity, 1, inactiveOpacity]),
    transform: [{ scale: between([-1, 0, 1], [inactiveScale, 1, inactiveScale]) }],
  } as unknown as ViewStyle;
}
