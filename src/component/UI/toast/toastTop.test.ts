/*
 * Checks the placement words against a screen's height, and that a new message gets its full time.
 */
import { expect, test, vi } from 'vitest';
import { currentToast } from './currentToast';
import { toastTop } from './toastTop';

// Case makes no difference; an unknown word or none means the top edge.
test.each([
  ['top', 20],
  ['TOP', 20],
  ['Middle', 400],
  ['bottom', 700],
  ['center', 0],
  [undefined, 0],
])('a toast placed at "%s" starts %i points down a screen of 1000', (position, top) => {
  expect(toastTop(position, 1000)).toBe(top);
});

test('a message can be read to its end, also one that follows another', () => {
  vi.useFakeTimers();
  const say = (text: string) => currentToast.show({ text, type: 'error', position: 'top' });
  say('First');
  vi.advanceTimersByTime(2000);
  say('Second');
  // Now 4900 ms after the first message, whose timer would have ended at 3000.
  vi.advanceTimersByTime(2900);
  expect(currentToast.get()?.text).toBe('Second');
  vi.advanceTimersByTime(200);
  expect(currentToast.get()).toBeUndefined();
});
