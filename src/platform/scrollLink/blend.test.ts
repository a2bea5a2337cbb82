/*
 * Checks blending before, on, between and beyond three places: 25 gives 0.75.
 */
import { expect, it } from 'vitest';
import { blend } from './blend';

it('what moves with a list is as it should be at each of its places, and in between', () => {
  expect([-50, 0, 25, 100, 150, 200, 900].map((at) => blend([0, 100, 200], [1, 0, 8], at))).toEqual([1, 1, 0.75, 0, 4, 8, 8]);
});
