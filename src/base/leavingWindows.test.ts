/*
 * Drives the waiting for closing windows with fake timers, on a device that passes for an iPhone.
 */
import { expect, it, vi } from 'vitest';
import { roomForSystem, windowLeaves } from './leavingWindows';

vi.mock('./PlatformUtility', () => ({ PlatformUtility: { isIOS: () => true } }));

it('an iPhone opens nothing over the app while a window closes, also one that was taken away without a word', async () => {
  vi.useFakeTimers();
  const seen: string[] = [];
  const end = windowLeaves();
  void roomForSystem().then(() => seen.push('document'));
  // Past the first pause of 100 ms, but short of the 700 after which a window counts as gone
  // unasked.
  await vi.advanceTimersByTimeAsync(400);
  expect(seen).toEqual([]);
  end();
  await vi.advanceTimersByTimeAsync(0);
  expect(seen).toEqual(['document']);

  windowLeaves();
  void roomForSystem().then(() => seen.push('share sheet'));
  await vi.advanceTimersByTimeAsync(400);
  // A second one closes behind the first.
  windowLeaves();
  // Now at 900: the first window ran out at 700, but the second, begun at 400, holds until 1100.
  await vi.advanceTimersByTimeAsync(500);
  expect(seen).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1000);
  expect(seen).toEqual(['document', 'share sheet']);
});
