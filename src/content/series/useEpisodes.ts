import { useState } from 'react';
import { Toast } from '../../base/Toast';
import { usePages } from '../../core/data/usePages';
import type { Season } from '../../services/records';
import { EPISODES_A_PAGE, furtherEpisodes } from '../queries';

/** How many of the episodes that are `here` show, and whether there are others to offer. Without a limit all show. */
export function shownEpisodes(here: number, total = 0, limit = here) {
  const all = Math.max(total, here);
  const shown = Math.min(limit, here);
  return { shown, hasMore: shown < all, hasLess: shown === all && all > EPISODES_A_PAGE };
}

/** The episodes of one season, a few more at each press. */
export function useEpisodes(seriesId: string, season: Season) {
  const { items, isReading, more } = usePages(furtherEpisodes(seriesId, season));
  // What was read of the season before stays at hand, and shows when it is asked for again.
  const [limit, setLimit] = useState<number | undefined>(season.content.length || undefined);
  const [loading, setLoading] = useState(false);
  const { shown, ...offers } = shownEpisodes(items.length, season.totalEpisodes, limit);

  const loadMoreSeasons = async () => {
    if (shown < items.length) return setLimit(shown + EPISODES_A_PAGE);
    if (loading || isReading) return;
    setLoading(true);
    setLimit(undefined);
    if (!(await more())) Toast.showWarning('Something went wrong. Try again.');
    setLoading(false);
  };

  return {
    ...offers,
    loading,
    episodes: items.slice(0, shown),
    loadMoreSeasons,
    collapseEpisodes: () => setLimit(EPISODES_A_PAGE),
  };
}
