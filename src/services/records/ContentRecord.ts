import type { CastRecord } from './CastRecord';
import type { PollRecord } from './PollRecord';
import type { PriceRow } from './PriceRow';

export interface PersonSummary {
  _id: string;
  name?: string;
  img?: string;
}

export interface MediaAddresses {
  /** Hosted player page. */
  playerUrl?: string;
  /** The file itself. */
  sourceUrl?: string;
  /** The stream. */
  accessUrl?: string;
  /** Seconds. */
  duration?: number;
}

export interface TitleRental {
  price: number;
  currency?: string;
  /** Days, hours and minutes joined by dots: "2.12.30". A bare number is days. */
  validity?: string | number;
  /** Where the phone's own store sells it. */
  productIdAndroid?: string;
  productIdIos?: string;
}

/** Hashes of the pictures, drawn until they arrive. */
export interface BlurHashes {
  horizontal?: string;
  vertical?: string;
  thumbnail?: string;
}

/** One of the amounts offered to a donor. */
export interface DonationPreset {
  _id: string;
  amount: number;
}

export interface Attachment {
  _id: string;
  url: string;
  title?: string;
}

/** A page of a book: words, with a blank line between paragraphs, and perhaps a picture above them. */
export interface BookPage {
  text?: string;
  image?: string;
}

export interface BookChapter {
  _id: string;
  title: string;
  description?: string;
  pages?: BookPage[];
}

export interface Season {
  _id: string;
  title?: string;
  name?: string;
  /** Episodes in order; where a series is opened, the first page of them. */
  content: ContentRecord[];
  totalEpisodes?: number;
}

export interface ReelActions {
  views?: boolean;
  likes?: boolean;
  comments?: boolean;
  share?: boolean;
  donation?: boolean;
  save?: boolean;
}

/** One thing to watch, hear or read: a video, series, album, book, news item, live stream or reel. */
export interface ContentRecord {
  _id: string;
  title: string;
  /** "video" for a single item; anything else, or none, counts as a series. */
  type?: 'video' | 'album' | 'book' | 'series' | (string & {});
  appId?: string;
  videoAppId?: string;
  orgId?: string;
  /** The owner, not the viewer. */
  userId?: string;

  isNews?: boolean;
  isAudio?: boolean;
  /** A live video stream; `isLive` is the same for an audio item. */
  live?: boolean;
  isLive?: boolean;
  isReel?: boolean;
  isShortReel?: boolean;
  isGenre?: boolean;
  isPortrait?: boolean;
  isQuiz?: boolean;
  /** A card with a link opens it after a confirmation. */
  link?: string;

  name?: string;
  description?: string;
  newsSummary?: string;
  seriesName?: string;
  horizontalThumbnail?: string;
  verticalThumbnail?: string;
  thumbnail?: string;
  blurHash?: BlurHashes;
  /** Further pictures of it, for the top of its page. */
  horizontalPreviewThumbnails?: string[];
  verticalPreviewThumbnails?: string[];
  ageRating?: string;
  releaseDate?: string;
  createdAt?: string;
  goLiveTime?: string;
  genres?: string[];
  /** The genre of an audio item. */
  genre?: string;
  casts?: CastRecord[];
  videoviews?: number;
  views?: number;
  reelViews?: number;
  /** Counts shown on a reel. */
  likes?: number;
  comments?: number;
  totalRating?: number;
  customShareMessage?: string;
  showTitle?: boolean;
  attachments?: Attachment[];
  feedbackFormLink?: string;
  creatorDetails?: PersonSummary;
  userInfo?: PersonSummary;
  /** In a row of creators: the viewer follows this one. */
  isSubscribed?: boolean;

  webhookResponse?: MediaAddresses;
  trailer?: MediaAddresses;
  trailerUrl?: string;
  /** The file of an audio item or an upload. */
  videoUrl?: string;
  videoMetadata?: { duration?: number };
  totalDuration?: number;
  /** The stream of a reel. */
  url?: string;
  encodeId?: string;
  qualities?: unknown[];
  isDownloadble?: boolean;
  downloadUrl?: string;
  isDolby?: boolean;

  /** Whether the user of the request may play it, worked out by the back end. */
  playable?: boolean;
  restricted?: boolean;
  /** Names of the countries where it is blocked. */
  countries?: string[];
  /** Worked out by the app: the device is in one of them. */
  isGeoBlocked?: boolean;
  TVOD?: TitleRental;
  tvodPayments?: PriceRow[];
  geoTvodPayments?: PriceRow[];
  SVOD?: boolean;
  AVOD?: boolean;
  packageIds?: string[];
  isVideoFree?: boolean;
  isMediaFree?: boolean;
  isFolderPaid?: boolean;
  isTagPaid?: boolean;
  isAdultContent?: boolean;

  seasons?: Season[];
  /** The episode that a series record stands at. */
  episodeId?: string;
  seasonId?: string;
  /** The series of an episode. */
  seriesId?: string;
  /** Episodes of a series, in order. */
  videos?: (ContentRecord | string)[];
  /** Chapters of a book, tracks of an album. */
  content?: (BookChapter | ContentRecord)[];
  shortReelEpisodeNo?: number;

  /** What donations are given in: the first of the two that is there, else rupees. */
  locationCurrency?: string;
  currency?: string;
  /** An empty list takes no donations. */
  donation?: DonationPreset[];
  reelConfig?: ReelActions;
  polls?: PollRecord[];
  status?: number;

  /** The item is in the viewer's own list. */
  isAddedToWatchLater?: boolean;
  /** Where the viewer stopped, in seconds, and the length then known. */
  currentTime?: number;
  duration?: number;
  episodeNumber?: number;
  videosCurrentTime?: Record<number, { _id: string; currentTime: number }>;
}
