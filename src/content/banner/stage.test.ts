/*
 * Draws a small page inside the real DimensionsProvider and checks the picture height that each
 * stage hook gives for a window's size. The size lives in one shared object, which a case fills
 * before it draws.
 */
import { createElement } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { DimensionsProvider } from '../../core/providers/DimensionsProvider';
import { usePhoneStage, useStage } from './stage';

const size = vi.hoisted(() => ({ width: 0, height: 0 }));
// Size is read at each call, so changing the shared object before a draw is enough.
vi.mock('react-native', async (toolkit) => ({ ...(await toolkit<object>()), useWindowDimensions: () => ({ ...size }) }));

const useBrowser = () => useStage().height;
const usePhone = () => usePhoneStage({ picture: 'vertical', overlap: 0 }).height;

// On the phone 390 / (620 / 877) rounds to 552; on the wide screen 2560 * 0.32 is 819, so 1000 *
// 0.78 caps it at 780.
it.each([
  ['a phone', usePhone, 390, 844, 552],
  ['a tablet', usePhone, 820, 1180, 461],
  ['a tablet lying down', usePhone, 1180, 820, 410],
  ['a browser on a phone lying down', useBrowser, 844, 390, 270],
  ['a wide, low window', useBrowser, 1920, 450, 360],
  ['a laptop', useBrowser, 1280, 800, 410],
  ['a wide screen', useBrowser, 2560, 1000, 780],
])('on %s a title’s picture leaves room for its words', (_what, useHeight, width, height, expected) => {
  Object.assign(size, { width, height });
  const Page = () => createElement('View', { height: useHeight() } as object);
  const page = createDrawing<Parameters<typeof DimensionsProvider>[0], { height: number }>(DimensionsProvider);
  expect(Math.round(page.draw({ children: createElement(Page) }).height)).toBe(expected);
});
