/*
 * Pins the results of the colour functions with tables of inputs and expected strings. Many rows
 * sit at an edge: a colour that can't be parsed, a contrast that is too low, or a value on either
 * side of a threshold.
 */
import { expect, test } from 'vitest';
import { BgColorTool, accentOn, addAlpha, getContrastingColor, hexToHsl, quietOn, readableOn } from './colours';

// An undefined ground or one of eight digits can't be measured, so the text colour comes back
// unchanged.
test.each([
  ['#224466', '#1b1b1f', '#ffffff'],
  ['#ffb627', '#fffefe', '#000000'],
  ['#224466', '#ababab', '#ababab'],
  ['#fff', '#eeeeee', '#000000'],
  ['#1b1b1f20', '#1b1b1f', '#1b1b1f'],
  [undefined, '#ffffff', '#ffffff'],
])('on %s, %s is written in %s', (ground, colour, expected) => {
  expect(readableOn(ground, colour)).toBe(expected);
});

// White on black keeps the full 40 per cent: 255 × 0.6 is 153, or "99". For #444444 on white the
// share falls to 15 per cent before the contrast suffices.
test.each([
  ['#000000', '#ffffff', '#999999'],
  // A light ground leaves less room, and a pale text colour none.
  ['#ffffff', '#444444', '#606060'],
  ['#ffffff', '#c0c0c0', '#000000'],
  // Nor does a ground between dark and light, on which all other words are white.
  ['#3b82f6', '#ffffff', '#ffffff'],
  ['transparent', '#ffffff', '#ffffff'],
])('quiet words on %s, in %s, are %s', (ground, colour, expected) => {
  expect(quietOn(ground, colour)).toBe(expected);
});

test.each([
  ['#ffffff', '#0a6b4f', '#0a6b4f'],
  ['#000000', '#0a6b4f', 'hsl(163, 83%, 65%)'],
  ['#ffffff', '#ffb627', 'hsl(40, 100%, 32%)'],
])('what stands out on %s, in %s, is %s', (ground, colour, expected) => {
  expect(accentOn(ground, colour)).toBe(expected);
});

// Lightness is a percentage, so 0.5 stays "0.5%". Short "#246" is read as "#224466".
test.each([
  ['#06B2FF', 50, 'hsl(199, 100%, 50%)'],
  ['ababab', 60, 'hsl(0, 0%, 60%)'],
  ['#ff0080', 0.5, 'hsl(330, 100%, 0.5%)'],
  ['#246', 40, 'hsl(210, 50%, 40%)'],
  ['#000000', 20, 'hsl(0, 0%, 20%)'],
  ['white', 60, 'white'],
])('%s at %d per cent', (colour, lightness, expected) => {
  expect(hexToHsl(colour, lightness)).toBe(expected);
});

// #808080 has a brightness of exactly 128 and counts as light, so it is darkened; #7f7f7f, one
// below, is lightened.
test.each([
  ['#000000', 20, '#141414'],
  ['#ffffff', 40, '#d7d7d7'],
  ['#808080', 40, '#585858'],
  ['#7f7f7f', 40, '#a7a7a7'],
  ['#abc', 40, '#8293a4'],
])('a surface on %s, %d away, is %s', (ground, amount, expected) => {
  expect(getContrastingColor(ground, amount)).toBe(expected);
});

// Half of 255 rounds up to 128, which is "80"; 7 is capped at 1.
test.each([
  [undefined, '#112233FF'],
  [0, '#112233FF'],
  [0.5, '#11223380'],
  [7, '#112233FF'],
])('an opacity of %s makes it %s', (opacity, expected) => {
  expect(addAlpha('#112233', opacity)).toBe(expected);
});

test.each([
  ['#ffffff', '#000000'],
  ['#101020', '#ffffff'],
  ['#f8e1a080', '#000000'],
  ['transparent', '#ffffff'],
])('on %s a shadow is %s', (ground, shadow) => expect(BgColorTool(ground)).toBe(shadow));
