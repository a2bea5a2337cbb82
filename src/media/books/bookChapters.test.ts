/*
 * Checks where chapters begin in a book and which page the reader opens, on a book whose middle
 * chapter has no pages.
 */
import { expect, it } from 'vitest';
import { listChapters, readerRecord } from './bookChapters';

const pages = (count: number) => Array.from({ length: count }, (_none, index) => ({ text: `${index}` }));
const book = {
  content: [
    { _id: 'a', title: 'Beginnings', pages: pages(4) },
    { _id: 'b', title: 'An empty room' },
    { _id: 'c', title: 'The end of the road', pages: pages(7) },
  ],
};

// Chapter a fills pages 1 to 4, so b begins at 5, and c too because b adds nothing.
it('numbers the chapters by their first pages, also those that a search finds', () => {
  expect(listChapters(book).map(({ page }) => page)).toEqual([1, 5, 5]);
  expect(listChapters(book, 'THE').map(({ _id, page }) => [_id, page])).toEqual([['c', 5]]);
  expect(listChapters({ content: [{ _id: 'x', title: undefined as never }] })).toEqual([]);
});

it.each([
  ['a', 0],
  ['b', 5],
  ['c', 5],
  ['unknown', 0],
])('opens the whole book for chapter %s at %i', (chapter, index) => {
  // The reader gets all 4 + 0 + 7 pages whichever chapter is asked for.
  const record = readerRecord(book, chapter, 'web');
  expect(record.index).toBe(index);
  expect(record.pages).toHaveLength(11);
});
