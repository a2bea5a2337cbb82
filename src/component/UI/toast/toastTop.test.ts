import { expect, test } from 'vitest';
import { toastTop } from './toastTop';

test.each([
  ['top', 20],
  ['TOP', 20],
  ['Middle', 400],
  ['bottom', 700],
  ['center', 0],
  [undefined, 0],
])('a toast placed at "%s" starts %i points down a screen of 1000', (position, top) => {
  expect(toastTop(position, 1000)).toBe(top);
});
