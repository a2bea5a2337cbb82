import {
  anything,
  either,
  flag,
  later,
  list,
  loose,
  moment,
  number,
  orElse,
  record,
  text,
  type Read,
  type Reader,
  type RecordOf,
} from './readers';

/** Nobody needs to ask whether there is a text, a number or a list where every record ought to have one. */
export const name = orElse(text, () => '');
export const date = orElse(moment, () => '');
export const zero = orElse(number, () => 0);

/** One price of a package or a rental. The row whose `country` is "others" prices every currency without a row. */
export const priceRow = record({
  currency: name,
  /** Without it and `price` the row sells nothing: a price that is missing is not 0. */
  value: number,
  /** Stands in for `value` in some rows. */
  price: number,
  country: text,
  gateway: text,
  planName: text,
  regionId: text,
  regionName: text,
  /** "global" plays everywhere. */
  regionType: text,
  countries: list(text),
  usdValue: number,
});
export type PriceRow = Read<typeof priceRow>;

const person = record({ _id: name, name: text, img: text });
export type PersonSummary = Read<typeof person>;

/** Somebody may want to stay without a name. */
export const cast = record(
  {
    _id: text,
    name,
    image: text,
    /** Goes before it. */
    thumbnail: text,
    about: text,
    designation: text,
  },
  '_id',
);
export type CastRecord = Read<typeof cast>;

const media = record({
  /** Hosted player page. */
  playerUrl: text,
  /** The file itself. */
  sourceUrl: text,
  /** The stream. */
  accessUrl: text,
  /** Seconds. */
  duration: number,
});
export type MediaAddresses = Read<typeof media>;

const rental = record({
  price: number,
  currency: text,
  /** Days, hours and minutes joined by dots: "2.12.30". A bare number is days. */
  validity: loose,
  /** Where the phone's own store sells it. */
  productIdAndroid: text,
  productIdIos: text,
});
export type TitleRental = Read<typeof rental>;

/** Hashes of the pictures, drawn until they arrive. */
const blurHashes = record({ horizontal: text, vertical: text, thumbnail: text });
export type BlurHashes = Read<typeof blurHashes>;

/** One of the amounts offered to a donor. */
const preset = record({ _id: name, amount: number }, 'amount');

const attachment = record({ _id: text, url: text, title: text }, 'url');
export type Attachment = Read<typeof attachment>;

export const poll = record({ _id: text, question: text, options: list(text), type: loose }, '_id', 'question', 'options');
export type PollRecord = Read<typeof poll>;

export const reelActions = record({ views: flag, likes: flag, comments: flag, share: flag, donation: flag, save: flag });
export type ReelActions = Read<typeof reelActions>;

/** Its pages count also where it has no name to be listed under. */
const chapter = record({
  _id: name,
  title: text,
  description: text,
  /** Each is for the hosted reader alone, which knows its form. */
  pages: list(anything),
});
export type BookChapter = Read<typeof chapter>;

export interface Season {
  _id: string;
  title?: string;
  name?: string;
  /** Episodes in order; where a series is opened, the first page of them. */
  content: ContentRecord[];
  totalEpisodes?: number;
}

