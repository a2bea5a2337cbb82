/*
 * Checks with fake timers that an alarm rings once, whether its timer or ringDue gets there first,
 * and not at all when called off.
 */
import { expect, it, vi } from 'vitest';
import { alarm } from './alarm';
import { pause } from './pause';

it('rings once, by its own timer or by the clock of somebody else', async () => {
  vi.useFakeTimers();
  const [waited, calledOff, later] = [vi.fn(), vi.fn(), vi.fn()];
  void pause(200).then(waited);
  alarm.set(200, calledOff)();
  alarm.set(400, later);

  // The timers stand still; the time doesn't.
  vi.setSystemTime(Date.now() + 150);
  alarm.ringDue();
  await Promise.resolve();
  expect(waited).not.toHaveBeenCalled();
  // Now 250 ms have passed: the alarm of 200 is due, that of 400 is not.
  vi.setSystemTime(Date.now() + 100);
  alarm.ringDue();
  await Promise.resolve();
  expect([waited, calledOff, later].map((call) => call.mock.calls.length)).toEqual([1, 0, 0]);

  await vi.runAllTimersAsync();
  alarm.ringDue();
  expect([waited, calledOff, later].map((call) => call.mock.calls.length)).toEqual([1, 0, 1]);
  vi.useRealTimers();
});
