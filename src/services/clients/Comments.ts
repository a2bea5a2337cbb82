import { SDK } from '../base/SDK';
import type { CommentRecord } from '../records';

const nothing = (error: unknown) => void console.error('error while getting the comments: ', error);

/** The first comments service, of reels and classic content pages. */
export class Comments extends SDK {
  constructor() {
    super('kesp/comments');
  }

  /** `delta` counts pages. */
  getAllComments = (videoId: string, delta = 0, limit = 50) =>
    this.read<CommentRecord[]>({ query: { videoId, delta, limit } }).catch(nothing);

  getCommentsTotalCount = (videoId: string) => this.read<number>({ query: { videoId, count: true } }).catch(nothing);

  postComment = (comment: Omit<CommentRecord, '_id'>) => this.write<CommentRecord>({ verb: 'post', body: comment });

  async deleteComment(id: string): Promise<void> {
    await this.write({ verb: 'delete', path: [id] });
  }
}
