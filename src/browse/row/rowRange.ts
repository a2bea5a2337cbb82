/** Rows from `from` up to, but without, `to`. */
export interface Range {
  from: number;
  to: number;
}

/**
 * The rows that reach into a window, and `ahead` window heights beyond it, when the first one begins `top`
 * below the window's upper edge.
 */
export function nearRows(heights: readonly number[], top: number, windowHeight: number, ahead: number): Range {
  const [start, end] = [-ahead * windowHeight, (1 + ahead) * windowHeight];
  let y = top;
  const near = heights.flatMap((height, index) => {
    const isNear = y + height >= start && y <= end;
    y += height;
    return isNear ? [index] : [];
  });
  return near.length ? { from: near[0]!, to: near.at(-1)! + 1 } : { from: 0, to: 0 };
}

/** One row more or less, on the way to the `wanted` ones: the new ones first, then those that are done with. */
export function stepTowards(built: Range, wanted: Range): Range {
  if (wanted.from === wanted.to) return wanted;
  if (built.to <= wanted.from || built.from >= wanted.to) {
    // After a leap nothing that is built is of use. The window shows what lies in the middle.
    const middle = Math.floor((wanted.from + wanted.to) / 2);
    return { from: middle, to: middle + 1 };
  }
  if (built.to < wanted.to) return { ...built, to: built.to + 1 };
  if (built.from > wanted.from) return { ...built, from: built.from - 1 };
  if (built.from < wanted.from) return { ...built, from: built.from + 1 };
  return { ...built, to: built.to - 1 };
}
