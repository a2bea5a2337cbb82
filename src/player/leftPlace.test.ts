/*
 * Feeds reports one after another through followPlace and checks what onLeaving then decides for
 * the viewer's list.
 */
import { expect, it } from 'vitest';
import { followPlace, onLeaving } from './leftPlace';

// The margin is 30 seconds at either end: 600 - 575 = 25 removes the title. After the end, a
// return to second 5 still removes it, because isEnded is kept.
it.each<[string, object[], string]>([
  ['nothing was reported', [], 'leave'],
  ['the beginning', [{ currentTime: 20, duration: 600 }], 'leave'],
  ['the beginning, then a level', [{ currentTime: 20, duration: 600 }, { volume: 1 }], 'leave'],
  ['45 seconds', [{ currentTime: 45, duration: 600 }], 'keep'],
  ['45 seconds, then a level', [{ currentTime: 45, duration: 600 }, { volume: 1 }], 'keep'],
  ['25 seconds before the end', [{ currentTime: 575, duration: 600 }], 'remove'],
  [
    'the end, then the beginning again',
    [
      { currentTime: 600, duration: 600 },
      { currentTime: 5, duration: 600 },
    ],
    'remove',
  ],
  ['a length that the page does not know', [{ currentTime: 45, duration: 0 }], 'keep'],
])('a film left after %s', (_name, reports, outcome) => {
  expect(onLeaving(reports.reduce(followPlace, undefined as ReturnType<typeof followPlace>))).toBe(outcome);
});
