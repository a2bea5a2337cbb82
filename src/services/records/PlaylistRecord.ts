import type { ContentRecord } from './ContentRecord';

export type PlaylistType =
  | 'hero'
  | 'multiBannerAds'
  | 'genres'
  | 'trending-creators'
  | 'top 10';

/** One row of a channel, a list of recommendations or one of the viewer's own lists. */
export interface PlaylistRecord {
  /** An id that ends in "_cw" marks the place of the viewer's own rows in a channel. */
  _id: string;
  name: string;
  /** What a screen reader calls the row, in place of the name. */
  title?: string;
  /** Any other text, or none, is an ordinary row of cards. */
  type?: PlaylistType | (string & {});
  heroPlaylistType?: 'default' | 'tinder' | (string & {});
  layout?: 'single' | (string & {});
  /** Seconds between automatic steps. */
  delay?: number | string;
  autoMove?: boolean;
  showHorizontal?: boolean;
  showName?: boolean;
  showDescription?: boolean;
  showGenre?: boolean;
  showTime?: boolean;
  numberOfCardsForApp?: number;
  numberOfCardsForWeb?: number;
  orderIndex?: number;
  /** 0 hides the row. */
  status?: number;
  content: ContentRecord[];
  /** Read before `content` where a list of recommendations has it. */
  videos?: ContentRecord[] | null;
  /** Other albums, shown beside an album. */
  albums?: ContentRecord[];
}
