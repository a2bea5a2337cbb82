/*
 * Reads and changes content items, and builds what is made of them: reels, rows, casts, packages,
 * ratings, uploads, polls and the lists to choose from. A read names the reader that shapes its
 * answer, while a write hands back the answer under a declared type only. Ratings and uploads take
 * the user from the stored session, reels do so if there is one, and the calls for playability,
 * details and polls get the user from their caller.
 */
import { listOf } from '../base/reply';
import { SDK } from '../base/SDK';
import type { Choice } from '../choice';
import type { CastRecord, ContentRecord, PlaylistRecord } from '../records';
import { cast, content, contents, poll, series } from '../records/content';
import { choice } from '../records/playlists';
import { anything, flag, list, number, record, text } from '../records/readers';
import { storedUser } from '../store/session';
import { readContentDetails } from './readContentDetails';
import { YOX } from './YOX';

/** A short series as it is opened at one of its episodes. */
const episodesAround = record({ series, episodes: contents, selectedIndex: number });
const videoList = record({ videos: contents }, 'videos');

/** The address of the uploaded file, and what its owner says about it. */
export interface UploadedVideo extends Partial<ContentRecord> {
  /**
   * Optional in a content record, required for an upload.
   */
  title: string;
  videoUrl: string;
}

const configuration = async () => (await new YOX().getYoxConfig()) ?? undefined;

/**
 * Throws instead of giving nothing, so that no rating or upload is sent without its owner.
 */
async function userId(): Promise<string> {
  const user = await storedUser();
  if (!user) throw new Error('Nobody is signed in.');
  return user._id;
}

/** A choice that nobody offers is a failure: the selectors then stay away. */
async function offered<Item>(data: Promise<Item[]>, failure: string): Promise<Item[]> {
  const list = await data;
  // Turns an empty list into a rejection. Cities do not pass through here, so for them an empty
  // list reaches the caller.
  if (!list.length) throw new Error(failure);
  return list;
}

/** The store of content items, and of the lists that viewers choose from. */
export class Drive extends SDK {
  constructor() {
    super('drives');
  }

  // Items and their media

  getVideoById = (id: string) => this.read({ path: ['', id] }, content);

  /**
   * A read, although sent as a post: the ids travel in the body.
   */
  getVideoByIds = (videoIds: string[]) =>
    this.read({ verb: 'post', path: '/videos/', query: { bulk: true }, body: { videoIds } }, contents);

  getVideosByIds = (videoIds: string[]) => this.read({ verb: 'post', path: 'videos', body: { videoIds } }, contents);

  updateVideo = (id: string, changes: Partial<ContentRecord>) =>
    this.write<ContentRecord>({ verb: 'put', path: [id, 'patch'], body: changes });

  /**
   * The work is done by `readContentDetails`, which gets this client to ask with and the path that
   * its requests start from.
   */
  getContentDetails = (key: string, userId = '', pageNumber = 0, pageSize = 30) =>
    readContentDetails(this, ['videos'], key, userId, pageNumber, pageSize);

  /**
   * The answer is a record with a single field, unwrapped here. Without a record the result is
   * undefined, not an error.
   */
  getVideoSourceUrl = async (id: string) => (await this.read({ path: ['videos', id, 'src'] }, record({ videoUrl: text })))?.videoUrl;

  getMediaAccessUrl = async (id: string) =>
    (await this.read({ path: ['videos', id, 'media-url'] }, record({ accessUrl: text })))?.accessUrl;

  /**
   * Compare with `false` where it matters: undefined means that the answer held no readable flag,
   * not that the item may not be played.
   */
  getPlayableStatus = async (id: string, userId = '') =>
    (await this.read({ path: ['videos', id, 'playable', ''], query: { userId } }, record({ playable: flag })))?.playable;

  // Reels and short series

  async getReels(pageSize = 5, pageNum = 0, reelId?: string): Promise<ContentRecord[]> {
    // Visitors get reels too, then without a `userId`. An empty `reelId` counts as none.
    const user = await storedUser();
    const query = { reels: true, pageSize, pageNum, userId: user?._id, reelId: reelId || undefined };
    return listOf(await this.read({ query }, contents));
  }

  getShortReelById = (seriesId: string) =>
    this.read({ path: ['shortreels', 'episodes', seriesId], query: { selectedFields: true } }, contents);

  getEpisodesByEpisodeId = (episodeId: string) => this.read({ path: ['shortreels', 'getEpisodesbyEpisodeId', episodeId] }, episodesAround);

  getGoliveLiveStream = () => this.read({ path: '/livestream/live-stream/goLive' }, anything);

  // Rows made of a list

