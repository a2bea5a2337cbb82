/*
 * Pins down how `flag` and `number` read values that come in several forms, and which ones they
 * leave undefined.
 */
import { expect, it } from 'vitest';
import { flag, number } from './readers';

it.each([
  [[true, 1, '1', 'true'], true],
  [[false, 0, '0', 'false'], false],
  // Nobody has said either.
  [[null, '', 'yes', 2, {}, undefined], undefined],
])('%j are read as %s', (given, value) => expect(given.map(flag)).toEqual(given.map(() => value)));

it('no text that says nothing is a price of 0', () => {
  // Number(' ') is 0, so blank texts have to be caught before they are converted.
  expect([' 4.5 ', '0', '', ' ', 'soon', null].map(number)).toEqual([4.5, 0, undefined, undefined, undefined, undefined]);
});
