/*
 * Reads a video's comments page by page, and posts and edits them. Each method checks its required
 * texts before it sends anything. Reading a refused page gives nothing, while a refused change
 * throws, through `confirmed`.
 */
import { bodyOf, confirmed } from '../base/reply';
import { SDK } from '../base/SDK';
import type { CommentPage, PagedComment } from '../records';
import { commentPage } from '../records/people';

/**
 * An empty text fails as a missing one does, but one of blanks passes. Called inside async
 * methods, so callers see a rejected promise.
 */
function need(condition: unknown, failure: string) {
  if (condition) return;
  console.error(failure);
  throw new Error(failure);
}

/** The paged comments service. It answers without an envelope, and knows the author by the request's token. */
export class CommentsSDK extends SDK {
  constructor() {
    super('comments-v2');
  }

  /** Nothing when the back end refused. */
  async getComments(
    videoId: string,
    page = 1,
    limit = 10,
    sortOrder: 'asc' | 'desc' = 'desc',
    search = '',
  ): Promise<CommentPage | undefined> {
    need(videoId, 'videoId is required but was not provided');
    // Pages count from 1 here. An empty search text becomes undefined and so counts as no search.
    const query = { page, limit, sortOrder, search: search || undefined };
    return commentPage(bodyOf(await this.request({ path: ['comments', videoId], query })));
  }

  async postComment(videoId: string, message: string, parentID?: string | null): Promise<PagedComment> {
    need(videoId && message, 'videoId and message are required but were not provided');
    // Spreading a null or empty `parentID` adds no key, so a comment that answers no other goes
    // out without the field.
    const body = { ...(parentID && { parentID }), videoId, message };
    return confirmed(await this.request<PagedComment>({ verb: 'post', path: 'comments', body }));
  }

  async updateComment(id: string, message: string): Promise<PagedComment> {
    need(id && message, 'commentId or message are required but were not provided');
    return confirmed(await this.request<PagedComment>({ verb: 'put', path: ['comments', id], body: { message } }));
  }
}
