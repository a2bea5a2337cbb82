/*
 * Answers the row of most watched titles. Configured settings may replace the status, but not the
 * id, name or content.
 */
import type { Routes } from '../http/router';
import { mostWatched } from '../library/viewerLists';

export const trendings: Routes = {
  'GET kesp/trendings/playlist ?videoAppId': ({ state, library }) => ({
    status: 1,
    ...state.records.configuration.defaultPlaylists?.trending,
    _id: 'trending_id',
    name: 'Trending',
    content: library.cards(mostWatched(library)),
  }),
};
