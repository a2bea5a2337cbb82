/*
 * Gives, withdraws, lists and counts likes for the stored user. Giving, withdrawing and listing go
 * through userId, which throws when nobody is signed in, while the two yes-or-no questions answer
 * false to a guest. The counts take no account of who is asking.
 */
import { dataOf, type Reply } from '../base/reply';
import { SDK } from '../base/SDK';
import type { LikeRecord } from '../records';
import { contents } from '../records/content';
import { like } from '../records/people';
import { list, number } from '../records/readers';
import { storedUser } from '../store/session';

async function userId(): Promise<string> {
  const user = await storedUser();
  if (!user) throw new Error('Nobody is signed in.');
  return user._id;
}

export class Likes extends SDK {
  constructor() {
    super('kesp/likes');
  }

  async likeVideo(videoId: string, appId?: string, orgId?: string): Promise<LikeRecord> {
    // The user id is awaited while the body is built, so a guest's call fails before anything is
    // sent.
    const body = { videoId, appId, orgId, liked: true, userId: await userId(), status: 1 };
    return this.write({ verb: 'post', body });
  }

  unlikeVideo = async (videoId: string) => this.write({ verb: 'delete', path: [videoId], query: { userId: await userId() } });

  /** Whether the user likes it. */
  async getLikedStatus(videoId: string): Promise<boolean> {
    const user = await storedUser();
    if (!user) return false;
    // The data of the raw reply is judged only by whether it is truthy, without a reader for its
    // shape.
    return Boolean(dataOf(await this.request<Reply>({ path: [videoId], query: { userId: user._id } })));
  }

  getLikesCount = (videoId: string) => this.read({ path: [videoId, 'users'], query: { count: true } }, number);

  getLikesCountById = (videoId: string) => this.read({ query: { videoId, count: true } }, number);

  async isLikedVideo(videoId: string): Promise<boolean> {
    const user = await storedUser();
    if (!user) return false;
    const likes = await this.read({ query: { videoId, userId: user._id } }, list(like));
    // An empty list and a missing one both mean that there is no like.
    return Boolean(likes?.length);
  }

  /** Everything that the user likes. */
  userlikedVideos = async () => this.read({ path: ['user', await userId()] }, contents);

  /** Gives a like again that was taken back, by its id. */
  updateLikedStatus = (likeId: string, status: 'like') => this.write<LikeRecord>({ verb: 'put', path: [likeId, status] });
}
