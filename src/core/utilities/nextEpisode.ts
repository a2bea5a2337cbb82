import type { ContentRecord, SeriesRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';

export interface NextEpisode {
  item: ContentRecord;
  /** Perhaps another season begins with it. */
  seasonId: string;
}

/**
 * The episode after the given one, also when the next page of its season or the next season begins with it.
 * The lists at hand may hold only the first episodes of a long season; a place that they don't show is not
 * guessed.
 */
export async function nextEpisode(
  { id, seasonId }: { id: string; seasonId: string },
  episodes: ContentRecord[] = [],
  series?: SeriesRecord,
): Promise<NextEpisode | undefined> {
  const seasons = series?.seasons ?? [];
  const place = seasons.findIndex(({ _id }) => _id === seasonId);
  const lists = [seasons[place]?.content ?? [], episodes];
  const places = lists.map((list) => list.findIndex(({ _id }) => _id === id));
  const next = lists.map((list, index) => (places[index]! < 0 ? undefined : list[places[index]! + 1])).find(Boolean);
  if (next) return { item: next, seasonId };

  const count = Math.max(...places) + 1;
  if (!count) return undefined;
  if (series && (seasons[place]?.totalEpisodes ?? 0) > count) {
    const [following] = (await new SDKFactory().create('series').getMoreSeasonEpisodes(series._id, seasonId, '', count, 1)) ?? [];
    return following && { item: following, seasonId };
  }
  const season = place < 0 ? undefined : seasons[place + 1];
  const first = season?.content?.[0];
  return season && first && { item: first, seasonId: season._id };
}
