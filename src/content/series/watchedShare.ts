import type { ContentRecord } from '../../services/records';

/** Less than half a minute is a look inside, not a start. */
const STARTED = 29;

/** How much of an episode was seen, from 0 to 1; nothing for one that was not begun. */
export function watchedShare({ currentTime = 0, videoMetadata }: Pick<ContentRecord, 'currentTime' | 'videoMetadata'>): number | undefined {
  const duration = videoMetadata?.duration;
  return currentTime > STARTED && duration ? Math.min(1, currentTime / duration) : undefined;
}
