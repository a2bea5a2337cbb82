/*
 * Pins the edges: fractions are cut, not rounded, and hours appear from 3600 on and pass 99
 * unwrapped.
 */
import { expect, it } from 'vitest';
import { formatDuration } from './formatDuration';

it.each([
  [0, ''],
  ['', ''],
  ['0', ''],
  [undefined, ''],
  [-5, ''],
  ['soon', ''],
  [5, '00:05'],
  ['125', '02:05'],
  [125.9, '02:05'],
  [3599, '59:59'],
  [3605, '01:00:05'],
  [360000, '100:00:00'],
])('%j is written "%s"', (seconds, text) => {
  expect(formatDuration(seconds)).toBe(text);
});
