/*
 * Lists playlists, the seasons of a series, or one playlist with a part of its content. A series
 * name takes precedence over a search, which is then ignored.
 */
import { found } from '../http/reply';
import type { Routes } from '../http/router';
import { bestFirst, fit } from '../library/search';

export const playlists: Routes = {
  'GET playlists ?search ?seriesName ?limit ?delta': (call) => {
    const { state, query, library } = call;
    const series = query.get('seriesName');
    if (series) {
      // Series with the same title are merged into one run of seasons before the cut is made.
      const seasons = state.records.series.filter(({ title }) => title === series).flatMap((each) => each.seasons);
      const from = call.number('delta', 0);
      // With delta 15 and limit 15, this gives the 16th to the 30th season.
      return seasons.slice(from, from + call.number('limit', 15)).map((season) => library.season(season));
    }
    // Empty playlists are left out of the list, but can still be fetched by their id.
    const rows = state.records.playlists.filter(({ content }) => content.length);
    // A missing search becomes an empty text. Each row carries at most its first 15 entries;
    // further ones come from the route below.
    return bestFirst(rows, ({ name }) => fit(query.get('search') ?? '', name)).map((row) => library.playlist(row, 0, 15));
  },
  'GET playlists/:id ?limit ?delta ?all': (call) => {
    const row = found(call.state.find('playlists', call.params.id));
    // Without bounds the playlist is not cut, so this has to come before the defaults of 0 and 15
    // apply.
    if (call.query.get('all') === 'true') return call.library.playlist(row);
    return call.library.playlist(row, call.number('delta', 0), call.number('limit', 15));
  },
};
