/*
 * Checks which rows count as near a window, and the way from one range of built rows to another.
 * The second part follows `stepTowards` until it arrives and makes sure that no step builds more
 * than one new row.
 */
import { expect, it } from 'vitest';
import { nearRows, stepTowards, type Range } from './rowRange';

const heights = Array<number>(35).fill(200);

// With `top` at 300 the rows begin at 300, 500, 700 and 900; a window of 800 reaches the first
// three. One window ahead moves the limit to 1600, which row 6 at 1500 still meets. At -2100, row
// 10 is the first to end below the upper edge.
it.each([
  ['at the top', 300, 0, { from: 0, to: 3 }],
  ['at the top, with a window ahead', 300, 1, { from: 0, to: 7 }],
  ['further down', -2100, 0, { from: 10, to: 15 }],
  ['when the list has been scrolled past', -9000, 0, { from: 0, to: 0 }],
])('finds the rows in the window: %s', (_name, top, ahead, expected) => {
  expect(nearRows(heights, top, 800, ahead)).toEqual(expected);
});

/**
 * The limit of 50 ends the walk if a step should fail to get closer.
 */
const wayOf = (from: Range, to: Range) => {
  const way = [from];
  while (way.length < 50 && (way.at(-1)!.from !== to.from || way.at(-1)!.to !== to.to)) way.push(stepTowards(way.at(-1)!, to));
  return way;
};

it.each([
  ['scrolling down', { from: 0, to: 5 }, { from: 3, to: 9 }],
  ['scrolling up', { from: 10, to: 16 }, { from: 6, to: 12 }],
  ['a leap', { from: 0, to: 5 }, { from: 20, to: 27 }],
  ['nothing near any more', { from: 0, to: 5 }, { from: 0, to: 0 }],
])('gets there a row at a time: %s', (_name, from, to) => {
  const way = wayOf(from, to);
  expect(way.at(-1)).toEqual(to);
  // Counts only rows that were not built before. Dropping is not limited: the leap goes from 0–5
  // to row 23 alone, letting go of five rows at once.
  const added = way.slice(1).map((range, step) => {
    const before = way[step]!;
    return Array.from({ length: range.to - range.from }, (_none, index) => range.from + index).filter(
      (row) => row < before.from || row >= before.to,
    ).length;
  });
  expect(Math.max(...added)).toBeLessThanOrEqual(1);
});
