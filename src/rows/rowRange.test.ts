/*
 * Tests which rows count as near a window, which one stands at its upper edge, how a measured
 * height takes the place of a guess, and how the set of built rows moves towards the wanted one.
 */
import { expect, it } from 'vitest';
import { createRowHeights } from './rowHeights';
import { nearRows, rowAt, stepTowards, type Range } from './rowRange';

const heights = Array<number>(35).fill(200);

it.each([
  ['at the top', 300, 0, { from: 0, to: 3 }],
  ['at the top, with a window ahead', 300, 1, { from: 0, to: 7 }],
  ['further down', -2100, 0, { from: 10, to: 15 }],
  ['when the list has been scrolled past', -9000, 0, { from: 0, to: 0 }],
])('finds the rows in the window: %s', (_name, top, ahead, expected) => {
  // With `top` at -2100, row 10 spans -100 to 100 and row 14 begins at 700, so both reach into 0
  // to 800. Row 15 begins at 900 and is the first left out, hence `to: 15`.
  expect(nearRows(heights, top, 800, ahead)).toEqual(expected);
});

it.each([
  ['the list’s beginning', 10, { row: 0, below: -10 }],
  ['a row that is half gone', 290, { row: 1, below: -90 }],
  ['one of which only the foot shows', 310, { row: 2, below: 90 }],
  ['nothing of the list any more', 9000, undefined],
])('finds the row at the upper edge: %s', (_name, y, expected) => {
  expect(rowAt(heights, y)).toEqual(expected);
});

it('takes a row to be as high as it was, until a window of another width has another guess', () => {
  const heights = createRowHeights();
  const row = { key: '7', height: 200 };
  expect(heights.of(row)).toBe(200);
  heights.keep(row, 173);
  expect([heights.of({ ...row }), heights.of({ ...row, height: 366 }), heights.of({ ...row, key: '8' })]).toEqual([173, 366, 200]);
});

const rowsOf = ({ from, to }: Range) => new Set(Array.from({ length: to - from }, (_none, index) => from + index));

it.each([
  ['scrolling down', { from: 0, to: 5 }, { from: 3, to: 9 }, { from: 1, to: 11 }],
  ['scrolling up', { from: 10, to: 16 }, { from: 6, to: 12 }, { from: 4, to: 14 }],
  ['a leap', { from: 0, to: 5 }, { from: 20, to: 27 }, { from: 18, to: 29 }],
  ['nothing near any more', { from: 0, to: 5 }, { from: 0, to: 0 }, { from: 0, to: 0 }],
])('gets there a row at a time, the new ones first: %s', (_name, from, wanted, kept) => {
  const way: ReadonlySet<number>[] = [rowsOf(from)];
  // `stepTowards` returns the very set it was given once nothing is left to do, so the loop ends
  // on identity, not on equal contents.
  for (let next = stepTowards(way[0]!, wanted, kept); next !== way.at(-1); next = stepTowards(next, wanted, kept)) {
    expect(Math.abs(next.size - way.at(-1)!.size)).toBe(1);
    way.push(next);
  }
  const last = way.at(-1)!;
  expect([...rowsOf(wanted)].filter((row) => !last.has(row))).toEqual([]);
  expect([...last].filter((row) => row < kept.from || row >= kept.to)).toEqual([]);
  const largest = Math.max(...way.map(({ size }) => size));
  // New rows come before old ones go, so the largest set holds both: from 0–4 to 3–8 that makes 9
  // rows.
  expect(largest).toBe(new Set([...rowsOf(from), ...rowsOf(wanted)]).size);
});
