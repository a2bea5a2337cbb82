/*
 * Checks the decisions behind a banner as plain functions, with no rendering: which layout a theme
 * gets, which buttons stand in the row and in what order, how wide they are, and how an item's
 * facts are worded.
 */
import { describe, expect, it } from 'vitest';
import type { ContentRecord } from '../../services/records';
import { buttonRow } from '../buttons/buttonRow';
import { chooseBanner, type BannerName } from './chooseBanner';
import { extentOf, ratingOf, yearOf } from './facts';
import { slotWidth } from './slotWidth';

/**
 * A phone is the case where both answers are false.
 */
const platform = (name: 'phone' | 'mobileWeb' | 'desktopWeb') => ({
  isMobileWeb: () => name === 'mobileWeb',
  isDesktopWeb: () => name === 'desktopWeb',
});

// A desktop browser prefers its own page number and falls back to the common one. Number 9 lies
// outside the list, so it ends at Banner4. In the last row the mobile browser outweighs
// creatorType 0.
it.each([
  [{ playerPage: 2, playerPageForWeb: 3 }, 'phone', 'Banner2'],
  [{ playerPage: 2, playerPageForWeb: 3 }, 'mobileWeb', 'Banner2'],
  [{ playerPage: 2, playerPageForWeb: 3 }, 'desktopWeb', 'Banner3'],
  [{ playerPage: 2 }, 'desktopWeb', 'Banner2'],
  [{}, 'phone', 'Banner4'],
  [{ playerPage: 9 }, 'phone', 'Banner4'],
  [{ playerPage: 1, creatorMode: true }, 'phone', 'CreatorBanner0'],
  [{ creatorMode: true, creatorType: 1 }, 'desktopWeb', 'CreatorBanner1'],
  [{ creatorMode: true, creatorType: 0 }, 'mobileWeb', 'CreatorBanner1'],
] as const)('%j on a %s is drawn by %s', (theme, name, expected) => {
  expect(chooseBanner(theme, platform(name))).toBe(expected);
});

describe('the button row', () => {
  const whole = { title: 'Film', trailerUrl: '/t', donation: [{ _id: 'd', amount: 50 }] } as ContentRecord;
  // No viewer is passed, so these rows show what the item and the layout decide by themselves. The
  // empty donation list yields no Donation button.
  it.each<[BannerName, ContentRecord, string[]]>([
    ['Banner0', whole, ['TrailerButton', 'WatchLaterButton', 'ShareButton', 'Donation']],
    ['Banner1', whole, ['TrailerButton', 'WatchLaterButton', 'Donation']],
    ['Banner3', whole, ['WatchLaterButton', 'Donation']],
    ['Banner4', whole, ['WatchLaterButton', 'ShareButton', 'Donation']],
    ['Banner0', { title: '', donation: [] } as unknown as ContentRecord, ['ShareButton']],
    ['Banner4', { title: '' } as ContentRecord, ['WatchLaterButton', 'ShareButton']],
  ])('of %s', (layout, content, expected) => expect(buttonRow({ content, layout })).toEqual(expected));

  // The precision of 1 lets a result differ by less than 0.05. The last two rows hold the step
  // between 816 and 817, where the slot grows from 120 to 220.8.
  it.each([
    [320, 8, 114.3],
    [360, 8, 94.7],
    [360, 5, 72],
    [360, 2, 180],
    [816, 20, 120],
    [817, 20, 220.8],
  ])('gives each button of a window %d wide, which has %d, %d', (width, count, slot) =>
    expect(slotWidth(width, count)).toBeCloseTo(slot, 1),
  );
});

it('says what is known about an item, and nothing else', () => {
  const season = { _id: 's', content: [] };
  expect([yearOf({ releaseDate: '1999-05-02', createdAt: '2024-05-02' }), yearOf({ createdAt: '2024-05-02' }), yearOf({})]).toEqual([
    '1999',
    '2024',
    '',
  ]);
  // One season is singular, three are plural, and an empty list falls through to the duration: 125
  // seconds are 2 minutes and 5 seconds.
  expect([extentOf({ seasons: [season] }), extentOf({ seasons: [season, season, season] })]).toEqual(['1 Season', '3 Seasons']);
  expect(extentOf({ seasons: [], videoMetadata: { duration: 125 } })).toBe('02:05');
  // Ratings are rounded to one decimal, a whole number shows none, and 0 counts as no rating.
  expect([ratingOf({ totalRating: 4.26 }), ratingOf({ totalRating: 4 }), ratingOf({ totalRating: 0 })]).toEqual(['4.3', '4', '']);
});
