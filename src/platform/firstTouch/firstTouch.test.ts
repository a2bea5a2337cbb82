/*
 * Checks both ways of waiting under a faked clock and navigator: looking again and again whether
 * the page was touched, and listening for a press. The counts of calls build on one another from
 * step to step.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { firstTouch } from '.';

const userActivation = { hasBeenActive: false };
const press = (name: string, key?: string) => window.dispatchEvent(Object.assign(new Event(name), { key }));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a page that was touched may sound, in Safari during a press alone', () => {
  const may = vi.fn();
  vi.stubGlobal('navigator', { vendor: 'Google Inc.', userActivation });
  firstTouch.wait(may);
  vi.advanceTimersByTime(1000);
  expect(may).not.toHaveBeenCalled();
  userActivation.hasBeenActive = true;
  vi.advanceTimersByTime(1000);
  expect(may).toHaveBeenCalledTimes(1);

  // The page still counts as touched here, yet in this browser only a press will do.
  vi.stubGlobal('navigator', { vendor: 'Apple Computer, Inc.', userActivation });
  firstTouch.wait(may);
  // The second waiting is ended before the press, so the click adds one call and not two.
  const end = firstTouch.wait(may);
  end();
  vi.advanceTimersByTime(1000);
  press('keydown', 'Escape');
  expect(may).toHaveBeenCalledTimes(1);
  press('click');
  expect(may).toHaveBeenCalledTimes(2);
  press('keydown', 'Tab');
  expect(may).toHaveBeenCalledTimes(2);
});
