import type { PagesQuery } from '../core/data/usePages';
import type { RecordQuery } from '../core/data/useRecord';
import { decodeContentId } from '../core/utilities/contentKey';
import type { CastRecord, ContentRecord, PlaylistRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

const ONE_MINUTE = 60000;
const VIDEOS_A_PAGE = 10;

/** A creator's videos. The back end gives a longer list each time, always from the beginning. */
export const creatorVideos = (creatorId: string): PagesQuery<ContentRecord> => ({
  key: ['creator videos', creatorId],
  async readPage(page) {
    const size = (page + 1) * VIDEOS_A_PAGE;
    const reply = await new SDKFactory().create('drives').getVideosByCreatorId(creatorId, 0, size);
    return reply?.videos.slice(page * VIDEOS_A_PAGE, size);
  },
  size: VIDEOS_A_PAGE,
  fresh: ONE_MINUTE,
});

/** Somebody in a title: who they are, what else they are in, and what goes with the title. */
export interface CastPage {
  member?: CastRecord;
  videos?: PlaylistRecord;
  alike?: PlaylistRecord;
}

export const castPage = (castId: string, contentKey: string): RecordQuery<CastPage> => ({
  key: ['cast page', castId, contentKey],
  async read() {
    const factory = new SDKFactory();
    const listOf = async (key: string) => (await factory.create('zemblo').getContentDetails(key))?.recommendations?.playlist;
    const { contentId } = decodeContentId(contentKey);
    const [member, videos, alike] = await Promise.all([
      // A link typed by hand may not say from which title.
      contentId ? factory.create('drives').getCastById(contentId, castId) : undefined,
      listOf(`v-${castId}-${castId}_cp`),
      // The lesser part of the page.
      contentId ? listOf(contentKey).catch(() => undefined) : undefined,
    ]);
    return { member, videos, alike };
  },
  fresh: Infinity,
});

/** The viewer's own uploads, newest first. The back end tells no end: only an empty page is surely after the last. */
export const ownUploads: PagesQuery<ContentRecord> = {
  key: ['own uploads'],
  readPage: (page) => new SDKFactory().create('drives').getUserUploadedVideos(10, page),
  size: 1,
  fresh: 0,
};
