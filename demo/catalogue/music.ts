/*
 * Turns each album into one collection record and one record per track, then adds a radio stream.
 * A collection refers to its tracks by id instead of containing them, and both sides get those ids
 * from trackId, counting from 1. Podcasts take the same path and are told apart by isPodcast.
 */
import type { SeedContent } from '../seed';
import { albums } from './albums';
import { idOf } from './idOf';
import { personId } from './people';
import { coverOf } from './pictures';
import { termsOf, titleId } from './titles';

/**
 * A track is known by its position, so inserting one in the middle shifts the ids and files of
 * those after it.
 */
const trackId = (art: string, track: number) => idOf(`track ${art} ${track}`);

/**
 * A podcast's artist has to be spelt as in people.ts, since personId hashes any name without
 * checking it. The index is the last digit of the minute in createdAt, 06:02 for the third track,
 * which leaves room for ten tracks.
 */
const songs: SeedContent[] = albums.flatMap(({ art, artist, genre, released, isPodcast, tracks }) =>
  tracks.map(([title, about, seconds], index): SeedContent => {
    const file = `/media/songs/${art}-${index + 1}.m4a`;
    return {
      _id: trackId(art, index + 1),
      type: 'video',
      isAudio: true,
      title,
      name: artist,
      description: isPodcast ? about : `${artist} · ${about}`,
      genre,
      genres: [genre],
      ...(isPodcast && { casts: [personId(artist)] }),
      releaseDate: released,
      createdAt: `${released}T06:0${index}:00.000Z`,
      ...coverOf(art),
      videoUrl: file,
      videoMetadata: { duration: seconds },
      webhookResponse: { sourceUrl: file, duration: seconds },
    };
  }),
);

const collections: SeedContent[] = albums.map(({ art, title, artist, about, genre, released, tracks, premium }) => ({
  _id: titleId(art),
  type: 'album',
  isAudio: true,
  title,
  name: artist,
  description: about,
  genre,
  genres: [genre],
  ageRating: 'U',
  releaseDate: released,
  createdAt: `${released}T06:00:00.000Z`,
  totalRating: 4.5,
  ...coverOf(art),
  ...termsOf(premium ? 'premium' : 'free'),
  content: tracks.map((_track, index) => trackId(art, index + 1)),
}));

/** The stream that the radio sends: the music of a film. */
const onAir = 'saturn-return';

/**
 * A stream has an accessUrl where a song has a sourceUrl. The encodeId and the path both come from
 * onAir and so change together.
 */
const radio: SeedContent = {
  _id: titleId('verandah-radio'),
  type: 'video',
  isAudio: true,
  isLive: true,
  title: 'Verandah Radio',
  name: 'Live, all evening',
  description: 'Live from the studio on the roof: records, weather, and whoever comes up the stairs.',
  genre: 'Radio',
  genres: ['Radio'],
  releaseDate: '2026-12-31',
  createdAt: '2026-12-31T18:00:00.000Z',
  ...coverOf('verandah-radio'),
  isVideoFree: true,
  encodeId: onAir,
  webhookResponse: { accessUrl: `/media/streams/${onAir}/hls/playlist.m3u8` },
};

export const music: SeedContent[] = [...collections, ...songs, radio];

export const albumIds = albums.filter(({ isPodcast }) => !isPodcast).map(({ art }) => titleId(art));
export const podcastIds = albums.filter(({ isPodcast }) => isPodcast).map(({ art }) => titleId(art));
