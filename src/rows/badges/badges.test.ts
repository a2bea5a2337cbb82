/*
 * Checks the plain functions behind what a card shows: the shadow's colour, the age of an item,
 * which badges it gets and where, and how much of it was watched. Most cases are tables of input
 * and expected result, chosen around the limits where an answer changes.
 */
import { expect, it } from 'vitest';
import { BgColorTool } from '../../base/colours';
import { clock } from '../../services/base/clock';
import type { ContentRecord } from '../../services/records';
import { ageText } from './ageText';
import { cardBadges } from './cardBadges';
import { watchedPercent } from './watchedPercent';

// The two greys stand on either side of the switch: 127/255 is 0.498 and 126/255 is 0.494. The
// last case carries an opacity, which must not change the answer.
it.each([
  ['#ffffff', '#000000'],
  ['#7f7f7f', '#000000'],
  ['#7e7e7e', '#ffffff'],
  ['#06B2FF', '#000000'],
  ['#9c0a00', '#ffffff'],
  ['#ffffffcc', '#000000'],
])('on %s a shadow shows in %s', (ground, shadow) => {
  expect(BgColorTool(ground)).toBe(shadow);
});

const DAY = 24 * 60 * 60;
// Ages are rounded down within the largest unit that fits: 40 days are 1.3 months, 30 hours are
// 1.25 days. The negative age fits no unit, falls back to seconds and is held at 0.
it.each([
  [400 * DAY, '1y'],
  [40 * DAY, '1mo'],
  [8 * DAY, '1w'],
  [30 * 3600, '1d'],
  [90 * 60, '1h'],
  [59, '59s'],
  [-DAY, '0s'],
])('%i seconds ago is "%s"', (seconds, text) => {
  // The device's clock may be wrong.
  clock.set('2030-06-01T12:00:00Z');
  // Counted back from the same clock that `ageText` reads, so the device's own time has no part in
  // the result.
  expect(ageText(new Date(clock.now() - seconds * 1000).toISOString())).toBe(text);
});

/**
 * Only `svod` has a picture here; `tvod` has words alone, which the test on rentals below relies
 * on.
 */
const theme = {
  badges: { svod: '/svod.svg' },
  iconText: { tvod: 'Rent', svod: 'Member', series: 'Series', newsArticles: 'Article', Podcast: 'Audio' },
};

// An empty list means different things: no country prices make no rental, as the length is tested,
// while empty `seasons` still make a series, as the list itself is. Names are expected in the
// order of the rules, not of the item's fields.
it.each<[string, Partial<ContentRecord>, string[]]>([
  ['a priced rental', { TVOD: { price: 99 } }, ['tvod']],
  ['a rental without a price anywhere', { TVOD: {} as never, geoTvodPayments: [] }, []],
  ['a rental priced by country', { TVOD: {} as never, geoTvodPayments: [{} as never] }, ['tvod']],
  ['a series without seasons yet', { seasons: [] }, ['series']],
  ['a podcast for members', { isAudio: true, SVOD: true }, ['svod', 'audio']],
  ['a film of a paid folder', { isFolderPaid: true }, ['svod']],
])('%s is marked', (_name, item, expected) => {
  expect(cardBadges(item as ContentRecord, theme).map(({ name }) => name)).toEqual(expected);
});

it('what a card costs stands on its right, everything else on its left', () => {
  const item = { isNews: true, TVOD: { price: 99 }, SVOD: true, seasons: [], isAudio: true } as Partial<ContentRecord> as ContentRecord;
  // Reads the corner from the first two keys of `place`, so the rules must name their two sides
  // before `margin`.
  const corners = cardBadges(item, theme).map(({ place }) => Object.keys(place).slice(0, 2).join(' '));
  expect(corners).toEqual(['top left', 'top right', 'bottom right', 'top left', 'top left']);
});

it('never marks a rental with the picture for news', () => {
  // The news rule stands before the rental rule, so the badges can be taken by position. An
  // undefined `uri` leaves news to the kit's own picture; null asks for the words.
  const [news, rental] = cardBadges({ isNews: true, TVOD: { price: 1 } } as ContentRecord, theme);
  expect(news?.uri).toBeUndefined();
  expect(rental).toMatchObject({ uri: null, text: 'Rent' });
});

// The duration comes from the first source that has one. 90 of 60 seconds would be 150 per cent
// and is cut to 100; without any duration the answer is 0 and not a division by nothing.
it.each([
  [{ currentTime: 30, videoMetadata: { duration: 120 } }, 25],
  [{ currentTime: 30, webhookResponse: { duration: 60 } }, 50],
  [{ currentTime: 90, totalDuration: 60 }, 100],
  [{ currentTime: 30 }, 0],
])('%j is seen to %i per cent', (item, percent) => {
  expect(watchedPercent(item)).toBe(percent);
});
