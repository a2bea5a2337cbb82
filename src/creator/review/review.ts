import { readRecord, type RecordQuery } from '../../core/data/useRecord';
import { stay } from '../../services/base/stay';
import type { ContentRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';

export interface Review {
  /** Stars; 0 is none. */
  rating: number;
  isLiked: boolean;
  comment: string;
}

export interface KeptReview extends Review {
  commentId?: string;
}

export const NO_REVIEW: Review = { rating: 0, isLiked: false, comment: '' };

/** What the viewer has said about a title before; nothing for the first time. */
export const keptReview = (contentId: string, userId: string): RecordQuery<KeptReview> => ({
  key: ['review', contentId, userId],
  async read() {
    const entries = await new SDKFactory().create('interaction').getInteraction(contentId);
    if (!Array.isArray(entries)) throw new Error('The reviews could not be read.');
    const own = entries.find(({ user }) => user?._id === userId)?.interaction;
    if (!own) return null;
    const { comment, rating, liked } = own;
    return {
      rating: Number(rating?.rating) || 0,
      isLiked: liked?.liked === true,
      comment: comment?.message ?? '',
      commentId: comment?._id,
    };
  },
});

/**
 * Keeps a review part by part, each with a service of its own. The first that fails ends it: sent again, it brings
 * everything up to date, and what was kept already stays as it is.
 */
export async function keepReview(content: ContentRecord, userId: string, { rating, isLiked, comment }: Review): Promise<void> {
  const { _id, appId, orgId } = content;
  const factory = new SDKFactory();
  const { signal } = stay;
  const keep = async (part: string, write: () => Promise<unknown>) => {
    try {
      if (signal.aborted) throw new Error('Its writer has signed out.');
      await write();
    } catch (error) {
      console.error('error while submitting feedback', error);
      throw new Error(`Your ${part} could not be saved. Please try again.`);
    }
  };
  await keep('like', () => (isLiked ? factory.create('likes').likeVideo(_id, appId, orgId) : factory.create('likes').unlikeVideo(_id)));
  await keep('rating', () => factory.create('drives').addRatings(_id, rating));
  await keep('comment', async () => {
    // One may have been written meanwhile, be it by a try whose answer was lost. A viewer has one comment here.
    const commentId = (await readRecord(keptReview(_id, userId)))?.commentId;
    const comments = factory.create('commentsV2');
    await (commentId ? comments.updateComment(commentId, comment) : comments.postComment(_id, comment));
  });
}
