import { createElement } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { dataStore } from '../../core/context/dataStore';
import { DynamicStatusBar } from './DynamicStatusBar';

const bars = vi.hoisted(() => ({ status: false, tabs: false }));
vi.mock('react-native-safe-area-context', () => ({ SafeAreaView: 'SafeAreaView', useSafeAreaInsets: () => ({}) }));
vi.mock('../../core/hooks/barVisibility', () => ({
  useStatusBarHidden: () => bars.status,
  useBottomBarHidden: () => bars.tabs,
  useHideBottomBar: () => undefined,
  useHideStatusBar: () => undefined,
}));

it.each([
  ['a screen keeps clear of all edges', {}, {}, 'bottom left right top'],
  ['a picture may lie behind a see-through status bar', { transparentStatusBar: true }, {}, 'bottom left right'],
  ['a film reaches beside the camera', {}, { status: true, tabs: true }, 'bottom top'],
  ['a page without tabs does not', {}, { tabs: true }, 'bottom left right top'],
])('%s', (_what, themeConfig, hidden, clear) => {
  dataStore.mount();
  dataStore.set({ themeConfig: themeConfig as never });
  Object.assign(bars, { status: false, tabs: false }, hidden);
  const { draw } = createDrawing<object, { edges: string[] }>(() => createElement(DynamicStatusBar, null as never, 'home'));
  expect([...draw({}).edges].sort().join(' ')).toBe(clear);
});
