/*
 * Sets the clock once for all cases, then checks ages around the steps from one unit to the next,
 * and input that is no date.
 */
import { expect, it } from 'vitest';
import { clock } from '../../services/base/clock';
import { commentAge } from './commentAge';

// The device's own may be wrong.
clock.set('2030-03-01T12:00:00Z');
const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

// A time still to come, as with -5, counts as just now.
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
  expect(commentAge(new Date(clock.now() - seconds * 1000).toISOString())).toBe(age);
});

// map also passes an index, which commentAge doesn't take.
it('says nothing of what has no date', () => expect([undefined, 'soon'].map(commentAge)).toEqual(['', '']));
