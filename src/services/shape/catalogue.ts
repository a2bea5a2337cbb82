/*
 * Builds the readers that turn what a back end sends about titles, seasons, playlists and channels
 * into typed records. Small readers are composed into larger ones, up to `content`, `playlist`,
 * `channel` and `contentDetails`. Titles nest within themselves: CONTENT holds seasons, videos and
 * parts, and these lead back to `content`. Members are therefore handed over as functions, so that
 * a reader can name one declared further down. Such a function must not run before the module has
 * loaded, since reading a `const` ahead of its declaration throws. The names after the members are
 * those a record can't do without.
 */
import type {
  Attachment,
  BlurHashes,
  BookChapter,
  BookPage,
  CastRecord,
  ChannelRecord,
  ChoiceRecord,
  ContentDetailsReply,
  ContentRecord,
  CreatorProfile,
  DonationPreset,
  GenreRecord,
  MediaAddresses,
  PersonSummary,
  PlaylistRecord,
  PollRecord,
  PriceRow,
  ReelActions,
  Season,
  SeriesRecord,
  TitleRental,
} from '../records';
import { anything, either, flag, list, number, record, text, type Members, type Reader } from './readers';

const person = record<PersonSummary>(() => ({ _id: text, name: text, img: text }));
const media = record<MediaAddresses>(() => ({ playerUrl: text, sourceUrl: text, accessUrl: text, duration: number }));
const blurHashes = record<BlurHashes>(() => ({ horizontal: text, vertical: text, thumbnail: text }));
const attachment = record<Attachment>(() => ({ _id: text, url: text, title: text }), '_id', 'url');
/**
 * The amount is what counts: a preset without an _id is still one.
 */
const preset = record<DonationPreset>(() => ({ _id: text, amount: number }), 'amount');
/**
 * The shorthand reads the member `text` with the reader of the same name.
 */
const bookPage = record<BookPage>(() => ({ text, image: text }));

/**
 * `value` and `price` are read side by side, and neither fills in for the other. No member is
 * needed, so whoever uses a row has to expect one without a price or a currency.
 */
const priceRow = record<PriceRow>(() => ({
  currency: text,
  value: number,
  price: number,
  country: text,
  gateway: text,
  planName: text,
  regionId: text,
  regionName: text,
  regionType: text,
  countries: list(text),
  usdValue: number,
}));
export const priceRows = list(priceRow);

/**
 * With one reader there is nothing for `either` to choose; it widens the type of `validity` to
 * string | number.
 */
const rental = record<TitleRental>(() => ({ price: number, currency: text, validity: either<string | number>(text), productIdAndroid: text, productIdIos: text }));

export const poll = record<PollRecord>(() => ({ _id: text, question: text, options: list(text), type: anything }), '_id', 'question', 'options');

/**
 * One set of switches for two places: `reelConfig` of a title here, and `reelsConfig` of the theme
 * in the configuration. A switch added here is read in both.
 */
const reelActionMembers = (): Members<ReelActions> => ({ views: flag, likes: flag, comments: flag, share: flag, donation: flag, save: flag });
export const reelActions = record(reelActionMembers);

export const cast = record<CastRecord>(() => ({ _id: text, name: text, image: text, thumbnail: text, about: text, designation: text }), '_id', 'name');
export const creator = record<CreatorProfile>(
  () => ({
    _id: text,
    name: text,
    userName: text,
    img: text,
    description: text,
    creator: record<NonNullable<CreatorProfile['creator']>>(() => ({
      subscribers: record<{ count?: number; subscriberIds?: string[] }>(() => ({ count: number, subscriberIds: list(text) })),
      videos: record<{ totalCount?: number }>(() => ({ totalCount: number })),
    })),
  }),
  '_id',
);
export const choice = record<ChoiceRecord>(() => ({ _id: text, name: text, thumbnail: text, selectedThumbnail: text }), '_id', 'name');
export const genre = record<GenreRecord>(() => ({ _id: text, name: text, thumbnail: text, image: text, isGenre: flag }), '_id', 'name');

/** A list that is none is an empty one: the record's place, its name and its settings still count. */
const withItems =
  <Value extends { content: unknown[] }>(read: Reader<Value>): Reader<Value> =>
  (given) => {
    // Undefined is passed on, so an entry that is no record isn't turned into an empty one. Where
    // only the content is missing, a copy gets the empty list and the value read is left alone.
    const value = read(given);
    return value && (value.content ? value : { ...value, content: [] });
  };

/**
 * Closes the circle: a season holds `contents`, these are read by `content`, and its CONTENT lists
 * seasons again. `contents` is declared below and may be named here only because it stands inside
 * the function.
 */
const season = withItems(record<Season>(() => ({ _id: text, title: text, name: text, content: contents, totalEpisodes: number }), '_id'));

/**
 * `part` picks this reader by the mere presence of `pages`. { _id: 'a', title: 'One', pages: null
 * } is thus read as a chapter, and { _id: 'a', title: 'One' } as a title.
 */
