/*
 * Keeps each user's history as ids, newest first, and answers it as cards.
 */
import { bare, found } from '../http/reply';
import type { Routes } from '../http/router';

export const watchHistory: Routes = {
  'GET ott/watch-history/:userId': (call) => {
    const { history } = call.state.listsOf(call.self(call.params.userId)._id);
    return bare(call.library.cards(history).map((video) => ({ video })));
  },
  'PUT ott/watch-history/:userId/video/:id video status': (call) => {
    const lists = call.state.listsOf(call.self(call.params.userId)._id);
    const { _id } = found(call.library.card(call.params.id!));
    // Taking the id out first moves a repeat instead of doubling it: b in [a, b] gives [b, a].
    lists.history = [_id, ...lists.history.filter((id) => id !== _id)];
    return bare({ added: _id });
  },
};
