/*
 * Lists the languages, switchers, cities and genres that a viewer can choose from. Ids and picture
 * addresses both come from the English name, and the id helpers are exported so that channels can
 * point at a choice by its name.
 */
import type { ChoiceRecord, GenreRecord } from '../../src/services/records';
import { idOf } from './idOf';

/**
 * Each run of other characters becomes one hyphen: “Science Fiction” gives science-fiction. Digits
 * and accented letters count as other characters too.
 */
const slug = (name: string) => name.toLowerCase().replace(/[^a-z]+/g, '-');

/**
 * The word in front keeps equal names of different kinds apart.
 */
export const languageId = (name: string) => idOf(`language ${name}`);
export const switcherId = (name: string) => idOf(`switcher ${name}`);
export const cityId = (name: string) => idOf(`city ${name}`);

export const languages: ChoiceRecord[] = ['English', 'Hindi', 'Tamil', 'Malayalam', 'Bengali', 'Marathi'].map((name) => ({
  _id: languageId(name),
  name,
  thumbnail: `/media/choices/${slug(name)}.webp`,
}));

/** Marks on a clear ground: the top bar fills their shape with a colour. */
export const switchers: ChoiceRecord[] = ['Everyone', 'Family', 'After Dark'].map((name) => ({
  _id: switcherId(name),
  name,
  thumbnail: `/media/choices/${slug(name)}.svg`,
  selectedThumbnail: `/media/choices/${slug(name)}-selected.svg`,
}));

export const cities: ChoiceRecord[] = ['Mumbai', 'Delhi', 'Kochi', 'Chennai', 'Kolkata', 'Jaipur'].map((name) => ({ _id: cityId(name), name }));

export const genres: GenreRecord[] = [
  'Drama', 'Comedy', 'Thriller', 'Mystery', 'Romance', 'Science Fiction', 'Adventure', 'Family', 'Documentary', 'Crime', 'Fantasy', 'Sport',
  'Action', 'Animation', 'Horror', 'Music',
].map((name) => ({ _id: idOf(`genre ${name}`), name, thumbnail: `/media/genres/${slug(name)}.webp` }));
