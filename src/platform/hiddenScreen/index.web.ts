import type { ViewProps, ViewStyle } from 'react-native';
import type { HiddenScreen } from './contract';

export const hiddenScreen = {
  // With "display: none" every list would measure itself as empty, and forget how far it was scrolled.
  style: { visibility: 'hidden', contentVisibility: 'hidden', pointerEvents: 'none', zIndex: -1 } as ViewStyle,
  props: { 'aria-hidden': true, inert: true } as ViewProps,
} satisfies HiddenScreen;
