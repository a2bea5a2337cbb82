import { expect, it } from 'vitest';
import { isNewer } from './isNewer';

it.each([
  ['2.10.0', '2.9.9', true],
  ['2.1', '2.1.0', false],
  ['2.1.1', '2.1', true],
  // The store can lag behind an installed version.
  ['1.9.9', '2.0.0', false],
])('%s is newer than %s: %s', (version, than, expected) => {
  expect(isNewer(version, than)).toBe(expected);
});
