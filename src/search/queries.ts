import { DataContext } from '../core/context/DataContext';
import type { PagesQuery } from '../core/data/usePages';
import type { RecordQuery } from '../core/data/useRecord';
import type { CastRecord, ContentRecord, GenreRecord, PlaylistRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { SearchService, type SearchKind } from '../services/SearchService';

const FIVE_MINUTES = 300000;

/** What shows before anybody has searched. */
export const mostSearched: RecordQuery<PlaylistRecord> = {
  key: ['most searched'],
  async read() {
    const sdk = new SDKFactory();
    const trending = await sdk.create('trending').getTrendingVideosPlaylist(DataContext.get().configuration?.videoAppId ?? '');
    const isOn = trending?.status === 1 && trending.content.length > 0;
    const list = isOn ? trending : await sdk.create('drives').getHighestPlaylist();
    const content = SearchService.only('videos', list.content).filter(({ isAudio, isNews }) => !isAudio && !isNews);
    return { ...list, content };
  },
  fresh: FIVE_MINUTES,
};

/** Everything of one kind that has to do with a text, or belongs to the genre of that name. */
export const results = (text: string, kind: SearchKind, isGenre: boolean): PagesQuery<ContentRecord> => ({
  key: ['search', kind, text, isGenre],
  readPage: (page) => SearchService.readPage(text, kind, { isGenre, page }),
  // The back end leaves things out of its pages: only an empty one is surely the last.
  size: SearchService.isPaged(kind) ? 1 : Infinity,
  fresh: FIVE_MINUTES,
});

export const castPlaylist = (castId: string): RecordQuery<PlaylistRecord> => ({
  key: ['cast', castId],
  read: () => new SDKFactory().create('drives').getCastPlaylist(castId),
  fresh: FIVE_MINUTES,
});

export const casts: RecordQuery<CastRecord[]> = {
  key: ['casts'],
  // People are looked for by their name.
  read: async () => (await new SDKFactory().create('drives').getContentCasts()).filter(({ name }) => name),
  fresh: FIVE_MINUTES,
};

export const genres: RecordQuery<GenreRecord[]> = {
  key: ['genres'],
  read: () => new SDKFactory().create('genre').getGenre(),
  fresh: FIVE_MINUTES,
};
