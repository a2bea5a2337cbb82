/*
 * Checks how a theme's shape number becomes a look, and how a gradient, a palette and a look
 * become a button's colours, label colour and edge.
 */
import { expect, test } from 'vitest';
import { DEFAULT_THEME } from '../../../core/theme/DEFAULT_THEME';
import { toPalette } from '../../../core/theme/deriveTheme';
import { buttonLook, buttonPaint } from './buttonLooks';

test('every shape without a look of its own is the rounded box', () => {
  const [rim, pill, box] = [0, 1, 2].map(buttonLook);
  expect(new Set([rim, pill, box]).size).toBe(3);
  // `toBe` asks for the very same object, so a look that merely equals the box would fail.
  for (const shape of [8, 9, -1, undefined]) expect(buttonLook(shape)).toBe(box);
});

const palette = toPalette();
const [rim, , box] = [0, 1, 2].map(buttonLook);
const built = DEFAULT_THEME.gradient;
/**
 * Five stops each: the middle three decide whether labels can be read, and the one at index 2 is
 * the label's ground.
 */
const dark = ['#a34315', '#983f1f', '#8a3929', '#7a3131', '#682a3a'];
const pale = ['#ffffff', '#ffe9d2', '#ffd0a0', '#ffe9d2', '#ffffff'];
/**
 * A gradient that gives way keeps its number of stops, so this matches only while the built-in one
 * has five.
 */
const plain = Array<string>(5).fill(palette.buttonColor);

test.each([
  ['from black to white gives way, on which no label could be read', { gradient: built, look: box }, plain, '#000000'],
  ['from black to white shows where the label has a ground of its own', { gradient: built, look: rim }, built, palette.buttonTextColor],
  [
    'from black to white gives way in a quiet button too',
    { gradient: built, look: rim, quiet: true },
    plain.map((one) => `${one}52`),
    '#ffffff',
  ],
  ['of dark colours has the theme’s label', { gradient: dark, look: box }, dark, palette.buttonTextColor],
  ['of pale ones has a dark label', { gradient: pale, look: box }, pale, '#000000'],
])('a gradient %s', (_what, given, colours, color) => {
  // Not radial, so the label is judged on the middle stop; for the pale row that is #ffd0a0.
  expect(buttonPaint({ palette, radial: false, ...given } as Parameters<typeof buttonPaint>[0])).toMatchObject({ colours, color });
});

test('a button that is painted like its ground has an edge', () => {
  // The button colour is one step off the ground, so near equality has to be enough for an edge. A
  // single red stop does away with it.
  const white = { ...palette, backgroundColor: '#ffffff', textColor: '#111111', buttonColor: '#fffefe' };
  const paint = (colours: string[]) => buttonPaint({ gradient: colours, palette: white, look: box!, radial: false }).edge;
  expect(paint(['#fffefe', '#ffffff', '#fffefe'])).toMatchObject({ borderWidth: 1 });
  expect(paint(['#ffffff', '#ffffff', '#ff0000'])).toBeUndefined();
});
