import { listOf } from './base/reply';
import type { SDKRequest } from './base/SDK';
import type { ContentRecord } from './records';
import { contents } from './records/content';
import { SDKFactory, type ClientKey } from './SDKFactory';

export type SearchKind = 'videos' | 'reels' | 'audios' | 'news' | 'series' | 'books' | 'shortReel' | 'casts' | 'channels' | 'playlists';

interface Asked {
  /** Fit for a pattern. */
  search: string;
  /** The same again, where only what belongs to a genre of that name is wanted. */
  genres?: string;
  page: number;
}

interface Kind {
  client: ClientKey;
  request: (asked: Asked) => SDKRequest;
  /** Whether an item that the service found is of this kind: some services answer several together. */
  holds?: (item: ContentRecord) => unknown;
  paged?: boolean;
}

const SEARCH_PAGE_SIZE = 18;
const consumer = 'app';

const films = ({ page, ...asked }: Asked): SDKRequest => ({
  query: { ...asked, consumer, videos: true, pageSize: SEARCH_PAGE_SIZE, pageNum: page },
});

const KINDS: Record<SearchKind, Kind> = {
  videos: { client: 'drives', request: films, holds: ({ isReel, reelViews }) => !(isReel && reelViews), paged: true },
  reels: { client: 'drives', request: films, holds: ({ isReel }) => isReel, paged: true },
  audios: { client: 'drives', request: ({ search, genres }) => ({ query: { search, audios: true, consumer, genres } }) },
  news: { client: 'drives', request: ({ search, genres }) => ({ query: { search, consumer, news: true, genres } }) },
  series: {
    client: 'series',
    request: ({ search }) => ({ path: '/search', query: { search, consumer } }),
    holds: ({ seasons }) => seasons?.length,
  },
  books: {
    client: 'series',
    request: ({ search }) => ({ path: '/books', query: { search, consumer } }),
    holds: ({ content }) => content?.length,
  },
  shortReel: {
    client: 'drives',
    request: ({ search, page }) => ({ path: 'shortreels/series/search', query: { search, pageSize: SEARCH_PAGE_SIZE, pageNumber: page } }),
    paged: true,
  },
  casts: { client: 'drives', request: ({ search }) => ({ path: 'casts/search', query: { name: search } }) },
  channels: { client: 'channel', request: ({ search }) => ({ path: 'search', query: { search, consumer } }) },
  playlists: { client: 'playlists', request: ({ search }) => ({ query: { search } }) },
};

/** The back end reads a search as a pattern. What would have a meaning there stands for itself. */
const escapePattern = (text: string) => text.trim().replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

const newestFirst = (one: ContentRecord, other: ContentRecord) => (other.createdAt ?? '').localeCompare(one.createdAt ?? '');

/** Turns a text and a kind of thing into a question to the service that knows. */
export const SearchService = {
  isPaged: (kind: SearchKind) => Boolean(KINDS[kind].paged),

  /** The items of a page that are of this kind. */
  only(kind: SearchKind, items: readonly ContentRecord[]): readonly ContentRecord[] {
    const { holds } = KINDS[kind];
    return holds ? items.filter(holds) : items;
  },

  /** One page as the service gives it, things of other kinds included: only so can it be told from the last. */
  async readPage(text: string, kind: SearchKind, { isGenre = false, page = 0 } = {}): Promise<ContentRecord[]> {
    const search = escapePattern(text);
    if (!search) return [];
    const { client, request } = KINDS[kind];
    return listOf(await new SDKFactory().create(client).read(request({ search, genres: isGenre ? search : undefined, page }), contents));
  },

  /** Whatever has to do with a text, the newest first. A kind that can't be had is left out. */
  async getVideosAudiosNewsSeries(text: string): Promise<ContentRecord[]> {
    const kinds = ['videos', 'audios', 'news', 'series'] as const;
    const found = await Promise.all(
      kinds.map((kind) =>
        SearchService.readPage(text, kind).then(
          (items) => SearchService.only(kind, items),
          (error) => {
            console.error(`The search for ${kind} failed:`, error);
            return [];
          },
        ),
      ),
    );
    return found.flat().sort(newestFirst);
  },
};
