import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface SlidingProps {
  /** Whether it is in sight: it comes up from the bottom edge, and goes back below it. */
  isUp: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}
