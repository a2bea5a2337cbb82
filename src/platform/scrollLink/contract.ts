import type { ReactNode, Ref } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, ScrollView, ScrollViewProps, StyleProp, ViewStyle } from 'react-native';

/** Looks at certain places of a scroll view, in order. Between two places they blend; beyond the ends they stay. */
export interface LinkedLook {
  places: number[];
  opacity?: number[];
  translateX?: number[];
  translateY?: number[];
  scale?: number[];
  /** Degrees. */
  rotate?: number[];
}

export interface LinkedScrollViewProps<Link> extends Omit<ScrollViewProps, 'onScroll'> {
  ref?: Ref<ScrollView>;
  link: Link;
  onScroll?: (event: NativeScrollEvent) => void;
}

export interface LinkedViewProps<Link> {
  link: Link;
  look: LinkedLook;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
}

/**
 * Views that move with a scroll view, without a drawing in between: a phone's own side moves them, a browser
 * gets their styles straight.
 */
export interface ScrollLinks<Link> {
  createScrollLink: (start?: number) => Link;
  /** Follows each move of the link, but stays between 0 and `range`: it turns as soon as the scrolling does. */
  heldWithin: (link: Link, range: number) => Link;
  LinkedScrollView: (props: LinkedScrollViewProps<Link>) => ReactNode;
  LinkedView: (props: LinkedViewProps<Link>) => ReactNode;
}
