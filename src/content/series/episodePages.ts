import type { ContentRecord, Season } from '../../services/records';

export const PAGE_SIZE = 5;

/** What was loaded of a season beyond its first delivery, and how much of it all shows. */
export interface EpisodePages {
  more: ContentRecord[];
  /** Number of episodes to show; without one, all that are here. */
  limit?: number;
}

export function withoutKnown(known: ContentRecord[], added: ContentRecord[]): ContentRecord[] {
  const ids = new Set(known.map(({ _id }) => _id));
  return added.filter(({ _id }) => !ids.has(_id));
}

export function episodesOf(season: Pick<Season, 'content' | 'totalEpisodes'>, { more, limit }: EpisodePages) {
  const first = season.content ?? [];
  const all = [...first, ...withoutKnown(first, more)];
  const total = Math.max(season.totalEpisodes ?? 0, all.length);
  const episodes = all.slice(0, limit);
  return {
    all,
    episodes,
    hasMore: episodes.length < total,
    hasLess: episodes.length === total && total > PAGE_SIZE,
    /** The page to ask for next; none while episodes that are here don't show. */
    nextPage: episodes.length < all.length ? undefined : Math.floor(all.length / PAGE_SIZE),
  };
}
