/*
 * Lays out the channels and the rows of cards inside them. The lists of ids at the top are drawn
 * from the other catalogue files, and `rows` arranges them by channel. A loop then flattens the
 * rows into `playlists`, one for each name, and `channels` looks its rows up there by name. The
 * order is therefore fixed: the loop has to finish before the channels are built, and a row must
 * be written in full where its name first appears.
 */
import type { SeedChannel, SeedPlaylist } from '../seed';
import { bookRecords } from './books';
import { cityId, languageId, switcherId } from './choices';
import { films } from './films';
import { idOf } from './idOf';
import { albumIds, podcastIds } from './music';
import { liveIds, newsIds } from './news';
import { creators } from './people';
import { reelIds } from './reels';
import { series } from './series';
import { banners, sponsors } from './banners';
import { titleId } from './titles';

/**
 * The id of a row hangs on its name, so renaming a row gives it a new id.
 */
const rowId = (name: string) => idOf(`row ${name}`);
const titles = (...arts: string[]) => arts.map(titleId);
/**
 * A film needs just one of the genres, and one that has both Thriller and Horror still appears
 * once. Films without genres are left out, and series are not searched.
 */
const inGenre = (...genres: string[]) => films.filter((film) => film.genres?.some((genre) => genres.includes(genre))).map(({ _id }) => _id);
/**
 * Dates are compared as text, which gives the right order while they share one form with the year
 * first. The copy is needed because `sort` would reorder `films` itself for everybody who imports
 * it.
 */
const newest = [...films].sort((a, b) => b.createdAt!.localeCompare(a.createdAt!)).map(({ _id }) => _id);
/**
 * Films and series compete in one list. A title with no views counts as 0 and sinks to the end.
 */
const mostViewed = [...films, ...series].sort((a, b) => (b.views ?? 0) - (a.views ?? 0)).map(({ _id }) => _id);
/**
 * A series with no `isShortReel` counts as long, so each series lands in exactly one of these two
 * lists.
 */
const long = series.filter(({ isShortReel }) => !isShortReel).map(({ _id }) => _id);
const short = series.filter(({ isShortReel }) => isShortReel).map(({ _id }) => _id);

/**
 * Settings shared by many rows. A row spreads them and then writes its own changes after them: Top
 * 10 takes these and ends with 2 cards in the app, not 3.
 */
const posters = { showHorizontal: false, numberOfCardsForApp: 3, numberOfCardsForWeb: 7 };
/** Lying pictures have no title in them, so the card says it. */
const wide = { showHorizontal: true, showName: true, numberOfCardsForApp: 2, numberOfCardsForWeb: 5 };

/**
 * The name does double duty, as the words on the row and as the key by which rows are matched
 * across channels. It has to be spelt the same, letter for letter, wherever the row is repeated.
 */
type Row = [name: string, content: string[], settings?: Partial<SeedPlaylist>];

