import type { HiddenScreen } from './contract';

export const hiddenScreen: HiddenScreen = {
  style: { display: 'none' },
  props: { accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' },
  holdFocus: () => () => undefined,
};
