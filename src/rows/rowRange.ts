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

/** The row that begins nearest to `y`, which is counted from the first one's beginning, and how far below `y` it does so. */
export function rowAt(heights: readonly number[], y: number): { row: number; below: number } | undefined {
  let begin = 0;
  for (const [row, height] of heights.entries()) {
    if (begin + height / 2 >= y) return { row, below: begin - y };
    begin += height;
  }
  return undefined;
}

export const isWithin = (index: number, { from, to }: Range) => index >= from && index < to;

/**
 * The built rows with one more or one less, on the way to having the `wanted` ones: first the new ones, from the
 * middle of what the window shows outwards, then those that have left the `kept` ones. The same set once all is done.
 */
export function stepTowards(built: ReadonlySet<number>, wanted: Range, kept: Range): ReadonlySet<number> {
  const middle = (wanted.from + wanted.to - 1) / 2;
  let missing: number | undefined;
  for (let row = wanted.from; row < wanted.to; row += 1) {
    if (!built.has(row) && (missing === undefined || Math.abs(row - middle) < Math.abs(missing - middle))) missing = row;
  }
  if (missing !== undefined) return new Set(built).add(missing);
  for (const row of built) {
    if (!isWithin(row, kept)) return new Set([...built].filter((other) => other !== row));
  }
  return built;
}
