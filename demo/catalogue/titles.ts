/*
 * Holds what titles have in common: how their ids and stream addresses are made, what each way of
 * selling means in fields of a record, and how a short description of a film grows into a full
 * one. A film is put together from its own values, then pictures, then terms, and its extra fields
 * come last.
 */
import type { PriceRow, TitleRental } from '../../src/services/records';
import type { SeedContent } from '../seed';
import { idOf } from './idOf';
import { packageId } from './packages';
import { makerOf, personId } from './people';
import { posterOf, previewsOf } from './pictures';

/** How a title is sold: to everybody, with a package, or alone. */
export type Sold = 'free' | 'adverts' | 'premium' | 'cinema' | 'world' | { rupees: number; dollars: number; days: number };

/** Which kind of pictures go on after the title card of a film. */
export type Mood = 'dusk' | 'night' | 'bright';

export interface Film {
  /** Name of the drawing; the id is made from it. */
  art: string;
  title: string;
  about: string;
  genres: string[];
  age: string;
  released: string;
  minutes: number;
  mood: Mood;
  rating: number;
  views: number;
  cast: string[];
  /**
   * Free when left out.
   */
  sold?: Sold;
  /** A clip to keep on the phone. */
  download?: boolean;
  /**
   * Laid over the finished record one level deep: a `videoMetadata` given here replaces the whole
   * object, not just its duration.
   */
  more?: Partial<SeedContent>;
}

/**
 * Films and series share this form, so a drawing's name may stand for one title alone.
 */
export const titleId = (art: string) => idOf(`title ${art}`);

export const streamOf = (name: string) => `/media/streams/${name}/hls/playlist.m3u8`;

interface Terms {
  SVOD?: boolean;
  AVOD?: boolean;
  packageIds?: string[];
  TVOD?: TitleRental;
  tvodPayments?: PriceRow[];
  isVideoFree?: boolean;
}

/**
 * The five words are dealt with first, so what is left must be the object with prices of a rental.
 * Titles with adverts count as free too.
 */
export function termsOf(sold: Sold): Terms {
  if (sold === 'free') return { isVideoFree: true };
  if (sold === 'adverts') return { AVOD: true, isVideoFree: true };
  if (sold === 'premium') return { SVOD: true, packageIds: ['Monthly', 'Yearly', 'Weekend Pass'].map(packageId) };
  if (sold === 'cinema') return { SVOD: true, packageIds: [packageId('Yearly')] };
  if (sold === 'world') return { SVOD: true, packageIds: [packageId('Family World')] };
  // With 149 rupees, 5 dollars and 14 days, the store's product is `verandah.rental_149`, India
  // pays 149 INR, and other countries pay 5 USD.
  const { rupees, dollars, days } = sold;
  return {
    // An iPhone sells through its store alone.
    TVOD: { price: rupees, currency: 'INR', validity: days, productIdIos: `verandah.rental_${rupees}` },
    tvodPayments: [
      { currency: 'INR', value: rupees, country: 'India' },
      { currency: 'USD', price: dollars, country: 'others' },
    ],
  };
}

/**
 * Minutes become seconds, in both places that tell the duration.
 */
export function film(given: Film): SeedContent {
  const { art, title, about, genres, age, released, minutes, mood, rating, views, cast, sold = 'free', download, more } = given;
  return {
    _id: titleId(art),
    type: 'video',
    title,
    description: about,
    genres,
    ageRating: age,
    releaseDate: released,
    createdAt: `${released}T06:00:00.000Z`,
    totalRating: rating,
    views,
    videoviews: views,
    casts: cast.map(personId),
    creatorId: makerOf(genres),
    ...posterOf(art),
    ...previewsOf(mood),
    ...termsOf(sold),
    videoMetadata: { duration: minutes * 60 },
    webhookResponse: {
      accessUrl: streamOf(art),
      ...(download && { sourceUrl: `/media/films/${mood}.mp4` }),
      duration: minutes * 60,
    },
    trailerUrl: `/media/films/${mood}.mp4`,
    isDownloadble: Boolean(download),
    ...more,
  };
}
