import { expect, test } from 'vitest';
import { DEFAULT_THEME } from '../../../core/theme/DEFAULT_THEME';
import { buttonLook, hidesLabels } from './buttonLooks';

test('every shape without a look of its own is the rounded box', () => {
  const [rim, pill, box] = [0, 1, 2].map(buttonLook);
  expect(new Set([rim, pill, box]).size).toBe(3);
  for (const shape of [8, 9, -1, undefined]) expect(buttonLook(shape)).toBe(box);
});

test.each([
  ['from black to white', DEFAULT_THEME.gradient, true],
  ['of dark colours', ['#a34315', '#983f1f', '#8a3929', '#7a3131', '#682a3a'], false],
  ['of pale ones, where a dark label shows', ['#ffffff', '#ffe9d2', '#ffd0a0', '#ffe9d2', '#ffffff'], false],
])('a gradient %s', (_what, gradient, expected) => {
  expect(hidesLabels(gradient, '#fffefe')).toBe(expected);
});
