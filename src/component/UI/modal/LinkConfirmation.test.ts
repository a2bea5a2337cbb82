/*
 * Checks when `LinkConfirmation` opens its link, by calling the handlers it gives to a mocked
 * `Modal`. Fake timers stand in for the phone's delay, and `device` records what was opened.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../../tests/unit/draw';
import { LinkConfirmation } from './LinkConfirmation';

/**
 * Mocks are lifted above the imports, so what their factories use has to be lifted too.
 */
const device = vi.hoisted(() => ({ isWeb: true, opened: [] as string[] }));
vi.mock('../../../base/PlatformUtility', () => ({ PlatformUtility: { isWeb: () => device.isWeb } }));
vi.mock('../../../base/openExternal', () => ({ openExternal: async (link: string) => void device.opened.push(link) }));
vi.mock('../../../core/hooks/ThemeHooks', () => ({ useAlias: () => () => '' }));
vi.mock('../../../core/text/Text', () => ({ Text: 'Text' }));
vi.mock('./Modal', () => ({ Modal: 'Modal' }));
afterEach(() => void vi.useRealTimers());

it.each([true, false])('a link opens in the moment of the press (in a browser: %s), or once a phone’s dialog has gone', async (isWeb) => {
  vi.useFakeTimers();
  Object.assign(device, { isWeb, opened: [] });
  const onClose = vi.fn();
  type Dialog = Record<'successHandler' | 'closeHandler', () => void>;
  const { draw } = createDrawing<Parameters<typeof LinkConfirmation>[0], Dialog>(LinkConfirmation);
  const link = 'https://shop.example/a';
  draw({ link, onClose }).closeHandler();
  await vi.advanceTimersByTimeAsync(2000);
  expect(device.opened).toEqual([]);
  draw({ link, onClose }).successHandler();
  // `onClose` counts two: one refusal, one consent. A phone has opened nothing yet; its delay of
  // 1000 ends within the 1500 below.
  expect([onClose.mock.calls.length, device.opened]).toEqual([2, isWeb ? [link] : []]);
  await vi.advanceTimersByTimeAsync(1500);
  expect(device.opened).toEqual([link]);
});
