/*
 * Checks three pure decisions behind a card with tables of cases: which kind is chosen, which
 * picture is shown and which words stand below it. No component is rendered; plain objects stand
 * for items, themes and rows.
 */
import { expect, it } from 'vitest';
import { createPlatformUtility } from '../../base/PlatformUtility';
import type { ContentRecord } from '../../services/records';
import { cardPicture } from './cardPicture';
import { chooseCard } from './chooseCard';
import { detailLines } from './detailLines';

const phone = createPlatformUtility('android', () => 400);
const desktop = createPlatformUtility('web', () => 1280);
const video = { type: 'video' };
/**
 * The look 2 is there on purpose: an item that the creator branch turns away must land on
 * CardType2, which tells it apart from the CardType4 of a theme without a look.
 */
const creators = { creatorMode: true, cardType: 2 };

// The first row sets three rules against each other: a creator theme, a trending row and a genre,
// and the genre has to win.
it.each([
  ['a genre, whatever the theme', { ...video, isGenre: true }, 'trending-creators', creators, phone, 'genreCard'],
  ['a creator', {}, 'trending-creators', {}, phone, 'TrendingCreatorCard'],
  ['a creator film on a phone', video, undefined, creators, phone, 'CreatorCard'],
  ['the same, in the second look', video, undefined, { ...creators, creatorType: '1' }, phone, 'CreatorCard2'],
  ['the same on a desktop', video, undefined, creators, desktop, 'CreatorCardType0'],
  ['news among creators', { ...video, isNews: true }, undefined, creators, phone, 'CardType2'],
  ['an advert among creators', { ...video, link: '' }, undefined, creators, desktop, 'CardType2'],
  ['a series among creators', { type: 'series' }, undefined, creators, phone, 'CardType2'],
  ['look 5 on a desktop', video, undefined, { cardType: 5 }, desktop, 'CardType0'],
  ['look 5 on a phone', video, undefined, { cardType: 5 }, phone, 'CardType4'],
  ['no look', video, undefined, {}, phone, 'CardType4'],
] as const)('%s gets the right card', (_name, item, row, theme, platform, expected) => {
  expect(chooseCard(item, row, theme, platform)).toBe(expected);
});

/**
 * Both shapes have their own address and hash, so a mix-up of wide and tall shows. The series row
 * carries the hash too, yet expects none, since only items of type video get one.
 */
const pictures = { horizontalThumbnail: '/wide', verticalThumbnail: '/tall', blurHash: { horizontal: 'H', vertical: 'V' } };
it.each([
  ['a wide film', { ...video, ...pictures }, true, { uri: '/wide', blurhash: 'H', ratio: 16 / 9 }],
  ['a tall film', { ...video, ...pictures }, false, { uri: '/tall', blurhash: 'V', ratio: 620 / 877 }],
  ['a series, which has no hash', { ...pictures }, true, { uri: '/wide', blurhash: undefined, ratio: 16 / 9 }],
  ['an album with a cover', { type: 'album', thumbnail: '/cover', ...pictures }, true, { uri: '/cover', ratio: 1 }],
  ['an album without one', { type: 'album', ...pictures }, false, { uri: '/tall', ratio: 620 / 877 }],
  ['a genre without a picture', { isGenre: true, thumbnail: '', ...pictures }, true, { uri: undefined }],
  ['a film without pictures', video, false, { uri: expect.stringMatching(/placeholder-vertical/) }],
])('%s shows the right picture', (_name, item, horizontal, expected) => {
  // Only the keys that a row names are compared: the genre row says nothing of its ratio, and the
  // album rows nothing of a hash.
  expect(cardPicture(item, horizontal)).toMatchObject(expected);
});

/**
 * Every switch is on, so a line that is missing from a result was left out because of the item, as
 * with the news that has a description.
 */
const all = { showName: true, showDescription: true, showGenre: true, showTime: true };
// A duration is in seconds: 3605 is one hour and 5 seconds, hence 01:00:05.
it.each<[string, Partial<ContentRecord>, string[]]>([
  ['an episode goes by its series', { title: 'pilot', seriesName: 'harbour lights', genres: [] }, ['Harbour lights']],
  ['genres', { title: 'A', genres: ['drama', 'crime'] }, ['A', 'Drama ᐧ crime']],
  ['news without a summary', { title: 'A', isNews: true, description: 'long' }, ['A']],
  ['a length', { title: 'A', videoMetadata: { duration: 3605 } }, ['A', '01:00:05']],
])('the words under a card: %s', (_name, item, expected) => {
  expect(detailLines(item as ContentRecord, all).map(({ text }) => text)).toEqual(expected);
});
