import type { ContentRecord, SeriesRecord } from '../../services/records';
import type { PlayerItem } from '../usePlayerItem';

export interface NextItem {
  item: ContentRecord;
  /** Another season begins with it. */
  seasonId?: string;
}

const idOf = (entry: ContentRecord | string) => (typeof entry === 'string' ? entry : entry._id);

/** A series stands in a list for all of its episodes. */
const holds = ({ _id, videos }: ContentRecord, id: string) => (videos?.length ? videos.some((entry) => idOf(entry) === id) : _id === id);

function nextSeason({ seasons = [] }: Pick<SeriesRecord, 'seasons'>, seasonId: string | undefined): NextItem | undefined {
  const season = seasons[seasons.findIndex(({ _id }) => _id === seasonId) + 1];
  const item = season?.content?.[0];
  return item && { item, seasonId: season._id };
}

/**
 * What follows the item that has ended: the next of its list, after the last episode the next season. An item that is
 * not in its list is followed by the first of it.
 */
export function nextItem({
  key,
  content,
  recommendations,
  series,
}: Pick<PlayerItem, 'key' | 'content' | 'recommendations' | 'series'>): NextItem | undefined {
  const list = recommendations?.playlist?.content ?? [];
  const item = list[list.findIndex((entry) => holds(entry, content._id)) + 1];
  if (item) return { item };
  return series && nextSeason(series, key.split('-')[2]);
}

/** The key of the episode that follows the one with this key. */
export function nextEpisodeKey(key: string, { item, seasonId }: NextItem): string {
  const fields = key.split('-');
  fields[1] = item._id;
  if (seasonId) fields[2] = seasonId;
  return fields.join('-');
}
