import { expect, it } from 'vitest';
import { mayGoOn } from './mayGoOn';

const page = (from: number, length = 10) => Array.from({ length }, (_none, index) => ({ _id: String(from + index) }));

it.each([
  ['a full page', [page(0)], true],
  ['a page that has lost a record', [page(0, 9)], true],
  ['a short page', [page(0), page(10, 4)], false],
  ['a page that only repeats, for the list grew meanwhile', [page(0), page(10), page(10)], true],
  ['the same page again and again', [page(0), page(0), page(0)], false],
  ['pages without ids', Array<object[]>(3).fill(Array<object>(10).fill({})), true],
])('whether a list goes on after %s', (_name, pages, expected) => {
  expect(mayGoOn(pages, 10)).toBe(expected);
});
