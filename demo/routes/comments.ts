/*
 * Reads, keeps and deletes comments, and lends its steps to commentsV2, which answers in another
 * form. A new comment goes through keepComment, which settles author and item before it is stored.
 * Reading goes through commentsOn, and changing or deleting starts with ownComment.
 */
import type { CommentRecord } from '../../src/services/records';
import type { Call } from '../http/call';
import { found, refused } from '../http/reply';
import type { Routes } from '../http/router';
import { newId } from '../newId';
import type { SeedComment } from '../seed';

const longest = 2000;

/**
 * Trims before it cuts, so that blanks in front don't use up the 2000 characters.
 */
export const wordsOf = (call: Call) => call.text('message').trim().slice(0, longest);

function shown({ state }: Call, { _id, message, userName, userId, videoId }: SeedComment): CommentRecord {
  const { _id: appId, orgId } = state.records.configuration;
  return { _id, message, username: userName, userId, appId, videoId, orgId };
}

/** Comments on an item, newest first. */
export function commentsOn({ state }: Call, videoId: string | null | undefined): SeedComment[] {
  // The filter makes a new array, so sorting it leaves the records in their order. Times written
  // by toISOString have one fixed form and sort as text just as they do by time.
  return state.records.comments.filter((comment) => comment.videoId === videoId).sort((a, b) => b.createdAt.localeCompare(a.createdAt));
}

/**
 * Keeps what somebody says. Who that is, the token tells and never the body; without one it is nobody known, and one that is
 * over is refused.
 */
export function keepComment(call: Call): SeedComment | undefined {
  const { state } = call;
  const user = call.headers.authorization ? call.user : undefined;
  const message = wordsOf(call);
  // Nothing has been looked up or stored yet when a message of blanks ends here.
  if (!message) return undefined;
  const videoId = found(call.library.card(call.text('videoId')))._id;
  const parentID = call.text('parentID') || undefined;
  const createdAt = new Date().toISOString();
  const comment = { _id: newId(), videoId, userId: user?._id ?? '', userName: user?.name || 'Anonymous', message, createdAt, parentID };
  state.add('comments', comment);
  return comment;
}

export function ownComment(call: Call): SeedComment {
  const comment = found(call.state.find('comments', call.params.id));
  // Runs before the comment is handed out, so callers change or delete it only after this check.
  call.self(comment.userId);
  return comment;
}

export const comments: Routes = {
  'GET kesp/comments ?videoId ?delta ?limit ?count': (call) => {
    const all = commentsOn(call, call.query.get('videoId'));
    // Counts all comments on the item, not those of one page.
    if (call.query.get('count') === 'true') return all.length;
    return call.page(all, 'delta', 'limit', 50).map((comment) => shown(call, comment));
  },
  'POST kesp/comments message username userId appId videoId orgId': (call) => {
    const comment = keepComment(call);
    return comment ? shown(call, comment) : refused('A comment needs words');
  },
  'DELETE kesp/comments/:id': (call) => {
    const { _id } = ownComment(call);
    call.state.records.comments = call.state.records.comments.filter((comment) => comment._id !== _id);
    return { _id };
  },
};
