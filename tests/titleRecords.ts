/*
 * Holds the made-up records that the title tests share and puts them into a demo back end. Records
 * refer to one another by id, so people and episodes are built before the films, seasons and
 * playlist that name them, and tests can address a record without asking the back end for it.
 */
import type { Page } from '@playwright/test';
import { expect, type Demo } from './app';

/**
 * Fills up to 24 characters with `e`: `id(20)` is 22 of them and then 20.
 */
const id = (number: number) => String(number).padStart(24, 'e');

const people = ['Anna Winter', 'Ben Ode', 'A Name That Goes On And On', 'Dora Fell', 'Emil Sand'].map((name, index) => ({
  _id: id(index + 1),
  name,
  about: `${name} was born by the sea.`,
  designation: 'Actor',
  ...(index !== 1 && { image: '/media/none.webp' }),
}));

const film = (number: number, title: string, rest: object = {}) => ({
  _id: id(number),
  title,
  type: 'video',
  isVideoFree: true,
  isDownloadble: true,
  horizontalThumbnail: '/media/none.webp',
  videoMetadata: { duration: 600 },
  webhookResponse: { sourceUrl: '/media/films/night.mp4', accessUrl: '/media/films/night.mp4', duration: 600 },
  ...rest,
});

export const harbour = film(20, 'The Harbour', { casts: people.map(({ _id }) => _id) });
export const films = [harbour, film(21, 'Salt', { casts: [people[0]!._id] }), film(22, 'Lanterns', { casts: [people[1]!._id] })] as const;
/**
 * Gives 33 and 34 to season 1 and 35 and 36 to season 2, in one flat list that `seasons` cuts at 0
 * and 2.
 */
const episodes = [1, 2].flatMap((season) => [1, 2].map((number) => film(30 + season * 2 + number, `Episode ${season}.${number}`)));
const seasons = [0, 2].map((first, index) => ({
  _id: id(40 + index),
  title: `Season ${index + 1}`,
  content: episodes.slice(first, first + 2).map(({ _id }) => _id),
}));
export const series = { _id: id(50), title: 'Two Rivers', seasons };
/**
 * This is Episode 1.2, so what follows it lies in the next season.
 */
export const lastOfSeason = `e-${episodes[1]!._id}-${seasons[0]!._id}-${series._id}-x`;
const list = { _id: id(60), name: 'Tonight', status: 1, showHorizontal: true, content: films.map(({ _id }) => _id) };

export const asha = 'asha.title@example.com';
export const ravi = 'ravi.title@example.com';
const users = [asha, ravi].map((username, index) => ({
  _id: id(70 + index),
  username,
  name: ['Asha', 'Ravi'][index],
  password: 'secret1',
  verified: true,
  status: 1,
}));

/**
 * The playlist is part of the key, and its order decides what follows a film.
 */
export const keyOf = ({ _id }: { _id: string }) => `v-${_id}-${list._id}`;
export const pageOf = (item: { _id: string }) => `/content/title/${keyOf(item)}`;

export async function fill(demo: Demo) {
  for (const person of people) await demo.put('casts', person._id, person);
  for (const item of [...films, ...episodes]) await demo.put('content', item._id, item);
  await demo.put('series', series._id, series);
  await demo.put('playlists', list._id, list);
  for (const user of users) await demo.put('users', user._id, user);
  await demo.configure({
    theme: {
      playerPage: 1,
      playerPageForWeb: 1,
      commentSection: true,
      rating: true,
      likes: true,
      interaction: null,
      alias: { loginFirstToaster: null, crewCast: null },
    },
  });
}

/**
 * Returns the pending check, so a caller has to await it.
 */
export const says = (page: Page, text: string | RegExp) => expect(page.getByRole('alert').filter({ hasText: text })).toBeVisible();
