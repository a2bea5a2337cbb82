/*
 * Tests the one-day limit at its edge: 86400000 ms after closing is due, one millisecond less is
 * not.
 */
import { expect, it } from 'vitest';
import { isPopupDue } from './isPopupDue';

const now = 1_700_000_000_000;

it.each([
  ['never', null, true],
  ['a day ago', String(now - 86400000), true],
  ['just before that day was over', String(now - 86399999), false],
  ['at a damaged time', 'yesterday', true],
])('closed %s', (_, closedAt, expected) => {
  expect(isPopupDue(closedAt, now)).toBe(expected);
});
