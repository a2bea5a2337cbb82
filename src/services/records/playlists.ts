import { contents, content, items, name, series } from './content';
import { flag, list, loose, moment, number, orElse, record, text, type Read, type Reader } from './readers';

const row = record({
  /** An id that ends in "_cw" marks the place of the viewer's own rows in a channel. */
  _id: name,
  name,
  /** What a screen reader calls the row, in place of the name. */
  title: text,
  /** "hero", "multiBannerAds", "genres", "trending-creators" or "top 10". Any other, or none, is an ordinary row of cards. */
  type: text,
  /** "default" or "tinder". */
  heroPlaylistType: text,
  /** "single": one banner fills the row. */
  layout: text,
  /** Seconds between automatic steps. */
  delay: loose,
  autoMove: flag,
  showHorizontal: flag,
  showName: flag,
  showDescription: flag,
  showGenre: flag,
  showTime: flag,
  numberOfCardsForApp: number,
  numberOfCardsForWeb: number,
  orderIndex: number,
  /** 0 hides the row. */
  status: number,
  content: items,
  videos: contents,
  /** Other albums, shown beside an album. */
  albums: contents,
});
export type PlaylistRecord = Read<typeof row>;

/** What stands in these rows is no title, and may have no id: a creator goes by their own, a banner by its place. */
const TILE_ROWS = new Set<unknown>(['trending-creators', 'multiBannerAds']);
const tile = record({ _id: text, creatorDetails: record({ _id: text }) });

function withTileIds(given: unknown): unknown {
  const { _id, type, content } = Object(given);
  if (!TILE_ROWS.has(type) && !TILE_ROWS.has(_id)) return given;
  const tiles = list(tile)(content) ?? [];
  return { ...Object(given), content: tiles.map((one, place) => ({ ...one, _id: one._id ?? one.creatorDetails?._id ?? `${place}` })) };
}

/**
 * One row of a channel, a list of recommendations or one of the viewer's own lists. Some back ends write the titles of a
 * list under `videos`, which then go before `content`.
 */
export const playlist: Reader<PlaylistRecord> = (given) => {
  const read = row(withTileIds(given));
  return read?.videos ? { ...read, content: read.videos } : read;
};

/** Without an id it can't be opened. */
export const channel = record(
  {
    _id: text,
    name,
    logo: text,
    showOnAppTopBar: flag,
    showOnAppBottomBar: flag,
    /** A channel without playlists is never shown. */
    playlists: orElse(list(playlist), () => []),
  },
  '_id',
);
export type ChannelRecord = Read<typeof channel>;

export const contentDetails = record({
  /** Missing when only a page of the list was asked for. */
  content,
  recommendations: record({ playlist }),
  /** Present for an episode. */
  series,
});
export type ContentDetailsReply = Read<typeof contentDetails>;

/** A language, switcher or city that a viewer can pick. */
export const choice = record({ _id: text, name: text, thumbnail: text, selectedThumbnail: text }, '_id', 'name');
export type ChoiceRecord = Read<typeof choice>;

export const genre = record(
  {
    _id: text,
    name: text,
    thumbnail: text,
    /** Stands in for it. */
    image: text,
    /** Set by the app on the cards of the genre row. */
    isGenre: flag,
  },
  '_id',
  'name',
);
export type GenreRecord = Read<typeof genre>;

export const creator = record(
  {
    _id: text,
    name: text,
    userName: text,
    img: text,
    description: text,
    creator: record({
      subscribers: record({ count: number, subscriberIds: list(text) }),
      videos: record({ totalCount: number }),
    }),
  },
  '_id',
);
export type CreatorProfile = Read<typeof creator>;

const programme = record({ _id: text, title: text, description: text, startAt: moment, endAt: moment }, 'startAt', 'endAt');
export type EpgProgramme = Read<typeof programme>;

export const guideChannel = record(
  {
    _id: text,
    title: name,
    description: text,
    logo: text,
    /** IANA name. */
    timezone: text,
    playerUrl: text,
    videos: orElse(list(programme), () => []),
  },
  '_id',
);
export type EpgChannelRecord = Read<typeof guideChannel>;

const hostedPage = record(
  {
    title: name,
    url: text,
    thumbnail: text,
    /** 1 = shown. */
    status: number,
  },
  'url',
);
export type MultiIframe = Read<typeof hostedPage>;

export const hostedPages = record({ title: name, iframes: orElse(list(hostedPage), () => []) });
export type MultiIframeSet = Read<typeof hostedPages>;

/** An advert that leads out of the app. */
export const advertLink = record(
  {
    _id: text,
    title: name,
    /** The picture. */
    file: text,
    link: text,
  },
  '_id',
);
export type AdvertLink = Read<typeof advertLink>;

export const quizQuestion = record({ question: text, options: list(text), answer: text }, 'question', 'options', 'answer');
export type QuizQuestion = Read<typeof quizQuestion>;
