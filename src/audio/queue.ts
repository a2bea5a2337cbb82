/** Tracks in the order in which they play. The list itself keeps its own order, which the pages show. */
export interface Queue<Track> {
  readonly tracks: readonly Track[];
  /** Places in `tracks`, one after the other as they play. */
  readonly order: readonly number[];
  /** The place in `order` that plays. */
  readonly at: number;
  readonly isShuffled: boolean;
}

/** All places in a random order, but for one that keeps its place: the track that plays goes on undisturbed. */
function shuffledOrder(count: number, kept: number, at: number, random: () => number): number[] {
  const others = Array.from({ length: count }, (_, index) => index).filter((index) => index !== kept);
  for (let last = others.length - 1; last > 0; last -= 1) {
    const drawn = Math.floor(random() * (last + 1));
    [others[last], others[drawn]] = [others[drawn]!, others[last]!];
  }
  return [...others.slice(0, at), kept, ...others.slice(at)];
}

/** Begins with the track at this place of the list, wherever a random order puts it. */
export function queueOf<Track>(tracks: readonly Track[], index: number, isShuffled: boolean, random = Math.random): Queue<Track> {
  const at = isShuffled ? Math.floor(random() * tracks.length) : index;
  const order = isShuffled ? shuffledOrder(tracks.length, index, at, random) : Array.from(tracks.keys());
  return { tracks, order, at, isShuffled };
}

export const currentOf = <Track>({ tracks, order, at }: Queue<Track>): Track | undefined => tracks[order[at] ?? -1];

/** So many tracks on, or back. After the last one comes the first. */
export function step<Track>(queue: Queue<Track>, by: number): Queue<Track> {
  const { length } = queue.order;
  return { ...queue, at: length ? (queue.at + by + length) % length : 0 };
}

/** The same track plays on; what follows it is another. */
export function withShuffle<Track>(queue: Queue<Track>, isShuffled: boolean, random = Math.random): Queue<Track> {
  const { tracks, order, at } = queue;
  const current = order[at];
  if (current === undefined) return { ...queue, isShuffled };
  return isShuffled ? { ...queue, isShuffled, order: shuffledOrder(tracks.length, current, at, random) } : queueOf(tracks, current, false);
}
