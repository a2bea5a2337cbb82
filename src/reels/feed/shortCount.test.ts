/*
 * Checks shortCount's rounding down, so that 1999 gives 1.9K, and both its limits.
 */
import { expect, it } from 'vitest';
import { shortCount } from './shortCount';

it('cuts numbers to what fits', () => {
  const counts = [0, 7, 999, 1000, 1999, 12345, 999999, 1234567, 2e9, 1e21, -5];
  expect(counts.map(shortCount).join(' ')).toBe('0 7 999 1K 1.9K 12K 999K 1.2M 2B 999B 0');
});
