import type { PlaylistRecord } from '../../services/records';

const USUAL_DELAY = 4000;

/** Milliseconds between the slides of a row that moves by itself; 0 for one that doesn't. */
export function autoplayOf({ autoMove, delay }: Pick<PlaylistRecord, 'autoMove' | 'delay'>): number {
  const milliseconds = Number(delay) * 1000;
  if (!autoMove) return 0;
  return milliseconds > 0 ? milliseconds : USUAL_DELAY;
}
