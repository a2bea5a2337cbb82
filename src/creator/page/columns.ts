type Step = readonly [from: number, columns: number];

/** Cards side by side, by the width of the window. A phone that stands has room for two. */
const COLUMNS = {
  creator: [
    [1200, 5],
    [1000, 4],
    [768, 3],
  ],
  cast: [
    [1000, 5],
    [768, 3],
  ],
} as const satisfies Record<string, readonly Step[]>;

export type PageName = keyof typeof COLUMNS;

export const columnsOf = (page: PageName, width: number) => COLUMNS[page].find(([from]) => width >= from)?.[1] ?? 2;
