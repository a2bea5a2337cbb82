/*
 * Builds two lists of linked picture cards through one helper, so that a slug settles both the id
 * of a card and the address of its picture.
 */
import type { SeedContent } from '../seed';
import { idOf } from './idOf';

/**
 * `more` is spread last, so it can add to the defaults or replace them: the quiz gains its flag
 * there. Both thumbnails share one picture.
 */
function banner(slug: string, title: string, link: string, more: Partial<SeedContent> = {}): SeedContent {
  return {
    _id: idOf(`banner ${slug}`),
    type: 'video',
    title,
    link,
    horizontalThumbnail: `/media/banners/${slug}.webp`,
    thumbnail: `/media/banners/${slug}.webp`,
    ...more,
  };
}

/** As wide as a row: 6.4 to 1. */
export const banners: SeedContent[] = [
  banner('festival', 'Rooftop Film Festival', 'https://festival.verandah.example/'),
  banner('yearly', 'A year of evenings', 'https://verandah.example/yearly'),
  banner('quiz', 'The Film Quiz', 'https://verandah.example/quiz', { isQuiz: true }),
];

/** Cards of partners, 16 to 9. */
export const sponsors: SeedContent[] = [
  banner('tea', 'Ammini’s Tea, by post', 'https://tea.verandah.example/'),
  banner('books', 'The Corner Bookshop', 'https://books.verandah.example/'),
  banner('trains', 'Night trains, booked slowly', 'https://trains.verandah.example/'),
  banner('lamps', 'Lamps made by hand', 'https://lamps.verandah.example/'),
];
