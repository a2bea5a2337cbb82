/*
 * Checks the guard against a clock that the test moves by hand, once as a phone and once not.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { usePressGuard } from './usePressGuard';

/**
 * Mock factories are lifted above the imports, so the flag they read has to be hoisted too.
 */
const phone = vi.hoisted(() => ({ isNative: true }));
vi.mock('../../base/PlatformUtility', () => ({ PlatformUtility: { isNative: () => phone.isNative } }));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  [true, 2],
  [false, 3],
])('on a phone (%s) a second press opens nothing while the first is on its way', (isNative, opened) => {
  phone.isNative = isNative;
  let guard!: ReturnType<typeof usePressGuard>;
  createDrawing(() => {
    guard = usePressGuard();
    return null;
  }).draw({});
  const open = vi.fn();
  guard(open);
  vi.advanceTimersByTime(1900);
  guard(open);
  vi.advanceTimersByTime(200);
  guard(open);
  // The presses come at 0, 1900 and 2100 ms. On a phone the second falls before 2000 and is
  // dropped, without extending the wait, so the third opens.
  expect(open).toHaveBeenCalledTimes(opened);
});
