import type { HiddenScreen } from './contract';

export const hiddenScreen = {
  style: { display: 'none' },
  props: { accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' },
} satisfies HiddenScreen;
