import type { View, ViewProps, ViewStyle } from 'react-native';

/** What hides a screen that stays mounted under another one. */
export interface HiddenScreen {
  style: ViewStyle;
  props: ViewProps;
  /** Notes where the keyboard is in a screen that has just been hidden. The answer takes it there again. */
  holdFocus(screen: View | null): () => void;
}
