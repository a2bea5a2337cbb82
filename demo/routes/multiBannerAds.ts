/*
 * Turns playlists of the banner type into rows of cards, leaving out those with status 0 but
 * keeping those without a status. The index counts after the filter, so it runs from 1 without
 * gaps.
 */
import type { Routes } from '../http/router';

export const multiBannerAds: Routes = {
  'GET multi-banner-ads ?status': ({ state, library }) =>
    state.records.playlists
      .filter(({ type, status }) => type === 'multiBannerAds' && status !== 0)
      .map((row, index) => ({
        ...library.playlist(row),
        orderIndex: index + 1,
        content: library.cards(row.content).map((card) => ({ ...card, thumbnail: card.thumbnail ?? card.horizontalThumbnail })),
      })),
};
