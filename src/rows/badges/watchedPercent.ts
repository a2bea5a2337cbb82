import type { ContentRecord } from '../../services/records';

type Watched = Pick<ContentRecord, 'currentTime' | 'videoMetadata' | 'webhookResponse' | 'totalDuration'>;

/** How much of the item the viewer has seen, in whole per cent. */
export function watchedPercent({ currentTime = 0, videoMetadata, webhookResponse, totalDuration }: Watched): number {
  const duration = videoMetadata?.duration ?? webhookResponse?.duration ?? totalDuration;
  // A place past the known end is the end.
  return duration ? Math.min(100, Math.round((currentTime / duration) * 100)) : 0;
}
