/*
 * Remembers where a viewer stopped, and what was watched, in the lists that state.listsOf gives
 * for that viewer. Every route passes the user id it was sent through call.self first. A report
 * updates both lists, while a deletion takes the item only out of the ones to go on with.
 */
import { bare, found, refused } from '../http/reply';
import type { Routes } from '../http/router';
import type { WatchedEntry } from '../state';
import { continueWatching as continueWatchingList } from '../library/viewerLists';

export const continueWatching: Routes = {
  'POST ott/continue-watching userId video appId videoId status seasonId seriesId': (call) => {
    const lists = call.state.listsOf(call.self(call.body.userId)._id);
    const video = (call.body.video ?? {}) as Record<string, unknown>;
    const { currentTime, duration } = video;
    // A position of 0 is fine, but a number sent as text is refused.
    if (typeof currentTime !== 'number' || currentTime < 0) return refused('Where did it stop?');
    const videoId = found(call.library.card(call.text('videoId')))._id;
    // The list tells what the item itself says, and nothing that came beside it.
    const series = call.state.find('series', video.seriesId as string);
    const seriesId = series?._id;
    const entry: WatchedEntry = {
      videoId,
      currentTime,
      duration: typeof duration === 'number' ? duration : undefined,
      seriesId,
      seasonId: series?.seasons?.find(({ _id }) => _id === video.seasonId)?._id,
    };
    // Of a series only the episode to go on with stays.
    const others = lists.continueWatching.filter((each) => each.videoId !== videoId && (!seriesId || each.seriesId !== seriesId));
    // The newest entry leads. If e1 of a series was listed and e2 is reported, e1 goes; an item
    // without a known series replaces only its own earlier entry.
    lists.continueWatching = [entry, ...others];
    // An id moves to the front instead of appearing twice: a, b, c becomes c, a, b when c is
    // watched again.
    lists.history = [videoId, ...lists.history.filter((id) => id !== videoId)];
    return bare({ added: videoId });
  },
  'DELETE ott/continue-watching/:userId/video/:id': (call) => {
    const lists = call.state.listsOf(call.self(call.params.userId)._id);
    lists.continueWatching = lists.continueWatching.filter(({ videoId }) => videoId !== call.params.id);
    return bare({ removed: call.params.id });
  },
  'GET ott/continue-watching/:userId/playlist': (call) => bare(continueWatchingList(call.library, call.self(call.params.userId)._id)),
};
