import type {
  BookChapter,
  CastRecord,
  ChannelRecord,
  ChoiceRecord,
  ConfigurationRecord,
  ContentRecord,
  ContributionReceiver,
  CouponRecord,
  DeviceRecord,
  EpgChannelRecord,
  GenreRecord,
  MultiIframeSet,
  NotificationRecord,
  OrderRecord,
  PackageRecord,
  PlaylistRecord,
  PollRecord,
  QuizQuestion,
  Season,
  SeriesRecord,
  UserPackage,
  UserRecord,
} from '../src/services/records';

/**
 * The catalogue as it is kept: every record once, under an id of 24 hex digits, and lists of ids
 * where the app sees whole records. Picture and media addresses are paths of this server
 * ("/media/posters/<id>-h.webp"); answers carry them with the host that was asked.
 *
 * `playerUrl` may be left out: it is made from the item's id. A `SVOD` item opens with one of its
 * `packageIds`, with any package when it names none; a `TVOD` item opens with a rental.
 */
export interface Seed {
  configuration: ConfigurationRecord;
  channels: SeedChannel[];
  playlists: SeedPlaylist[];
  /** Films, episodes, news, live streams, reels, tracks, albums (`type: 'album'`), books (`type: 'book'`). */
  content: SeedContent[];
  /** Series and short series (`isShortReel`). */
  series: SeedSeries[];
  genres: GenreRecord[];
  casts: CastRecord[];
  creators: SeedCreator[];
  users: SeedUser[];
  packages: PackageRecord[];
  coupons: SeedCoupon[];
  orders: OrderRecord[];
  notifications: NotificationRecord[];
  comments: SeedComment[];
  languages: ChoiceRecord[];
  switchers: ChoiceRecord[];
  cities: ChoiceRecord[];
  epg: EpgChannelRecord[];
  polls: SeedPoll[];
  /** Receivers of contributions. */
  contributions: ContributionReceiver[];
  /** The operator's page for receivers that take no payment in the app, as HTML. */
  contributionPage: string;
  multiIframes: MultiIframeSet[];
  thirdPartyLinks: { _id: string; title: string; file: string; link: string }[];
  /** Questions of the smart quiz by subject; each subject is also a card of the topics row. */
  quiz: { _id: string; title: string; thumbnail?: string; questions: QuizQuestion[] }[];
  /** Ids of items, most searched first. */
  mostSearched: string[];
  /** Texts offered while typing a search. */
  searchSuggestions: string[];
  /** State by pin code; an unknown pin code has none. */
  pincodes: Record<string, string>;
}

/** Empty or missing lists let a record through every filter; otherwise one id must match. */
export interface Audience {
  languages?: string[];
  switchers?: string[];
  cities?: string[];
}

export interface SeedChannel extends Omit<ChannelRecord, 'playlists'>, Audience {
  /** Playlist ids in display order. */
  playlists: string[];
}

export interface SeedPlaylist extends Omit<PlaylistRecord, 'content' | 'videos' | 'albums'> {
  /** Ids of content, series, or creators (in a "trending-creators" row). */
  content: string[];
}

type Kept = 'casts' | 'content' | 'seasons' | 'videos' | 'creatorDetails' | 'playable';

export interface SeedContent extends Omit<ContentRecord, Kept> {
  /** Cast ids. */
  casts?: string[];
  /** Track ids of an album, chapters of a book. */
  content?: (string | BookChapter)[];
  creatorId?: string;
}

export interface SeedSeries extends Omit<SeriesRecord, Kept | 'name' | 'seriesName'> {
  /** Episode ids in order. */
  seasons: (Omit<Season, 'content'> & { content: string[] })[];
  casts?: string[];
  creatorId?: string;
}

export interface SeedCreator {
  _id: string;
  name: string;
  userName?: string;
  img?: string;
  description?: string;
  /** Ids of users. */
  subscriberIds: string[];
}

export interface SeedUser extends Omit<UserRecord, 'token' | 'deviceId'> {
  username: string;
  /** In clear only here: the server keeps a hash. A user without one signs in by code. */
  password?: string;
  packages?: UserPackage[];
  devices?: DeviceRecord[];
  /** How many devices may be signed in at once; without a number there is no limit. */
  maxDevices?: number;
  /** Platforms that the account's packages cover; without a list, all of them. */
  supportedPlatforms?: string[];
  watchLater?: string[];
  /** Newest first. */
  continueWatching?: { videoId: string; currentTime: number; seriesId?: string; seasonId?: string }[];
  liked?: string[];
}

export interface SeedCoupon extends CouponRecord {
  /** What the viewer types, at most ten characters. */
  code: string;
}

export interface SeedComment {
  _id: string;
  videoId: string;
  userId: string;
  userName: string;
  message: string;
  createdAt: string;
  parentID?: string;
}

export interface SeedPoll extends PollRecord {
  /** The content item that shows it. */
  contentId: string;
}
