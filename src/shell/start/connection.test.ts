/*
 * Feeds connection reports to the follower under fake timers and counts what it passes on. Losses
 * of 4000 ms and 1000 ms lie on either side of its 3000 ms limit.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { followConnection } from './connection';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('tells the viewer of a loss that lasts, once, and of its end', () => {
  const lost = vi.fn();
  const back = vi.fn();
  const { report } = followConnection({ lost, back });
  // Ignored, as the follower starts out connected; the repeated reports below change nothing
  // either.
  report(true);
  report(false);
  report(false);
  vi.advanceTimersByTime(4000);
  report(true);
  report(true);
  // A short break afterwards is none.
  report(false);
  // Gives false: the earlier announcement was used up by the first return.
  report(true);
  expect(lost).toHaveBeenCalledTimes(1);
  expect(back.mock.calls).toEqual([[true], [false]]);
});

it('keeps a short break to itself', () => {
  const lost = vi.fn();
  const back = vi.fn();
  const { report } = followConnection({ lost, back });
  report(false);
  vi.advanceTimersByTime(1000);
  report(true);
  vi.advanceTimersByTime(10000);
  expect(lost).not.toHaveBeenCalled();
  expect(back.mock.calls).toEqual([[false]]);
});
