/*
 * Serves the same stored comments as the older routes, with search, sort order and page totals
 * added. Rules on words, authors and ownership come from the helpers in comments. Replies go out
 * through bare, or refused when no words are left.
 */
import type { Call } from '../http/call';
import { bare, refused } from '../http/reply';
import type { Routes } from '../http/router';
import { fold } from '../library/search';
import type { SeedComment } from '../seed';
import { commentsOn, keepComment, ownComment, wordsOf } from './comments';

function page(call: Call): unknown {
  const search = fold(call.query.get('search') ?? '');
  const all = commentsOn(call, call.params.videoId).filter(({ message }) => fold(message).includes(search));
  // Turns round the filtered copy, so the records keep their order.
  if (call.query.get('sortOrder') === 'asc') all.reverse();
  // The default must match the one given to call.page below. With 21 comments and a limit of 10
  // there are 3 pages; a limit of 0 counts as 1 and never divides by zero.
  const limit = Math.max(1, call.number('limit', 10));
  return bare({
    comments: call.page(all, 'page', 'limit', 10, 1),
    totalPages: Math.max(1, Math.ceil(all.length / limit)),
    totalComments: all.length,
  });
}

const kept = (comment: SeedComment | undefined) => (comment ? bare(comment) : refused('A comment needs words'));

export const commentsV2: Routes = {
  'GET comments-v2/comments/:videoId ?page ?limit ?sortOrder ?search': page,
  // Unlike the other service, this one takes no comments of guests.
  'POST comments-v2/comments videoId message parentID': (call) => call.user && kept(keepComment(call)),
  'PUT comments-v2/comments/:id message': (call) => {
    const comment = ownComment(call);
    const message = wordsOf(call);
    if (message) comment.message = message;
    return kept(message ? comment : undefined);
  },
};