  getHighestPlaylist = async (): Promise<PlaylistRecord> => ({
    _id: 'most_searched_playlist_id',
    name: 'Recommended Videos',
    content: listOf(await this.read({ path: 'videos/highest-rated' }, contents)),
  });

  /**
   * The `_id` is the same for every cast, so it cannot tell two of these rows apart; use `castId`
   * for that.
   */
  getCastPlaylist = async (castId: string): Promise<PlaylistRecord> => ({
    _id: 'cast_playlist_id',
    name: 'cast_playlist',
    content: listOf(await this.read({ path: 'videos', query: { castId } }, contents)),
  });

  // Casts, packages and creators

  getContentCasts = (): Promise<CastRecord[]> => this.read({ path: 'casts' }, list(cast)).then(listOf, () => []);

  getCastById = (contentId: string, castId: string) => this.read({ path: [contentId, 'casts', castId] }, cast);

  /**
   * Unlike `getContentCasts`, this lets a failure reach the caller and may give undefined instead
   * of an empty list.
   */
  getCastByDriveId = (contentId: string) => this.read({ path: [contentId, 'casts', ''] }, list(cast));

  /**
   * Pages count from 1 here, but from 0 in `getVideosByCreatorId`.
   */
  getContentByPkgId = (packageId: string, page = 1, limit = 10, type?: 'Video' | 'Audio') =>
    this.read({ path: ['package', 'videos', packageId], query: { page, limit, type } }, videoList);

  /** Packages that open the item through its folder, and through its tags. */
  getAllPackageIdByContent = (contentId: string) => this.read({ path: 'folder/packageId', query: { contentId } }, list(text));
  getAllPackageIdByTag = (contentId: string) => this.read({ path: 'tags/packageId', query: { contentId } }, list(text));

  getVideosByCreatorId = (creatorId: string, page = 0, pageSize = 10, sortOrder = 0) =>
    this.read({ path: '/videos', query: { creatorId, page, pageSize, sortOrder } }, videoList);

  // Ratings, uploads and polls

  async getRatings(driveId: string, appId: string): Promise<{ rating: number } | undefined> {
    const user = await storedUser();
    // Without a user there is no rating of their own to ask for, so no request goes out.
    if (!user) return undefined;
    return this.read({ path: 'rating', query: { driveId, userId: user._id, appId } }, record({ rating: number }, 'rating'));
  }

  /**
   * Rejects when nobody is signed in, where `getRatings` gives nothing. The user is looked up
   * first, so the configuration is not fetched in vain.
   */
  async addRatings(driveId: string, rating: number) {
    const body = { rating, userId: await userId(), appId: (await configuration())?._id, driveId };
    return this.write<{ totalRating: number; rating: { rating: number } }>({ verb: 'post', path: 'rating', body });
  }

  async createVideo(video: UploadedVideo): Promise<ContentRecord> {
    const { _id: appId, orgId, userId: owner } = (await configuration()) ?? {};
    const subscriberId = await userId();
    // `video` is spread last, so its own fields win over the defaults: one with `isFree: false` is
    // sent as not free, one without the field as free. `userId` is the one from the configuration,
    // and the person who uploads stands in `subscriberId`.
    const body = { appId, orgId, userId: owner, subscriberId, status: 4, type: 'video', isFree: true, ...video };
    return this.write({ verb: 'post', body });
  }

  async getUserUploadedVideos(pageSize = 10, pageNum = 0) {
    const query = { userId: await userId(), pageNum, pageSize };
    return this.read({ path: 'videos/user-uploaded', query }, contents);
  }

  /**
   * Asks only for the polls named in `pollIds`, with the given subscriber; `getQuizShowPolls`
   * names neither and fixes the type at 1.
   */
  getPollsByIds = (contentId: string, pollIds: string[], subscriberId: string, type: string | number) =>
    this.read(
      {
        verb: 'post',
        path: ['', contentId, 'polls', 'populate'],
        query: { subscriberId, type },
        body: { pollIds },
      },
      list(poll),
    );

  getQuizShowPolls = (contentId: string) => this.read({ path: ['', contentId, 'polls'], query: { type: 1 } }, list(poll));

  // Choices

  /** An empty list is an answer here; no answer is a failure. */
  getChoices = async (kind: Choice) => listOf(await this.read({ path: kind }, list(choice)));

  /**
   * Rejects on an empty list as well as on a failed request, so callers need only one path for
   * having nothing to offer.
   */
  getAllLanguages = () => offered(this.getChoices('languages'), 'No languages fetched');
  getAllSwitchers = () => offered(this.getChoices('switchers'), 'No switchers fetched');
  getAllCities = () => this.getChoices('cities');
}