/** Rows in the order of each channel. A row that appears in two channels is written down once. */
const rows: Record<string, Row[]> = {
  Home: [
    ['Tonight on Verandah', titles('heist-on-marine-drive', 'the-ninth-platform', 'saturn-return', 'the-keeper-of-pamban', 'thunder-and-jasmine', 'tiger-hour', 'tuk-tuk-to-the-moon'), { type: 'hero', heroPlaylistType: 'tinder', autoMove: true, delay: 6, showName: true, showDescription: true, showGenre: true }],
    ['Your evening', [], { _id: `${rowId('Your evening')}_cw` }],
    ['New this month', newest.slice(0, 18), posters],
    ['Notices', banners.map(({ _id }) => _id), { type: 'multiBannerAds', layout: 'single', autoMove: true, delay: 7, showHorizontal: true }],
    ['Top 10 tonight', mostViewed.slice(0, 10), { type: 'top 10', ...posters, numberOfCardsForApp: 2 }],
    ['Series for a long weekend', long, { ...wide, showGenre: true }],
    ['Browse by mood', [], { type: 'genres', showHorizontal: true, numberOfCardsForApp: 2, numberOfCardsForWeb: 6 }],
    ['Free, all of it', films.filter(({ isVideoFree }) => isVideoFree).map(({ _id }) => _id), posters],
    ['Love, more or less', inGenre('Romance'), { ...wide, showGenre: true }],
    ['In your pocket cinema', films.filter(({ TVOD }) => TVOD).map(({ _id }) => _id), posters],
    ['A minute at a time', [...short, ...reelIds.slice(0, 8)], posters],
    ['Don’t turn around', inGenre('Thriller', 'Horror'), posters],
    ['For small humans', inGenre('Family'), wide],
    ['Makers to follow', creators.map(({ _id }) => _id), { type: 'trending-creators', numberOfCardsForApp: 4, numberOfCardsForWeb: 8 }],
    ['The real world', inGenre('Documentary'), { ...wide, showTime: true }],
    ['For the ears', [...albumIds, ...podcastIds], { ...posters, numberOfCardsForWeb: 7 }],
    ['Live, and this morning', [...liveIds, ...newsIds], wide],
    ['Friends of the house', sponsors.map(({ _id }) => _id), { type: 'multiBannerAds', showHorizontal: true, numberOfCardsForApp: 1, numberOfCardsForWeb: 4 }],
    ['Pages to turn', bookRecords.map(({ _id }) => _id), posters],
    ['Not before the monsoon', titles('thunder-and-jasmine', 'monsoon-letters', 'baarish-ke-baad'), { status: 0 }],
    ['The whole shelf', [...films, ...series].sort((a, b) => a.title.localeCompare(b.title)).map(({ _id }) => _id), posters],
  ],
  Series: [
    ['Begin tonight', long, { type: 'hero', heroPlaylistType: 'tinder', autoMove: true, delay: 6, showName: true, showDescription: true }],
    ['Mysteries by the season', titles('the-ninth-platform', 'the-orangery', 'harbour-unit'), { ...wide, showGenre: true }],
    ['Half an hour, well spent', titles('small-gods-of-the-metro', 'orbit-school'), { ...wide, showGenre: true }],
    ['A minute at a time', [...short, ...reelIds.slice(0, 8)], posters],
  ],
  Documentary: [
    ['Look closer', titles('the-ocean-at-night', 'deep-field', 'the-beekeeper-of-coorg', 'city-of-steps'), { type: 'hero', showHorizontal: true, autoMove: true, delay: 6, showName: true, showDescription: true }],
    ['The real world', [], {}],
    ['Live, and this morning', [], {}],
    ['Hands at work', titles('the-last-handloom', 'the-beekeeper-of-coorg', 'fifty-metres', 'crane-country', 'small-green-worlds'), posters],
  ],
  हिन्दी: [
    ['आज की शाम', titles('aakhri-panna', 'baarish-ke-baad', 'kite-season', 'the-wedding-tailor'), { type: 'hero', heroPlaylistType: 'default', autoMove: true, delay: 6, showName: true, showDescription: true }],
    ['हिन्दी फ़िल्में', titles('aakhri-panna', 'baarish-ke-baad', 'dilli-disco', 'half-a-mango', 'laugh-track-bombay', 'night-train-to-jaisalmer', 'sunday-aunties', 'the-great-pickle-war'), posters],
    ['बच्चों के लिए', titles('tuk-tuk-to-the-moon', 'owl-school', 'the-elephant-who-forgot', 'moonlight-bakery'), wide],
    ['सीरीज़', titles('thunder-and-jasmine', 'the-ninth-platform', 'small-gods-of-the-metro'), wide],
  ],
  Music: [
    ['Put the kettle on', [...albumIds, ...podcastIds.slice(0, 1)], { type: 'hero', heroPlaylistType: 'tinder', autoMove: true, delay: 6 }],
    ['Albums', albumIds, { ...posters, showName: true }],
    ['Podcasts', podcastIds, { ...posters, showName: true }],
    ['On the radio', [titleId('verandah-radio')], wide],
    ['Films that sing', titles('dilli-disco', 'laugh-track-bombay', 'the-understudy', 'blue-hour'), wide],
  ],
  Kids: [
    ['After school', titles('tuk-tuk-to-the-moon', 'captain-marmalade', 'the-elephant-who-forgot', 'orbit-school', 'robots-dont-cry'), { type: 'hero', heroPlaylistType: 'default', autoMove: true, delay: 5, showName: true }],
    ['For small humans', [], {}],
    ['Stories with animals', titles('captain-marmalade', 'owl-school', 'the-whale-next-door', 'the-elephant-who-forgot', 'crane-country'), posters],
    ['Up past bedtime', titles('moonlight-bakery', 'tuk-tuk-to-the-moon', 'late-shift-at-the-planetarium'), wide],
  ],
  'After Dark': [
    ['Leave a light on', titles('black-water', 'the-understudy', 'room-309', 'the-glass-forest', 'sleepwalkers'), { type: 'hero', heroPlaylistType: 'default', autoMove: true, delay: 6, showName: true, showDescription: true }],
    ['Don’t turn around', [], {}],
    ['Crimes, elegant and otherwise', inGenre('Crime'), { ...wide, showGenre: true }],
  ],
};

