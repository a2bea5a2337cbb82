interface Place {
  /** The slide at rest, or the last one that the carousel passed. */
  around: number;
  /** Somebody has moved or pointed at the carousel. */
  awake: boolean;
  /** How many slides the window shows, cut ones included. */
  inView: number;
  count: number;
}

/**
 * The slides worth building: `from` up to, but without, `to`. A row that nobody touches needs only what shows
 * and one more; a moving one has a window's width ready on both sides.
 */
export function builtSlides({ around, awake, inView, count }: Place) {
  const ahead = awake ? inView : 1;
  return { from: Math.max(0, around - ahead), to: Math.min(count, around + inView + ahead) };
}
