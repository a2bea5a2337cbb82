/*
 * Pins down the numbers that rows are laid out by: columns, card widths, edges, heights and the
 * range of slides a carousel builds. Most cases check relations between results instead of exact
 * pixels, so the measures can be tuned as long as these relations hold.
 */
import { describe, expect, it } from 'vitest';
import { builtSlides } from '../component/UI/carousel/builtSlides';
import { measures } from '../core/form';
import type { PlaylistRecord } from '../services/records';
import { gridColumns } from './gridColumns';
import { rowEdges } from './rowEdges';
import { cardWidth } from './rowGeometry';
import { rowHeight } from './rowHeight';

it('a whole list has as many cards beside each other as can be made out', () => {
  // Phone first, then desktop, and in each the wide cards before the tall ones.
  const columns = [false, true].flatMap((isDesktop) => [gridColumns(true, isDesktop), gridColumns(false, isDesktop)]);
  expect(columns).toEqual([2, 3, 5, 6]);
});

describe('a row', () => {
  it.each([
    ['a phone', { sliderWidth: 390, isWeb: false }, [1, 2, 3, 4]],
    ['a desktop', { sliderWidth: 1210, isWeb: true }, [2, 4, 5, 6, 8]],
  ])('shows all of its cards and a part of the next one: %s', (_where, row, counts) => {
    for (const numberOfCards of counts) {
      // Dividing the row by one card's width gives the cards in view. For 390 and two cards, a
      // card must be wider than 130 and narrower than 195.
      const shown = row.sliderWidth / cardWidth({ ...row, numberOfCards }, {});
      expect(shown).toBeGreaterThan(numberOfCards);
      expect(shown).toBeLessThan(numberOfCards + 1);
    }
    // A count of zero must still give a card narrower than the row, not an endless width.
    expect(cardWidth({ ...row, numberOfCards: 0 }, {})).toBeLessThan(row.sliderWidth);
  });

  it.each([
    ['a phone', {}, false, 0],
    ['a desktop with its rail', { sidebar: true, leftSideGap: true }, true, 0],
    ['a desktop that is kept free on the left', { leftSideGap: true }, true, 40],
  ])('has its first picture under its title: %s', (_where, theme, isDesktop, gap) => {
    const { indent, inset } = rowEdges(theme, isDesktop);
    // Only the sum is fixed, not how it is split between indent and inset. The left gap adds 40 by
    // itself, but nothing where the sidebar is there too.
    expect(indent + inset).toBe(measures(isDesktop).edge + gap);
  });

  it('keeps more room for posters than for wide pictures, for each line under them, and none without cards', () => {
    const height = (playlist: Partial<PlaylistRecord>) =>
      rowHeight({ _id: 'a', name: '', content: [{ _id: 'f', title: '' }], numberOfCardsForWeb: 5, ...playlist }, 1210, {} as never);
    // Listed from the lowest expected row to the highest, which the next check relies on.
    const heights = [{ content: [] }, { showHorizontal: true }, { showHorizontal: true, showName: true }, {}, { showName: true }].map(
      height,
    );
    expect(heights).toEqual(heights.toSorted((a, b) => a - b));
    // Sorting alone would let equal heights pass; the set makes sure that each step really adds
    // room.
    expect(new Set(heights).size).toBe(heights.length);
    expect(heights[0]).toBeLessThan(20);
  });

  it.each([
    ['that nobody touches', { around: 0, awake: false }, 0, 9],
    ['in the hand, with as many on both sides', { around: 8, awake: true }, 0, 24],
    ['at its end', { around: 18, awake: true }, 10, 25],
  ])('has built what shows of a carousel %s', (_which, place, from, to) => {
    // The end is exclusive. Untouched, the eight in view and one more are built, 0 to 9. Awake at
    // 8, eight are added on each side, 0 to 24. At 18 the range would run to 34 and is cut to the
    // count, 25.
    expect(builtSlides({ ...place, inView: 8, count: 25 })).toEqual({ from, to });
  });
});
