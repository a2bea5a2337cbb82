import type { FocusEvent, ViewProps } from 'react-native';

/** Things that stand side by side, through which the keyboard's left and right arrows step. */
export interface FocusWalk {
  /** For the view around them. */
  row: ViewProps;
  /** For the box of each. */
  step: ViewProps;
  /** Which of them, from 0, the keyboard has come to. Nothing when it was the mouse, which points at what it sees. */
  reached(event: FocusEvent): number | undefined;
}
