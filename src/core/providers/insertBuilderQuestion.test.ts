/*
 * Checks the list that results in the middle, near the end, at the start and when empty.
 */
import { expect, it } from 'vitest';
import { insertBuilderQuestion } from './insertBuilderQuestion';

// In the second row three leave, so only a and b stay and the new ones follow b.
it.each([
  [['a', 'b', 'c', 'd', 'e'], 1, ['x', 'y', 'z'], ['a', 'b', 'x', 'y', 'z']],
  [['a', 'b', 'c', 'd', 'e'], 3, ['x', 'y', 'z'], ['a', 'b', 'x', 'y', 'z']],
  [['a', 'b', 'c', 'd', 'e'], 0, ['x'], ['a', 'x', 'b', 'c', 'd']],
  [[], 0, ['x'], ['x']],
])('%j at %i with %j gives %j', (held, current, added, expected) => {
  expect(insertBuilderQuestion<string>(held, current, added)).toEqual(expected);
});
