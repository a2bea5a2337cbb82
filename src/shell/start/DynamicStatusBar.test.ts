/*
 * Checks which edges the app keeps clear and which ground it paints, for mixes of theme setting
 * and film. Each case fills the real data store and the film flag, draws the component once, then
 * reads the props that come out.
 */
import { createElement } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { dataStore } from '../../core/context/dataStore';
import { DynamicStatusBar } from './DynamicStatusBar';

/**
 * Hoisted because vi.mock is lifted above the imports; the mocked hook reads the flag at each
 * call, so a case can change it.
 */
const film = vi.hoisted(() => ({ isShown: false }));
vi.mock('react-native-safe-area-context', () => ({ SafeAreaView: 'SafeAreaView', useSafeAreaInsets: () => ({}) }));
vi.mock('../../core/hooks/barVisibility', () => ({ useFilmShown: () => film.isShown }));

it.each([
  ['a screen keeps clear of all edges', {}, false, 'bottom left right top', '#ffffff'],
  ['a picture may lie behind a see-through status bar', { transparentStatusBar: true }, false, 'bottom left right', '#ffffff'],
  ['a film reaches beside the camera, and has nothing pale around it', {}, true, 'bottom top', '#000000'],
])('%s', (_what, themeConfig, isShown, clear, backgroundColor) => {
  dataStore.mount();
  dataStore.set({ themeConfig: themeConfig as never, colorPallete: { backgroundColor: '#ffffff' } as never });
  film.isShown = isShown;
  const { draw } = createDrawing<object, { edges: string[]; style: object }>(() => createElement(DynamicStatusBar, null as never, 'home'));
  const { edges, style } = draw({});
  // Sorted on a copy, since the order of edges has no meaning here.
  expect([...edges].sort().join(' ')).toBe(clear);
  expect(style).toMatchObject({ backgroundColor });
});
