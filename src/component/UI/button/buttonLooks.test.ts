import { expect, test } from 'vitest';
import { buttonLook } from './buttonLooks';

test('every shape without a look of its own is the rounded box', () => {
  const [rim, pill, box] = [0, 1, 2].map(buttonLook);
  expect(new Set([rim, pill, box]).size).toBe(3);
  for (const shape of [8, 9, -1, undefined]) expect(buttonLook(shape)).toBe(box);
});
