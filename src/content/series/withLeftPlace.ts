import type { ContentRecord } from '../../services/records';

/**
 * A series with the episode at which its viewer stands. Not every back end says so itself: then the titles that they have left
 * part-way tell it.
 */
export function withLeftPlace(item: ContentRecord, left: readonly ContentRecord[]): ContentRecord {
  const episode = item.episodeId ? undefined : left.find(({ seriesId }) => seriesId === item._id);
  return episode ? { ...item, episodeId: episode._id, seasonId: episode.seasonId, currentTime: episode.currentTime } : item;
}
