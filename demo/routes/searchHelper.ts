/*
 * Serves the titles searched most and the query suggestions. The POST routes change the lists in
 * `state` that the GET routes read.
 */
import { found } from '../http/reply';
import type { Routes } from '../http/router';
import { bestFirst, fit } from '../library/search';

const mostKept = 200;
const longest = 60;

export const searchHelper: Routes = {
  'GET search-helper/top/:appId': ({ state, library }) => library.cards(state.records.mostSearched),
  'POST search-helper/top *': (call) => {
    // One more search lifts a title by one place.
    const { _id } = found(call.library.card(call.text('_id')));
    const order = call.state.records.mostSearched;
    const place = order.indexOf(_id);
    // Posting c to [a, b, c] finds place 2, and splice(1, 2, c, b) gives [a, c, b]. An unknown id
    // joins at the end, and the first stays put.
    if (place < 0) order.push(_id);
    else if (place > 0) order.splice(place - 1, 2, _id, order[place - 1]!);
    return { _id };
  },
  'GET search-helper/popular/:appId ?q': ({ state, library, query }) => {
    // Reels and parts of a larger title are not suggested.
    const whole = [...state.records.content, ...state.records.series].filter(({ _id, isReel }) => !isReel && !library.parentOf(_id));
    const titles = whole.map(({ title }) => title);
    const known = [...new Set([...state.popularSearches, ...titles])];
    return bestFirst(known, (text) => fit(query.get('q') ?? '', text))
      .slice(0, 10)
      .map((text) => ({ query: text }));
  },
  'POST search-helper/popular query appId': (call) => {
    const query = call.text('query').trim().slice(0, longest);
    if (query && !call.state.popularSearches.includes(query)) {
      // New queries go in front, so past 200 the far end drops off. A query already listed keeps
      // its place.
      call.state.popularSearches = [query, ...call.state.popularSearches].slice(0, mostKept);
    }
    return { query };
  },
};
