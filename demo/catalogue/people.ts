/*
 * Provides the actors and the creators, and the functions by which other modules refer to people
 * without looking them up. A name is the key to everything here: ids and picture paths are derived
 * from it, and crew and makersByGenre are matched against it. A change of spelling therefore has
 * to be made wherever the name occurs.
 */
import type { CastRecord } from '../../src/services/records';
import type { SeedCreator } from '../seed';
import { idOf } from './idOf';

/**
 * The word in front keeps the kinds apart: a person, a creator and a user of the same name get
 * three different ids.
 */
export const personId = (name: string) => idOf(`person ${name}`);

/**
 * Each run of anything but the letters a to z becomes one hyphen, so “Paper & Thread” gives
 * paper-thread. Digits and accented letters are lost too, and two names that differ only in those
 * would share a picture.
 */
const fileName = (name: string) => name.toLowerCase().replace(/[^a-z]+/g, '-');

/**
 * withGaps looks up Tomas Verhoel and Sunita Bhargal by name to take members from them, so
 * renaming either here alone makes seed() throw.
 */
const portraits: [name: string, about: string][] = [
  ['Anaya Rathorne', 'Anaya Rathorne came to film from the theatre and still rehearses every part barefoot. She has played three lighthouse keepers, two judges and one very convincing ghost.'],
  ['Ishaan Verrick', 'Ishaan Verrick grew up above a railway canteen. Directors ask him for stillness; he gives them a man who is counting the exits.'],
  ['Noor Falaki', 'Noor Falaki writes poems on call sheets. Her first film was shot in eleven days and ran for eleven months.'],
  ['Kabir Ennoor', 'Kabir Ennoor drove a taxi for six years before his first audition, and does his own driving to this day.'],
  ['Rukmini Dassar', 'Rukmini Dassar has been on stage for forty years and on screen for ten. She calls the camera “a polite audience”.'],
  ['Dev Marwen', 'Dev Marwen learnt sword fighting, book binding and the harmonium for his parts, and can still do two of them.'],
  ['Mira Solanke', 'Mira Solanke is an actor, a potter and a reluctant morning person. Her comic timing is studied in two film schools.'],
  ['Arvind Tolay', 'Arvind Tolay plays fathers who say little. Off the set he talks about birds.'],
  ['Pia Sunderan', 'Pia Sunderan started as a stunt rider. She was asked for one line in her second film and has been talking ever since.'],
  ['Joaquim Pintal', 'Joaquim Pintal sings in three languages and acts in four. He lives on a boat between films.'],
  ['Hana Okabey', 'Hana Okabey studied astronomy before drama, which helps more often than one would think.'],
  ['Tomas Verhoel', 'Tomas Verhoel is tall, quiet and usually the murderer. He would like it known that he bakes.'],
  ['Amara Diallon', 'Amara Diallon has danced since she could stand. Her documentary work took her to nineteen rivers.'],
  ['Ewan Strathie', 'Ewan Strathie reads every letter that viewers send and answers most of them.'],
  ['Gauri Phadkar', 'Gauri Phadkar was a radio voice for a decade. Listeners still recognise her when she orders tea.'],
  ['Omkar Jadhane', 'Omkar Jadhane runs a neighbourhood theatre with ninety seats and a leaking roof, and would not move for anything.'],
  ['Devika Nambeer', 'Devika Nambeer directs, acts and edits at night. She has never used a fade to white.'],
  ['Farhan Qureem', 'Farhan Qureem boxed for his university. He took up acting when a casting director saw him lose well.'],
  ['Lucia Farrante', 'Lucia Farrante sings her lines before she speaks them. Nobody on the set has ever minded.'],
  ['Neel Chandrath', 'Neel Chandrath is twelve, likes owls, and is not nervous at all.'],
  ['Sunita Bhargal', 'Sunita Bhargal took up acting at sixty-one, after a career in customs. Nothing surprises her.'],
  ['Yusuf Karimbe', 'Yusuf Karimbe composes the music for the films he acts in, when they let him.'],
];

/** Everybody else acts. */
const crew: Record<string, string> = { 'Devika Nambeer': 'Director', 'Yusuf Karimbe': 'Composer', 'Omkar Jadhane': 'Producer' };

/**
 * A name that crew lacks, or spells differently, quietly becomes an actor. The sea has no
 * portrait, and withGaps takes its name as well, which leaves a record with an id, a designation
 * and an about.
 */
export const casts: CastRecord[] = [
  ...portraits.map(([name, about]) => ({
    _id: personId(name),
    name,
    about,
    designation: crew[name] ?? 'Actor',
    image: `/media/people/${fileName(name)}.webp`,
  })),
  { _id: personId('The sea'), name: 'The sea', designation: 'Itself', about: 'Asked for no name in the credits, and for no lunch.' },
];

/**
 * Subscribers are the short names that userId hashes, not ids, and a misspelt one goes unnoticed.
 * The list may be empty, as for Paper & Thread.
 */
const makers: [name: string, userName: string, description: string, subscribers: string[]][] = [
  ['Tin Roof Studio', 'tinroof', 'Short films about weather, and the people under it.', ['asha', 'meera']],
  ['Lila Makes Things', 'lilamakes', 'One object a week, from scratch, with whatever is in the drawer.', ['asha']],
  ['The Night Walker', 'nightwalker', 'Cities after the last train. No talking.', ['ravi', 'meera']],
  ['Kitchen of Ammini', 'ammini', 'Recipes that begin with “wait for the rain”.', ['asha', 'ravi', 'meera']],
  ['Paper & Thread', 'paperthread', 'Weavers, printers, binders: hands at work.', []],
  ['Small Orbit', 'smallorbit', 'The sky, explained in under a minute.', ['ravi']],
];

/** Who made a film, by the first of its genres that somebody here is known for. */
const makersByGenre: Record<string, string> = {
  Documentary: 'Paper & Thread',
  Family: 'Lila Makes Things',
  'Science Fiction': 'Small Orbit',
  Thriller: 'The Night Walker',
  Mystery: 'The Night Walker',
  Comedy: 'Kitchen of Ammini',
};
/**
 * The order of the film's genres decides, not that of the table: Drama, Mystery, Comedy gives The
 * Night Walker, since Drama is not listed and Mystery comes next. No genres, or none that is
 * listed, gives Tin Roof Studio. creatorId is declared further down, which works because it is
 * read only when makerOf is called.
 */
export const makerOf = (genres: string[]) => creatorId(genres.map((genre) => makersByGenre[genre]).find(Boolean) ?? 'Tin Roof Studio');

export const creatorId = (name: string) => idOf(`creator ${name}`);
export const userId = (name: string) => idOf(`user ${name}`);

/**
 * map hands userId the index and the array as well, which it ignores. A second parameter added to
 * userId would receive the index and could change these ids.
 */
export const creators: SeedCreator[] = makers.map(([name, userName, description, subscribers]) => ({
  _id: creatorId(name),
  name,
  userName,
  description,
  img: `/media/people/${fileName(name)}.webp`,
  subscriberIds: subscribers.map(userId),
}));
