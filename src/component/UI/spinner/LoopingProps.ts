import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** One round of a movement without end. */
export interface Round {
  seconds: number;
  /** Its steps, as shares of the round. */
  at: readonly number[];
  /** What each property is at these steps, in the order in which they apply. Distances are shares of `size`, angles degrees. */
  steps: Partial<Record<'translateX' | 'translateY' | 'scale' | 'scaleY' | 'rotate' | 'opacity', readonly number[]>>;
  /** At one speed; otherwise each step begins and ends slowly. */
  isEven?: boolean;
}

export interface LoopingProps {
  /** Without one it stands still. */
  round?: Round;
  /** Seconds by which it is ahead of others with the same round. */
  ahead?: number;
  size: number;
  style: StyleProp<ViewStyle>;
  children?: ReactNode;
}
