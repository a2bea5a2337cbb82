/*
 * Hands mayGoOn() made-up lists of pages for a page size of 10, where a last page of fewer than
 * 7.5 records is the end: 9 go on, 4 do not.
 */
import { expect, it } from 'vitest';
import { mayGoOn } from './mayGoOn';

/**
 * Ids count up from the given number, so page(0) and page(5) share "5" to "9": that is how the
 * cases overlap.
 */
const page = (from: number, length = 10) => Array.from({ length }, (_none, index) => ({ _id: String(from + index) }));

it.each([
  ['a full page', [page(0)], true],
  ['a page that has lost a record', [page(0, 9)], true],
  ['a short page', [page(0), page(10, 4)], false],
  ['a page that only repeats, for the list grew meanwhile', [page(0), page(10), page(10)], true],
  ['the same page again and again', [page(0), page(0), page(0)], false],
  [
    'many that only repeat, one going on from the other',
    [...[0, 10, 20, 30].map((from) => page(from)), ...[5, 15, 25].map((from) => page(from))],
    true,
  ],
  ['the same in another order', [page(0), page(0).toReversed(), page(0)], true],
  ['the same in ever other orders', Array.from({ length: 8 }, (_none, index) => (index % 2 ? page(0) : page(0).toReversed())), false],
  ['pages without ids', Array<object[]>(3).fill(Array<object>(10).fill({})), true],
])('whether a list goes on after %s', (_name, pages, expected) => {
  expect(mayGoOn(pages, 10)).toBe(expected);
});
