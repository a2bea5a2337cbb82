/*
 * Gives, lists and takes back likes, which are records with a flag. Giving one reuses the caller's
 * record for that video if there is one, and taking it back clears the flag without removing the
 * record. The reading routes therefore have to look at the flag and not just at whether a record
 * exists.
 */
import type { LikeRecord } from '../../src/services/records';
import type { Call } from '../http/call';
import { found, refused } from '../http/reply';
import type { Routes } from '../http/router';
import { newId } from '../newId';

/** The caller's like. One that was taken back stays, unliked, since the app may give it again by its id. */
function likeOf(call: Call, videoId: string | null | undefined): LikeRecord | undefined {
  const { user } = call.library.viewer;
  // For a guest the id compared is undefined, which the likes created below do not carry, so the
  // reading routes answer with nothing.
  return call.state.likes.find((like) => like.videoId === videoId && like.userId === user?._id);
}

export const likes: Routes = {
  'GET kesp/likes ?videoId ?count ?userId': (call) => {
    const videoId = call.query.get('videoId') ?? '';
    // The count concerns all users, so it is answered before the caller's own like is looked up.
    if (call.query.get('count') === 'true') return call.state.likeCount(videoId);
    const like = likeOf(call, videoId);
    return like?.liked ? [like] : [];
  },
  'POST kesp/likes videoId appId orgId liked userId status': (call) => {
    const user = call.self(call.body.userId);
    // Only the boolean true passes; the text "true" is refused, and so is false, since taking back
    // has its own route.
    if (call.body.liked !== true) return refused('A like that is none');
    // The id is taken from the card that was found, so a like is not stored for a video the
    // library does not have.
    const videoId = found(call.library.card(call.text('videoId')))._id;
    const known = likeOf(call, videoId);
    // A repeated like changes the known record, which keeps one record for each user and video and
    // leaves its id valid.
    if (known) return Object.assign(known, { liked: true });
    const { _id: appId, orgId } = call.state.records.configuration;
    const like: LikeRecord = { _id: newId(), videoId, userId: user._id, appId, orgId, liked: true, status: 1 };
    call.state.likes.push(like);
    return like;
  },
  'GET kesp/likes/user/:userId': (call) => {
    const user = call.self(call.params.userId);
    const own = call.state.likes.filter(({ userId, liked }) => liked && userId === user._id);
    return call.library.cards(own.map(({ videoId }) => videoId));
  },
  'PUT kesp/likes/:id/like': (call) => {
    // The owner is part of the search, so somebody else's like is answered just like an unknown
    // id.
    const like = found(call.state.likes.find(({ _id, userId }) => _id === call.params.id && userId === call.user._id));
    return Object.assign(like, { liked: true });
  },
  'GET kesp/likes/:videoId/users ?count': (call) => call.state.likeCount(call.params.videoId!),
  'GET kesp/likes/:videoId ?userId': (call) => {
    const like = likeOf(call, call.params.videoId);
    return like?.liked ? like : null;
  },
  'DELETE kesp/likes/:videoId ?userId': (call) => {
    call.self(call.query.get('userId'));
    const like = likeOf(call, call.params.videoId);
    // Taking back a like that was never given changes nothing and gets the same answer, so the
    // call can be repeated.
    if (like) like.liked = false;
    return { liked: false };
  },
};
