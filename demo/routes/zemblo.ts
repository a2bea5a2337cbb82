/*
 * Answers the details of one item, and what users did with it. Details are read through a
 * `Library`, whose viewer decides whose view it is; interactions are gathered straight from
 * `state`.
 */
import type { InteractionRecord } from '../../src/services/records';
import type { Call } from '../http/call';
import { found } from '../http/reply';
import type { Routes } from '../http/router';
import { contentDetails } from '../library/details';
import { Library } from '../library/library';
import { channelPage } from './channels';

/** An item as the user sees it whom the request names; without one, as a guest does. */
export function detailsReply(call: Call): unknown {
  const userId = call.query.get('userId');
  const { state, library } = call;
  // The guest's library shares the same state but has no user, so even a signed-in caller gets the
  // guest's view when no id is given.
  const seen = userId ? library : new Library(state, { ...library.viewer, user: undefined });
  if (userId) call.self(userId);
  const page = {
    pageNumber: Math.max(0, call.number('pageNumber', 0)),
    pageSize: Math.max(1, call.number('pageSize', 30)),
    search: call.text('search'),
  };
  return found(contentDetails(seen, call.params.key!, page));
}

/** What each user said, gave and liked, gathered to one entry a user. */
function interactions({ state, params }: Call): InteractionRecord[] {
  const entries = new Map<string, InteractionRecord>();
  // Finds or starts a user's entry and returns its `interaction`, which the loops below write
  // into. That is how a comment, a rating and a like meet in one entry. The name given counts only
  // when the entry is new.
  const entryOf = (userId: string, name?: string) => {
    const entry = entries.get(userId) ?? { user: { _id: userId, name: name ?? state.find('users', userId)?.name }, interaction: {} };
    entries.set(userId, entry);
    return entry.interaction;
  };
  for (const { _id, videoId, userId, userName, message, parentID } of state.records.comments) {
    // Replies are left out. Of several comments by one user, the last in the list stays.
    if (videoId === params.id && !parentID) entryOf(userId, userName).comment = { _id, message };
  }
  for (const { userId, contentId, rating } of state.ratings) if (contentId === params.id) entryOf(userId).rating = { rating };
  for (const { userId, liked = false } of state.likesOf(params.id!)) entryOf(userId).liked = { liked };
  return [...entries.values()];
}

export const zemblo: Routes = {
  'GET zemblo/channels/:channelId ?delta ?limit ?primary ?userId ?source': channelPage,
  'POST zemblo/drives/videos/:key ?userId pageNumber pageSize search': detailsReply,
  'GET zemblo/content/interaction/:id': interactions,
};