/**
 * Filled by the loop below while the module loads, and read by `channels` after that.
 */
export const playlists: SeedPlaylist[] = [];
// Channels are walked in the order in which they are written, Home first. That is why Kids can
// repeat “For small humans” with an empty list: Home has already given its content. Were Kids
// moved above Home, the empty version would be kept.
for (const [name, content, settings] of Object.values(rows).flat()) {
  if (playlists.some((playlist) => playlist.name === name)) continue;
  // `orderIndex` is the length before the push, so it has no gaps when repeats are skipped: Home
  // fills 0 to 20, and “Begin tonight” in Series gets 21. The settings come last and may replace
  // anything here, as “Not before the monsoon” does with status 0 and “Your evening” with its own
  // `_id`.
  playlists.push({ _id: rowId(name), name, status: 1, orderIndex: playlists.length, content, ...settings });
}

/**
 * What sets each channel apart, under the same keys as `rows`. A channel with no entry here would
 * keep the plain defaults. Languages, switchers and cities are turned into ids by name, so the
 * names must match those in choices.ts; a misspelt one would still compile.
 */
const places: Record<string, Partial<SeedChannel>> = {
  Home: { showOnAppTopBar: true, logo: '/media/icons/home.svg' },
  Series: { showOnAppTopBar: true, logo: '/media/icons/series.svg', languages: ['English', 'Tamil', 'Bengali'].map(languageId) },
  Documentary: { showOnAppTopBar: true, logo: '/media/icons/documentary.svg', languages: ['English', 'Malayalam'].map(languageId) },
  हिन्दी: { showOnAppBottomBar: true, logo: '/media/icons/hindi.svg', languages: [languageId('Hindi')] },
  Music: { showOnAppBottomBar: true, logo: '/media/icons/music.svg' },
  Kids: { showOnAppTopBar: true, showOnAppBottomBar: true, logo: '/media/icons/kids.svg', switchers: ['Everyone', 'Family'].map(switcherId) },
  'After Dark': { showOnAppTopBar: true, logo: '/media/icons/dark.svg', switchers: ['Everyone', 'After Dark'].map(switcherId), cities: ['Mumbai', 'Delhi', 'Kolkata'].map(cityId) },
};

export const channelId = (name: string) => idOf(`channel ${name}`);

/**
 * The two flags start as false and a place may turn them on. The id is read from the playlist that
 * was found, not worked out again with `rowId`, because “Your evening” carries an id with an
 * ending of its own. The lookup cannot come back empty, since the loop above stored each name in
 * `rows`.
 */
export const channels: SeedChannel[] = Object.entries(rows).map(([name, list]) => ({
  _id: channelId(name),
  name,
  showOnAppTopBar: false,
  showOnAppBottomBar: false,
  ...places[name],
  playlists: list.map(([row]) => playlists.find((playlist) => playlist.name === row)!._id),
}));
