/*
 * Lists, searches and opens channels out of the records, and leaves the form of the replies to the
 * library. The list passes over channels without playlists and those meant for others, while the
 * search ranks by name and applies neither test. Nothing here changes the records.
 */
import type { Call } from '../http/call';
import { found } from '../http/reply';
import type { Routes } from '../http/router';
import { bestFirst, fit } from '../library/search';
import type { Audience, SeedChannel } from '../seed';

const filters = ['languages', 'cities', 'switchers'] as const satisfies (keyof Audience)[];

/** A channel made for nobody in particular is for everybody. */
function isFor(channel: SeedChannel, query: URLSearchParams): boolean {
  return filters.every((filter) => {
    // A bare "languages=" splits into one empty text, which is dropped here so that it counts as
    // no choice.
    const picked = query.get(filter)?.split(',').filter(Boolean) ?? [];
    const meant = channel[filter] ?? [];
    // An empty side passes. Otherwise one shared id is enough: a query for a,b fits a channel for
    // b,c.
    return !picked.length || !meant.length || picked.some((id) => meant.includes(id));
  });
}

export function channelPage(call: Call): unknown {
  const channel = found(call.state.find('channels', call.params.channelId));
  return call.library.channel(channel, call.number('delta', 0), call.number('limit', 35));
}

export const channels: Routes = {
  'GET channels ?languages ?cities ?switchers ?bottom': ({ state, query, library }) => {
    const shown = state.records.channels.filter((channel) => channel.playlists.length && isFor(channel, query));
    const wanted = query.get('bottom') === 'true' ? shown.filter(({ showOnAppBottomBar }) => showOnAppBottomBar) : shown;
    return wanted.map((channel) => library.channelHead(channel));
  },
  'GET channels/search ?search ?consumer': ({ state, query, library }) =>
    bestFirst(state.records.channels, ({ name }) => fit(query.get('search') ?? '', name)).map((channel) => library.channelHead(channel)),
  'GET channels/:channelId ?delta ?limit ?primary ?userId ?source': channelPage,
};
