/*
 * Covers three small helpers for texts: the theme's size and case words, a prefix that must not be
 * doubled, and the size that lets a title's longest word fit.
 */
import { expect, test } from 'vitest';
import { ledBy } from './ledBy';
import { sizeForWords } from './sizeForWords';
import { TextUtility } from './TextUtility';

test('words that the theme does not know mean the usual look', () => {
  const usual = TextUtility.getFontSize();
  expect(usual).toEqual({ web: 24, default: 18 });
  // The lookup minds upper and lower case, so "Small" is an unknown word.
  expect(TextUtility.getFontSize({ fontSize: 'Small' })).toEqual(usual);
  expect(TextUtility.getFontSize({ fontSize: 'small' })).toEqual({ web: 20, default: 16 });
  expect(TextUtility.getFontTransform({ textTransform: 'lowercase' })).toBe('none');
  expect(TextUtility.getFontTransform({ textTransform: 'uppercase' })).toBe('uppercase');
});

test('words that a back end has written already are not said twice', () => {
  expect([ledBy('U/A', '13+'), ledBy('U/A', 'U/A 13+'), ledBy('More from', 'More from Kids')]).toEqual([
    'U/A 13+',
    'U/A 13+',
    'More from Kids',
  ]);
});

// The third title's longest words have 24 letters: 270 / (24 × 0.62) is about 18.1. Ninety letters
// would give about 4.8, but half the usual size is the floor.
test.each([
  ['Yearly', 24],
  ['Premium subscription for families', 24],
  ['Familienjahresabonnement mit Geschwindigkeitsgarantie', 18],
  ['x'.repeat(90), 12],
])('a title gets smaller for a word that has no room: %s', (title, size) => {
  expect(Math.round(sizeForWords(title, 270, 24))).toBe(size);
});
