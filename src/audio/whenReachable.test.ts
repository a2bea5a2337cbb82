/*
 * Drives `whenReachable` with a hand-worked connection and a fake clock. `tell` speaks to whoever
 * is watching, and the size of `connection` shows whether a watcher was left behind. The pause and
 * the time of the last failure live in the tested module and pass from test to test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { whenReachable } from './whenReachable';

const connection = vi.hoisted(() => new Set<(isConnected: boolean) => void>());
vi.mock('../platform/network', () => ({
  network: {
    watch(hear: (isConnected: boolean) => void) {
      connection.add(hear);
      return () => connection.delete(hear);
    },
  },
}));
const tell = (isConnected: boolean) => connection.forEach((hear) => hear(isConnected));

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

it('a lost connection is waited for, and what is tried then is tried once', () => {
  const retry = vi.fn();
  whenReachable(retry);
  // The device tells at once how it is.
  tell(true);
  expect(retry).not.toHaveBeenCalled();
  tell(false);
  tell(true);
  tell(false);
  tell(true);
  vi.advanceTimersByTime(60000);
  expect([retry.mock.calls.length, connection.size]).toEqual([1, 0]);
});

it('a server that fails is tried ever later, half a minute at most, and soon again after a calm hour', () => {
  const pauses: number[] = [];
  const fail = () => {
    const begin = Date.now();
    whenReachable(() => pauses.push((Date.now() - begin) / 1000));
    vi.advanceTimersToNextTimer();
  };
  // The first test has just left a failure behind. An hour is longer than the calm of 60000 ms, so
  // counting starts afresh.
  vi.advanceTimersByTime(3600000);
  for (let failure = 0; failure < 6; failure += 1) fail();
  vi.advanceTimersByTime(3600000);
  fail();
  // Doubling would give 32 after 16, which is held to 30.
  expect(pauses).toEqual([2, 4, 8, 16, 30, 30, 2]);
});

it('nobody is tried again who was given up', () => {
  const retry = vi.fn();
  whenReachable(retry)();
  tell(false);
  tell(true);
  vi.advanceTimersByTime(60000);
  expect([retry.mock.calls.length, connection.size]).toEqual([0, 0]);
});
