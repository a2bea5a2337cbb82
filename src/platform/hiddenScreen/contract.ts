import type { ViewProps, ViewStyle } from 'react-native';

/** What hides a screen that stays mounted under another one. */
export interface HiddenScreen {
  style: ViewStyle;
  props: ViewProps;
}
