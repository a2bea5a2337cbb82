/*
 * Holds the choices that turn a playlist, a theme and a platform into something to draw: the
 * component for a row, the kind of hero, the first row's type, the rows of a channel, and a hero's
 * pace and layout. Most are tables in which a single setting or platform changes the outcome.
 * Whoever changes one of those functions can read here which setting outweighs which.
 */
import { expect, it } from 'vitest';
import { createPlatformUtility } from '../base/PlatformUtility';
import { chooseRow } from '../rows/chooseRow';
import { autoplayOf } from '../rows/hero/autoplayOf';
import { chooseHero } from '../rows/hero/chooseHero';
import { verticalHero } from '../rows/hero/heroLayout';
import type { PlaylistRecord } from '../services/records';
import { channelRows } from './channelRows';
import { firstChannelPlaylistType, firstPlaylistType } from './firstRow/firstPlaylistType';

/**
 * The width matters as well as the platform: a browser 400 wide is expected to differ from one of
 * 1280, and in places from a phone of the same width.
 */
const phone = createPlatformUtility('android', () => 400);
const narrow = createPlatformUtility('web', () => 400);
const desktop = createPlatformUtility('web', () => 1280);

// The order of precedence shows where settings meet: `isHero` outweighs `vertical`, and a single
// layout needs nothing from the theme. A banner list with one card for the app depends on
// different settings by platform: `thirdPartyLinks` in the narrow browser, `multiBannerAds` on the
// desktop. Where the needed one is missing, no component is chosen.
it.each([
  ['a hero, even as a grid', {}, { isHero: true, vertical: true }, {}, phone, 'HeroPlaylist'],
  ['a grid of banners', { type: 'multiBannerAds' }, { vertical: true }, {}, phone, 'Grid'],
  ['single banners, whatever the theme', { type: 'multiBannerAds', layout: 'single' }, {}, {}, phone, 'MultiBannerAdsComponent'],
  [
    'sponsors on a phone',
    { type: 'multiBannerAds', numberOfCardsForApp: 1 },
    {},
    { screens: { thirdPartyLinks: true } },
    narrow,
    'AdvtPlaylist',
  ],
  [
    'the same where links to others are off',
    { type: 'multiBannerAds', numberOfCardsForApp: 1 },
    {},
    { multiBannerAds: true },
    phone,
    undefined,
  ],
  [
    'sponsors on a desktop',
    { type: 'multiBannerAds', numberOfCardsForApp: 1, showHorizontal: true },
    {},
    { multiBannerAds: true },
    desktop,
    'HorizontalThumbnailCarousel',
  ],
  ['the same without banners in the theme', { type: 'multiBannerAds', numberOfCardsForApp: 1 }, {}, {}, desktop, undefined],
  ['wide cards', { showHorizontal: true }, {}, {}, phone, 'HorizontalThumbnailCarousel'],
  ['posters', {}, {}, {}, phone, 'VerticalThumbnailCarousel'],
] as const)('%s', (_name, playlist, row, theme, platform, expected) => {
  expect(chooseRow(playlist, row, theme, platform)).toBe(expected);
});

// The first three cases share one theme, so only platform and place decide. On a phone the first
// hero follows `velunorHeader`, while the same playlist further down gets the creators' hero.
it.each([
  ['desktop', {}, true, { velunorHeader: true, creatorMode: true }, desktop, 'ImageCarousel'],
  ['first on a phone', {}, true, { velunorHeader: true, creatorMode: true }, phone, 'VerticalHero2PlaylistComponent'],
  ['further down', {}, false, { velunorHeader: true, creatorMode: true }, phone, 'CreatorHeroPlaylistComponent'],
  ['first in a narrow browser', { showHorizontal: true }, true, { velunorHeader: true }, narrow, 'HorizontalHeroPlaylistComponent'],
  ['any other', {}, true, {}, phone, 'VerticalHeroPlaylistComponent'],
] as const)('the hero for %s', (_name, playlist, isFirst, theme, platform, expected) => {
  expect(chooseHero(playlist, isFirst, theme, platform)).toBe(expected);
});

