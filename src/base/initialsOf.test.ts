/*
 * Initials are the first characters of at most two words, by code point.
 */
import { expect, it } from 'vitest';
import { initialsOf } from './initialsOf';

it.each([
  ['Asha', 'A'],
  ['  ada  king lovelace ', 'AK'],
  ['', 'A'],
  [undefined, 'A'],
  ['आशा राव', 'आर'],
])('%j is %s', (name, initials) => {
  expect(initialsOf(name)).toBe(initials);
});
