/*
 * Lists, counts, posts and deletes the comments on a video. A read that fails is logged and gives
 * nothing, whereas the writes leave a failure to the caller.
 */
import { SDK } from '../base/SDK';
import type { CommentRecord } from '../records';
import { comment } from '../records/people';
import { list, number } from '../records/readers';

const nothing = (error: unknown) => void console.error('error while getting the comments: ', error);

/** The first comments service, of reels and classic content pages. */
export class Comments extends SDK {
  constructor() {
    super('kesp/comments');
  }

  /** `delta` counts pages. */
  getAllComments = (videoId: string, delta = 0, limit = 50) =>
    this.read({ query: { videoId, delta, limit } }, list(comment)).catch(nothing);

  /**
   * Nothing, rather than 0, after a failure: an unknown count can be told from no comments.
   */
  getCommentsTotalCount = (videoId: string) => this.read({ query: { videoId, count: true } }, number).catch(nothing);

  postComment = (written: Omit<CommentRecord, '_id'>) => this.write<CommentRecord>({ verb: 'post', body: written });

  async deleteComment(id: string): Promise<void> {
    await this.write({ verb: 'delete', path: [id] });
  }
}
