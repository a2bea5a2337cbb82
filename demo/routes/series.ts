/*
 * Answers searches over series and books, and reads one series, its seasons and the other series
 * beside it. Records are found in `state`, and `library` turns them or their ids into what is
 * sent.
 */
import { found } from '../http/reply';
import type { Routes } from '../http/router';
import { bestFirst, fit } from '../library/search';

export const series: Routes = {
  'GET series/v2/search ?search ?consumer ?page ?limit': (call) => {
    const long = call.state.records.series.filter(({ isShortReel }) => !isShortReel);
    const ids = bestFirst(long, ({ title }) => fit(call.query.get('search') ?? '', title)).map(({ _id }) => _id);
    // Without `limit` the whole ranked list goes out; paging starts only when the app asks for it.
    return call.library.cards(call.query.has('limit') ? call.page(ids, 'page', 'limit', 10, 1) : ids);
  },
  'GET series/v2/books ?search ?consumer': ({ state, library, query }) => {
    const books = state.records.content.filter(({ type }) => type === 'book');
    return bestFirst(books, ({ title }) => fit(query.get('search') ?? '', title)).map((book) => library.item(book));
  },
  'POST series/v2/bulk ?bulk seriesIds': (call) =>
    call
      .ids('seriesIds')
      .map((id) => call.state.find('series', id))
      .filter((kept) => kept !== undefined)
      .map((kept) => call.library.series(kept)),
  'GET series/v2/:id ?limit': (call) => {
    const whole = call.library.series(found(call.state.find('series', call.params.id)));
    const limit = call.number('limit', Infinity);
    // The spread makes a new object, so cutting the videos leaves the one from the library as it
    // was. Without a limit, slice(0, Infinity) keeps them all.
    return { ...whole, videos: whole.videos?.slice(0, limit) };
  },
  'GET series/v2/:id/populated': ({ state, library, params }) => library.series(found(state.find('series', params.id))),
  'GET series/v2/:id/more ?seasons': ({ state, library, params }) => {
    const others = state.records.series.filter(({ _id, isShortReel }) => _id !== params.id && !isShortReel);
    return { _id: 'more_series', name: 'More series', status: 1, content: library.cards(others.map(({ _id }) => _id)) };
  },
  'GET series/v2/:id/seasons/:seasonId ?pageNumber ?pageSize ?userId': (call) => {
    const kept = found(call.state.find('series', call.params.id));
    // Looking inside the series means that a season id of another series is not found.
    const season = found(kept.seasons.find(({ _id }) => _id === call.params.seasonId));
    const pageSize = Math.max(1, call.number('pageSize', 5));
    // The second argument is an offset in episodes: page 2 at size 5 starts at 10. A negative page
    // counts as 0, and a size below 1 as 1.
    return call.library.season(season, Math.max(0, call.number('pageNumber', 0)) * pageSize, pageSize);
  },
};
