/*
 * Checks on a fake clock that a burst of snap requests ends in a single scroll.
 */
import { expect, it, vi } from 'vitest';
import { CardUtility } from './CardUtility';

it('stops at the nearest card, once for a burst of calls', async () => {
  vi.useFakeTimers();
  const list = { cardStarts: () => [0, 100, 200], offset: 0, scrollToOffset: vi.fn() };
  for (const offset of [10, 120, 150]) {
    list.offset = offset;
    CardUtility.implementSnap(list);
    // 90 ms is under the delay of 100, so each call cancels the one before.
    await vi.advanceTimersByTimeAsync(90);
  }
  await vi.advanceTimersByTimeAsync(100);
  // Of two equally near ones the earlier.
  expect(list.scrollToOffset.mock.calls).toEqual([[{ offset: 100, animated: true }]]);
  vi.useRealTimers();
});
