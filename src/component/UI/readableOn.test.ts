/*
 * Checks that a colour is kept when it contrasts enough or the ground can't be parsed, and
 * otherwise becomes black or white.
 */
import { expect, test } from 'vitest';
import { readableOn } from './readableOn';

test.each([
  ['#224466', '#1b1b1f', '#ffffff'],
  ['#ffb627', '#fffefe', '#000000'],
  ['#224466', '#ababab', '#ababab'],
  ['#1b1b1f20', '#1b1b1f', '#1b1b1f'],
  [undefined, '#ffffff', '#ffffff'],
])('on %s, %s is written in %s', (ground, colour, expected) => {
  expect(readableOn(ground, colour)).toBe(expected);
});
