/*
 * Drives the attempts hook without a film: a test reports failures and successes, moves the fake
 * clock and reads the attempt number, while a mocked `renew` counts how often a new address was
 * asked for.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { drawHook } from '../../../tests/unit/draw';
import { useAttempts } from './useAttempts';

const renew = vi.fn(async () => undefined);

function open() {
  const { now: film, draw, leave } = drawHook(({ runs }: { runs: boolean }) => useAttempts(runs, renew));
  draw({ runs: true });
  // Draws once more after the time has passed, so that the state set by a timer can be read.
  const wait = async (time: number) => {
    await vi.advanceTimersByTimeAsync(time);
    draw({ runs: true });
  };
  return { film, draw, leave, wait };
}

beforeEach(() => {
  renew.mockClear();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(() => void vi.useRealTimers());

// The success after the first retry resets the count, so the loop goes through 1000, 2000 and 3000
// again and ends at attempt 4.
it('a film that fails is tried three times more, ever later, and then when its viewer plays it', async () => {
  const { film, draw, wait } = open();
  film.fail('refused');
  await wait(1000);
  film.succeed();
  // One that has played begins to count anew.
  for (const [tries, pause] of [1000, 2000, 3000].entries()) {
    film.fail('refused');
    await wait(pause - 1);
    expect([film.attempt, film.hasFailed]).toEqual([tries + 1, true]);
    await wait(1);
    expect(film.attempt).toBe(tries + 2);
  }
  // This failure finds no pause left, so a minute changes nothing. Only `runs` turning true again
  // starts attempt 5, with a fresh count.
  film.fail('refused');
  await wait(60000);
  expect([film.attempt, renew.mock.calls.length]).toEqual([4, 4]);
  draw({ runs: false });
  draw({ runs: true });
  await wait(0);
  expect(film.attempt).toBe(5);
  film.fail('refused');
  await wait(1000);
  expect(film.attempt).toBe(6);
  film.succeed();
  await wait(0);
  expect(film.hasFailed).toBe(false);
});

// The timer has fired at 1000 ms, but the count waits for `renew` to resolve.
it('another player waits for the new address', async () => {
  const { film, wait } = open();
  let answer = () => {};
  renew.mockReturnValueOnce(new Promise((resolve) => (answer = () => resolve(undefined))));
  film.fail('refused');
  await wait(1000);
  expect(film.attempt).toBe(0);
  answer();
  await wait(0);
  expect(film.attempt).toBe(1);
});

// 'unreachable' still leads to another attempt, only without `renew`. Leaving clears the timer of
// the second failure.
it('nobody is asked for another address without a connection, or for a film that was left', async () => {
  const { film, leave, wait } = open();
  film.fail('unreachable');
  await wait(1000);
  expect([film.attempt, renew.mock.calls.length]).toEqual([1, 0]);
  film.fail('refused');
  leave();
  await vi.advanceTimersByTimeAsync(60000);
  expect(renew).not.toHaveBeenCalled();
});
