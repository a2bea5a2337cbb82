interface Row {
  key: string;
  /** A first guess. */
  height: number;
}

/**
 * How high rows are: as guessed, until they were built. What was seen then holds for as long as the guess stays the same: in
 * a window of another width a row has another height.
 */
export function createRowHeights() {
  const seen = new Map<string, { guess: number; height: number }>();
  return {
    of({ key, height: guess }: Row): number {
      const own = seen.get(key);
      return own?.guess === guess ? own.height : guess;
    },
    keep: ({ key, height: guess }: Row, height: number) => void seen.set(key, { guess, height }),
  };
}

export type RowHeights = ReturnType<typeof createRowHeights>;
