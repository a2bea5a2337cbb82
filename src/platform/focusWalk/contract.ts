import type { ViewProps } from 'react-native';

/** Things that stand side by side, through which the keyboard's left and right arrows step. */
export interface FocusWalk {
  /** For the view around them. */
  row: ViewProps;
  /** For the box of each. */
  step: ViewProps;
}
