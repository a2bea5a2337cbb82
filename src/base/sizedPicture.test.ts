/*
 * Points times density give the pixels needed, which pick one of four widths.
 */
import { expect, it } from 'vitest';
import { sizedPicture } from './sizedPicture';

const address = 'https://pictures.example/w:500/plain/https://films.example/a.webp';
// 175 at density 3 needs 525 and still takes 480, which may stretch by a tenth to 528. 390 at 3
// needs 1170, more than the 1056 that 960 allows. Beyond 1920 the last step serves, and a width of
// 0 changes nothing.
it.each([
  [address, 170, 1, 240],
  [address, 175, 3, 480],
  [address, 390, 3, 1920],
  [address, 3000, 2, 1920],
  [address, 0, 1, 500],
])('%s, %d wide at a density of %d', (given, width, density, expected) => {
  expect(sizedPicture(given, width, density)).toBe(address.replace('500', String(expected)));
});

it('leaves other addresses and missing ones alone', () => {
  expect(sizedPicture('https://films.example/a.webp', 170, 1)).toBe('https://films.example/a.webp');
  expect(sizedPicture(undefined, 170, 1)).toBeUndefined();
});
