import { expect, it } from 'vitest';
import { commentAge } from './commentAge';

const NOW = Date.UTC(2026, 2, 1, 12);
const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

it.each([
  [-5, 'a few seconds ago'],
  [MINUTE - 1, 'a few seconds ago'],
  [MINUTE, 'a minute ago'],
  [2 * MINUTE, '2 minutes ago'],
  [HOUR - 1, '59 minutes ago'],
  [HOUR, 'an hour ago'],
  [DAY - 1, '23 hours ago'],
  [DAY, 'a day ago'],
  [30 * DAY - 1, '29 days ago'],
  [30 * DAY, 'a month ago'],
  [364 * DAY, '12 months ago'],
  [730 * DAY, '2 years ago'],
])('what was said %i seconds ago was said %s', (seconds, age) => {
  expect(commentAge(new Date(NOW - seconds * 1000).toISOString(), NOW)).toBe(age);
});

it('says nothing of what has no date', () => expect([undefined, 'soon'].map((date) => commentAge(date, NOW))).toEqual(['', '']));
