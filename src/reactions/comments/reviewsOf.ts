import { SDKFactory } from '../../services/SDKFactory';

/** What each viewer thinks of an item. */
export const reviewsOf = (videoId: string, refreshKey?: unknown) => ({
  key: ['reviews', videoId, refreshKey],
  async read() {
    const reviews = await new SDKFactory().create('interaction').getInteraction(videoId);
    return Array.isArray(reviews) ? reviews : [];
  },
});
