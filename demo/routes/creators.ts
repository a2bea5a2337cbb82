/*
 * Shows creators, ranks them by followers and lets the viewer follow or leave them. The
 * subscriberIds on each creator's record are the one source for all of this, so a change by
 * subscription shows in the next profile and ranking. The profile counts videos anew from the
 * content records on each call.
 */
import type { CreatorProfile } from '../../src/services/records';
import type { Call } from '../http/call';
import { found } from '../http/reply';
import type { Routes } from '../http/router';
import type { SeedCreator } from '../seed';

function profile({ state, params }: Call): CreatorProfile {
  // Takes the ids out of the spread, so that they appear only under subscribers.
  const { subscriberIds, ...creator } = found(state.find('creators', params.id));
  const videos = state.records.content.filter(({ creatorId }) => creatorId === creator._id);
  return {
    ...creator,
    creator: { subscribers: { count: subscriberIds.length, subscriberIds }, videos: { totalCount: videos.length } },
  };
}

function subscription(call: Call, isWanted: boolean): unknown {
  const creator: SeedCreator = found(call.state.find('creators', call.params.id));
  const userId = call.user._id;
  // The viewer is taken out first in both cases, so following twice still counts once and leaving
  // twice does no harm.
  const others = creator.subscriberIds.filter((id) => id !== userId);
  creator.subscriberIds = isWanted ? [...others, userId] : others;
  return { _id: creator._id, isSubscribed: isWanted };
}

export const creators: Routes = {
  'GET users/creator/:id ?videos ?page ?pageSize': profile,
  'PUT creator/subscribe/:id': (call) => subscription(call, true),
  'PUT creator/unsubscribe/:id': (call) => subscription(call, false),
  'GET creator/trending/getTrendingSubscribers': ({ state, library }) => {
    // Sorts a copy, since sort would otherwise reorder the records themselves.
    const byFollowers = [...state.records.creators].sort((a, b) => b.subscriberIds.length - a.subscriberIds.length);
    const content = library.cards(byFollowers.map(({ _id }) => _id));
    return { _id: 'trending_creators', name: 'Trending Creators', type: 'trending-creators', status: 1, content };
  },
};
