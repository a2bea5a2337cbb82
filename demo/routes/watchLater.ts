/*
 * Saves items for later in one list of ids for each user, newest first. Videos and reels share
 * that list, and the saved-reels route picks out the reels when it is read.
 */
import { bare, found, refused } from '../http/reply';
import type { Routes } from '../http/router';
import { watchLater as watchLaterList } from '../library/viewerLists';

export const watchLater: Routes = {
  'POST ott/watch-later userId video appId videoId status isSavedReel': (call) => {
    const lists = call.state.listsOf(call.self(call.body.userId)._id);
    const { _id, isReel } = found(call.library.card(call.text('videoId')));
    // The flag must be a real boolean that agrees with the item, so leaving it out is refused even
    // for a video.
    if (call.body.isSavedReel !== Boolean(isReel)) return refused('Reels have a list of their own');
    lists.watchLater = [_id, ...lists.watchLater.filter((id) => id !== _id)];
    return bare({ added: _id });
  },
  'DELETE ott/watch-later/:userId/video/:id': (call) => {
    const lists = call.state.listsOf(call.self(call.params.userId)._id);
    // An id that is not in the list changes nothing and still gets the same answer.
    lists.watchLater = lists.watchLater.filter((id) => id !== call.params.id);
    return bare({ removed: call.params.id });
  },
  'GET ott/watch-later/:userId/playlist': (call) => bare(watchLaterList(call.library, call.self(call.params.userId)._id)),
  'GET ott/watch-later/:userId/saved-reels': (call) => {
    const saved = call.library.cards(call.state.listsOf(call.self(call.params.userId)._id).watchLater);
    return bare({ _id: 'saved_reels', name: 'Saved Reels', content: saved.filter(({ isReel }) => isReel) });
  },
};
