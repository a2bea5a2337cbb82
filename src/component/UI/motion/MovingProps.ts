import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface MovingProps {
  /** Whether it is in its place, or on its way there. */
  isHere: boolean;
  /** Where it is otherwise: past the window's bottom or right edge, or in its place but unseen. */
  away: 'below' | 'beside' | 'unseen';
  /** In milliseconds. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
