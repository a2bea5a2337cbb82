/*
 * Checks `hexToHsl` on colours, greys and input that it returns unchanged.
 */
import { expect, test } from 'vitest';
import { hexToHsl } from './hexToHsl';

// For '#224466' blue is the maximum: (34 - 68) / 68 + 4 = 3.5 sixths, hence a hue of 210.
test.each([
  ['#06B2FF', 50, 'hsl(199, 100%, 50%)'],
  ['ababab', 60, 'hsl(0, 0%, 60%)'],
  ['#FFFF00', 50, 'hsl(60, 100%, 50%)'],
  ['#ff0080', 0.5, 'hsl(330, 100%, 0.5%)'],
  ['#224466', 40, 'hsl(210, 50%, 40%)'],
  ['#000000', 20, 'hsl(0, 0%, 20%)'],
  ['white', 60, 'white'],
  ['#fff', 60, '#fff'],
])('%s at %d per cent', (colour, lightness, expected) => {
  expect(hexToHsl(colour, lightness)).toBe(expected);
});