const videoCards = { playContentOnHome: true };
// Each case expects two types, the first for home and the second for a channel, since the same
// theme can lead to different ones. Video cards outweigh trailers for a hero, but a top 10 list
// gets neither on a phone. On a desktop, `trailerCarousel: false` holds back the trailers at home,
// yet the channel shows them.
it.each([
  ['hero', { videoCards, trailerCarouselForApp: true }, phone, 'VIDEO_CARDS', 'VIDEO_CARDS'],
  ['top 10', { videoCards, trailerCarouselForApp: true }, phone, 'DEFAULT', 'DEFAULT'],
  ['hero', { trailerCarouselForApp: true }, phone, 'TRAILER_CARDS', 'TRAILER_CARDS'],
  ['multiBannerAds', { videoCards, velunorHeader: true }, phone, 'POSTERS', 'DEFAULT'],
  ['hero', { velunorHeader: true }, narrow, 'DEFAULT', 'DEFAULT'],
  ['hero', { trailerCarouselForApp: true, trailerCarousel: false }, desktop, 'DEFAULT', 'TRAILER_CARDS'],
  ['top 10', {}, desktop, 'DEFAULT', 'TRAILER_CAROUSEL'],
  ['top 10', { trailerCarousel: true }, desktop, 'TRAILER_CAROUSEL', 'TRAILER_CAROUSEL'],
] as const)('a first row of type "%s" with %o', (type, theme, platform, onHome, onChannel) => {
  expect([firstPlaylistType(type, theme, platform), firstChannelPlaylistType(type, theme, platform)]).toEqual([onHome, onChannel]);
});

/**
 * Only the number of items matters here, so they are empty objects. Five are enough for
 * `showMore`, three are not.
 */
const list = (_id: string, type?: string, items = 5) => ({ _id, type, content: Array(items).fill({}) }) as unknown as PlaylistRecord;
it('makes rows of the playlists that the theme shows, with a way to the rest where there is one', () => {
  const playlists = [
    list('a'),
    list('b', undefined, 3),
    list('c_cw'),
    list('d', 'genres'),
    list('e', 'trending-creators'),
    list('trending-creators'),
    list('f', 'multiBannerAds'),
  ];
  // Reduces each row to what is compared. Rows of another kind than 'playlist' appear as 'own',
  // without a name or a way to more.
  const shown = (theme: object, platform = phone) =>
    channelRows(playlists, theme, platform).map((row) => [
      row.playlist._id,
      row.kind === 'playlist' ? [row.visibleName, row.showMore] : 'own',
    ]);

  // An empty theme leaves out genres and both lists of creators. The banners stay, but without a
  // visible name.
  expect(shown({})).toEqual([
    ['a', [true, true]],
    ['b', [true, false]],
    ['c_cw', 'own'],
    ['f', [false, false]],
  ]);
  const everything = { genrePlaylist: true, creatorMode: true, creatorPlaylist: true };
  // Skips the three rows checked above and stops before the banners. A list counts as one of
  // creators by its type, as 'e' does, or by its id, and has no way to more in spite of its five
  // items.
  expect(shown(everything).slice(3, 6)).toEqual([
    ['d', [true, true]],
    ['e', [true, false]],
    ['trending-creators', [true, false]],
  ]);
  // The desktop drops both lists of creators, although the theme switches everything on.
  expect(shown(everything, desktop).map(([id]) => id)).toEqual(['a', 'b', 'c_cw', 'd', 'f']);
});

// The delay is given in seconds, as a number or as text: '5' becomes 5000 ms. A missing delay and
// 0 both fall back to 4000. Without `autoMove` the result is 0, whatever the delay says.
it.each([
  [{ autoMove: true, delay: 6 }, 6000],
  [{ autoMove: true, delay: '5' }, 5000],
  [{ autoMove: true }, 4000],
  [{ autoMove: true, delay: 0 }, 4000],
  [{ delay: 6 }, 0],
])('%o moves every %i ms', (playlist, expected) => {
  expect(autoplayOf(playlist)).toBe(expected);
});

// `toMatchObject` compares only the fields that are listed, so the first case leaves the layout
// open. A hero without a kind is laid out as 'default' but keeps the wide share of 0.9, and shows
// no details even though `showName` is set.
it.each([
  ['default', { share: 0.6, details: true, dots: false, space: 20 }],
  ['tinder', { layout: 'tinder', share: 0.9, details: false, dots: true, space: 0 }],
  [undefined, { layout: 'default', share: 0.9, details: false, dots: false, space: 20 }],
])('a poster hero of the kind "%s"', (heroPlaylistType, expected) => {
  expect(verticalHero({ heroPlaylistType, showName: true, content: [{}, {}] as never })).toMatchObject(expected);
});
