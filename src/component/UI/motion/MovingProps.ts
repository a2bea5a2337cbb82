import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';

export interface MovingProps extends Pick<ViewProps, 'pointerEvents' | 'style'> {
  /** Whether it is in its place, or on its way there. */
  isHere: boolean;
  /** Where it is otherwise: past the window's bottom or right edge, or in its place but unseen. */
  away: 'below' | 'beside' | 'unseen';
  /** In milliseconds. */
  duration?: number;
  children: ReactNode;
}