/** What any item may have, but for others of its kind. */
const OWN = {
  _id: text,
  title: name,
  /** "video" for a single item; anything else, or none, counts as a series. */
  type: text,
  appId: text,
  videoAppId: text,
  orgId: text,
  /** The owner, not the viewer. */
  userId: text,

  isNews: flag,
  isAudio: flag,
  /** A live video stream; `isLive` is the same for an audio item. */
  live: flag,
  isLive: flag,
  isReel: flag,
  isShortReel: flag,
  isGenre: flag,
  isPortrait: flag,
  isQuiz: flag,
  /** A card with a link opens it after a confirmation. */
  link: text,

  name: text,
  description: text,
  newsSummary: text,
  seriesName: text,
  horizontalThumbnail: text,
  verticalThumbnail: text,
  thumbnail: text,
  blurHash: blurHashes,
  /** Further pictures of it, for the top of its page. */
  horizontalPreviewThumbnails: list(text),
  verticalPreviewThumbnails: list(text),
  ageRating: text,
  releaseDate: moment,
  createdAt: moment,
  goLiveTime: moment,
  genres: list(text),
  /** The genre of an audio item. */
  genre: text,
  casts: list(cast),
  videoviews: number,
  views: number,
  reelViews: number,
  /** Counts shown on a reel. */
  likes: number,
  comments: number,
  totalRating: number,
  customShareMessage: text,
  showTitle: flag,
  attachments: list(attachment),
  feedbackFormLink: text,
  creatorDetails: person,
  userInfo: person,
  /** In a row of creators: the viewer follows this one. */
  isSubscribed: flag,

  webhookResponse: media,
  trailer: media,
  trailerUrl: text,
  /** The file of an audio item or an upload. */
  videoUrl: text,
  videoMetadata: record({ duration: number }),
  totalDuration: number,
  /** The stream of a reel. */
  url: text,
  encodeId: text,
  qualities: list(anything),
  isDownloadble: flag,
  downloadUrl: text,
  isDolby: flag,

  /** Whether the user of the request may play it, worked out by the back end. */
  playable: flag,
  restricted: flag,
  /** Names of the countries where it is blocked. */
  countries: list(text),
  /** Worked out by the app: the device is in one of them. */
  isGeoBlocked: flag,
  TVOD: rental,
  tvodPayments: list(priceRow),
  geoTvodPayments: list(priceRow),
  SVOD: flag,
  AVOD: flag,
  packageIds: list(text),
  isVideoFree: flag,
  isMediaFree: flag,
  isFolderPaid: flag,
  isTagPaid: flag,
  isAdultContent: flag,

  episodeId: text,
  seasonId: text,
  /** The series of an episode. */
  seriesId: text,
  shortReelEpisodeNo: number,

  /** What donations are given in: the first of the two that is there, else rupees. */
  locationCurrency: text,
  currency: text,
  /** An empty list takes no donations. */
  donation: list(preset),
  reelConfig: reelActions,
  polls: list(poll),
  status: number,

  /** The item is in the viewer's own list. */
  isAddedToWatchLater: flag,
  /** Where the viewer stopped, in seconds, and the length then known. */
  currentTime: number,
  duration: number,
  episodeNumber: number,
  videosCurrentTime: anything as Reader<Record<number, { _id: string; currentTime: number }>>,
};

/** One thing to watch, hear or read: a video, series, album, book, news item, live stream or reel. */
export interface ContentRecord extends RecordOf<typeof OWN, '_id'> {
  seasons?: Season[];
  /** Episodes of a series, in order. */
  videos?: (ContentRecord | string)[];
  /** Chapters of a book, tracks of an album. */
  content?: (BookChapter | ContentRecord)[];
}

/** One title of the catalogue. Without an id it can neither be told from others nor opened. */
export const content: Reader<ContentRecord> = later(() => record(MEMBERS, '_id') as Reader<ContentRecord>);
export const contents = list(content);
/** A list that is none is an empty one: its owner's name and settings still count. */
export const items = orElse(contents, () => []);

const season: Reader<Season> = record({ _id: text, title: text, name: text, content: items, totalEpisodes: number }, '_id');
const seasons = list(season);

/** What stands in a book or an album. */
const part: Reader<BookChapter | ContentRecord> = (given) =>
  given && typeof given === 'object' && 'pages' in given ? chapter(given) : content(given);

const MEMBERS = { ...OWN, seasons, videos: list(either<ContentRecord | string>(text, content)), content: list(part) };

/** `title`, `seriesName` and `name` hold the same text: each screen reads its own. */
export interface SeriesRecord extends Omit<ContentRecord, 'seasons'> {
  seriesName: string;
  name: string;
  seasons: Season[];
}
const writtenSeries = record({ ...MEMBERS, seasons: orElse(seasons, () => []) }, '_id') as Reader<Partial<SeriesRecord>>;
export const series: Reader<SeriesRecord> = (given) => {
  const read = writtenSeries(given) as SeriesRecord | undefined;
  if (!read) return undefined;
  // Not every back end writes all three.
  const { title, seriesName, name } = read;
  const known = title || seriesName || name || '';
  return { ...read, title: title || known, seriesName: seriesName || known, name: name || known };
};
