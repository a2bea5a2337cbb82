/*
 * Checks the column counts on both sides of their window widths, and how a review's date is
 * written.
 */
import { expect, it } from 'vitest';
import { columnsOf } from './page/columns';
import { reviewDate } from './review/reviewDate';

it.each([
  ['creator', 1200, 5],
  ['creator', 1199, 4],
  ['creator', 1000, 4],
  ['creator', 999, 3],
  ['creator', 767, 2],
  ['cast', 1000, 5],
  ['cast', 999, 3],
  ['cast', 390, 2],
] as const)('the %s page in a window %d wide has %d columns', (page, width, columns) => {
  expect(columnsOf(page, width)).toBe(columns);
});

// Noon without a zone is read as local time, so the day holds wherever the tests run. 11 and 13
// take "th" despite their last digits.
it.each([
  ['2026-12-17', 'Dec 17th 26'],
  ['2027-01-01', 'Jan 1st 27'],
  ['2027-03-22', 'Mar 22nd 27'],
  ['2027-05-03', 'May 3rd 27'],
  ['2027-06-11', 'Jun 11th 27'],
  ['2027-07-13', 'Jul 13th 27'],
  ['2009-08-31', 'Aug 31st 09'],
])('%s is written %s', (day, written) => expect(reviewDate(new Date(`${day}T12:00`))).toBe(written));
