import type { HiddenScreen } from './contract';

export const hiddenScreen: HiddenScreen = {
  // What is not displayed has no views on an iPhone: lists would be at their top again, pages and films at their beginning.
  style: { opacity: 0, zIndex: -1 },
  props: { pointerEvents: 'none', accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' },
  holdFocus: () => () => undefined,
};
