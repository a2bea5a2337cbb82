import { type NextEpisode, nextEpisode } from '../../core/utilities/nextEpisode';
import type { ContentRecord } from '../../services/records';
import type { PlayerItem } from '../usePlayerItem';

export type NextItem = Pick<NextEpisode, 'item'> & Partial<NextEpisode>;

const idOf = (entry: ContentRecord | string) => (typeof entry === 'string' ? entry : entry._id);

/** A series stands in a list for all of its episodes. */
const holds = ({ _id, videos }: ContentRecord, id: string) => (videos?.length ? videos.some((entry) => idOf(entry) === id) : _id === id);

/**
 * What follows the item that has ended: the next of its list, after an episode the next of its series. A film that is not
 * in its list is followed by the first of it.
 */
export async function nextItem({
  key,
  content,
  recommendations,
  series,
}: Pick<PlayerItem, 'key' | 'content' | 'recommendations' | 'series'>): Promise<NextItem | undefined> {
  const list = recommendations?.playlist?.content ?? [];
  if (series) return nextEpisode({ id: content._id, seasonId: key.split('-')[2] ?? '' }, list, series);
  const item = list[list.findIndex((entry) => holds(entry, content._id)) + 1];
  return item && { item };
}

/** The key of the episode that follows the one with this key. */
export function nextEpisodeKey(key: string, { item, seasonId }: NextItem): string {
  const fields = key.split('-');
  fields[1] = item._id;
  if (seasonId) fields[2] = seasonId;
  return fields.join('-');
}