const chapter = record<BookChapter>(() => ({ _id: text, title: text, description: text, pages: list(bookPage) }), '_id', 'title');
/** What stands in a book or an album. */
const part: Reader<BookChapter | ContentRecord> = (given) =>
  given && typeof given === 'object' && 'pages' in given ? chapter(given) : content(given);

/**
 * CONTENT uses `content` directly, so it has to be declared after it; `content` in turn reaches
 * CONTENT through this function. Passing CONTENT itself would throw on load.
 */
const contentMembers = (): Members<ContentRecord> => CONTENT;

/** One title of the catalogue. Without an id it can neither be told from others nor opened. */
export const content = record<ContentRecord>(contentMembers, '_id');
export const contents = list(content);
/** The same where a service wraps it. */
export const videoList = record<{ videos: ContentRecord[] }>(() => ({ videos: contents }), 'videos');

/**
 * Built while the module loads, so the readers it names directly must stand above it. `series`
 * spreads it, so a member added here is read for a series too. In `videos` the order matters:
 * `text` is tried first and takes an entry that is a plain text, and what it refuses goes to
 * `content`.
 */
const CONTENT: Members<ContentRecord> = {
  _id: text,
  title: text,
  type: text,
  appId: text,
  videoAppId: text,
  orgId: text,
  userId: text,

  isNews: flag,
  isAudio: flag,
  live: flag,
  isLive: flag,
  isReel: flag,
  isShortReel: flag,
  isGenre: flag,
  isPortrait: flag,
  isQuiz: flag,
  link: text,

  name: text,
  description: text,
  newsSummary: text,
  seriesName: text,
  horizontalThumbnail: text,
  verticalThumbnail: text,
  thumbnail: text,
  blurHash: blurHashes,
  horizontalPreviewThumbnails: list(text),
  verticalPreviewThumbnails: list(text),
  ageRating: text,
  releaseDate: text,
  createdAt: text,
  goLiveTime: text,
  genres: list(text),
  genre: text,
  casts: list(cast),
  videoviews: number,
  views: number,
  reelViews: number,
  likes: number,
  comments: number,
  totalRating: number,
  customShareMessage: text,
  showTitle: flag,
  attachments: list(attachment),
  feedbackFormLink: text,
  creatorDetails: person,
  userInfo: person,
  isSubscribed: flag,

  webhookResponse: media,
  trailer: media,
  trailerUrl: text,
  videoUrl: text,
  videoMetadata: record<{ duration?: number }>(() => ({ duration: number })),
  totalDuration: number,
  url: text,
  encodeId: text,
  qualities: list(anything),
  isDownloadble: flag,
  downloadUrl: text,
  isDolby: flag,

  playable: flag,
  restricted: flag,
  countries: list(text),
  isGeoBlocked: flag,
  TVOD: rental,
  tvodPayments: priceRows,
  geoTvodPayments: priceRows,
  SVOD: flag,
  AVOD: flag,
  packageIds: list(text),
  isVideoFree: flag,
  isMediaFree: flag,
  isFolderPaid: flag,
  isTagPaid: flag,
  isAdultContent: flag,

  seasons: list(season),
  episodeId: text,
  seasonId: text,
  seriesId: text,
  videos: list(either<ContentRecord | string>(text, content)),
  content: list(part),
  shortReelEpisodeNo: number,

  locationCurrency: text,
  currency: text,
  donation: list(preset),
  reelConfig: reelActions,
  polls: list(poll),
  status: number,

  isAddedToWatchLater: flag,
  currentTime: number,
  duration: number,
  episodeNumber: number,
  videosCurrentTime: anything,
};

/**
 * What follows the spread wins over an entry of the same name in CONTENT.
 */
export const series = record<SeriesRecord>(() => ({ ...CONTENT, seriesName: text, name: text, seasons: list(season) }), '_id');

/**
 * No member is needed, so a row without an id or a name still counts. `withItems` fills `content`
 * alone: { name: 'New' } comes out with content [], while `videos` and `albums` stay missing and
 * have to be checked before use.
 */
export const playlist = withItems(
  record<PlaylistRecord>(() => ({
    _id: text,
    name: text,
    title: text,
    type: text,
    heroPlaylistType: text,
    layout: text,
    delay: either<string | number>(text),
    autoMove: flag,
    showHorizontal: flag,
    showName: flag,
    showDescription: flag,
    showGenre: flag,
    showTime: flag,
    numberOfCardsForApp: number,
    numberOfCardsForWeb: number,
    orderIndex: number,
    status: number,
    content: contents,
    videos: contents,
    albums: contents,
  })),
);

export const channel = record<ChannelRecord>(() => ({
  _id: text,
  name: text,
  logo: text,
  showOnAppTopBar: flag,
  showOnAppBottomBar: flag,
  playlists: list(playlist),
}));

/**
 * The playlist in `recommendations` is read as any other, so once it is there its content is a
 * list, if an empty one.
 */
export const contentDetails = record<ContentDetailsReply>(() => ({
  content,
  recommendations: record<ContentDetailsReply['recommendations']>(() => ({ playlist })),
  series,
}));
