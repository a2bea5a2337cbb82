import { SDKFactory } from '../../services/SDKFactory';
import { dataStore } from './dataStore';

/** Marks the reels that the user likes. Without them the hearts are merely empty. */
export async function userLikedVideos() {
  const reelsLiked = await new SDKFactory().create('likes').userlikedVideos().catch(() => undefined);
  if (reelsLiked) dataStore.set({ reelsLiked });
}
