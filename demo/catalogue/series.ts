/*
 * Turns two short tables of shows into the series and episode records of the demo. The name of the
 * drawing ties everything together: it picks the seasons, the pictures and the streams, and the
 * ids of series, seasons and episodes are made from it. Episodes and the content lists of their
 * seasons are built apart from each other, and meet because both ask the same function for the id.
 * Terms of sale are put on the series, not on the episodes.
 */
import type { SeedContent, SeedSeries } from '../seed';
import { seasons, shortSeasons } from './episodes';
import { idOf } from './idOf';
import { laterFloors } from './laterFloors';
import { creatorId, makerOf, personId } from './people';
import { posterOf, stillOf } from './pictures';
import { streamOf, termsOf, titleId, type Mood, type Sold } from './titles';

/**
 * One row of the table, from which both a series and all its episodes are made.
 */
interface Show {
  /**
   * Has to be a key of the seasons as well; a show without seasons there would throw while the
   * module loads.
   */
  art: string;
  title: string;
  about: string;
  genres: string[];
  age: string;
  /**
   * A plain date without a time, since the time of day is added behind it for the series.
   */
  released: string;
  /**
   * Picks the film behind the trailer and behind the file to take along.
   */
  mood: Mood;
  rating: number;
  views: number;
  /**
   * The series lists everybody, an episode the first three, so the leads belong in front.
   */
  cast: string[];
  /**
   * Left out, the series is free.
   */
  sold?: Sold;
  /** Its episodes may be taken along. */
  download?: boolean;
}

const shows: Show[] = [
  { art: 'the-ninth-platform', title: 'The Ninth Platform', about: 'Bellary Junction has eight platforms. Every night at 11.52, somebody arrives on the ninth. Inspector Sen would like to see their tickets.', genres: ['Mystery', 'Drama'], age: 'U/A 13+', released: '2025-10-10', mood: 'night', rating: 4.9, views: 1240800, cast: ['Ishaan Verrick', 'Rukmini Dassar', 'Noor Falaki', 'Tomas Verhoel', 'Sunita Bhargal'], download: true },
  { art: 'thunder-and-jasmine', title: 'Thunder & Jasmine', about: 'Two families who have not spoken for thirty years inherit the same restaurant. The stove has only one flame.', genres: ['Drama', 'Comedy'], age: 'U/A 7+', released: '2025-08-29', mood: 'dusk', rating: 4.7, views: 986400, cast: ['Mira Solanke', 'Kabir Ennoor', 'Gauri Phadkar', 'Devika Nambeer'], sold: 'adverts' },
  { art: 'harbour-unit', title: 'Harbour Unit', about: 'Nine thousand containers a day. Captain Rane and her crew of four open the ones that nobody wants opened.', genres: ['Crime', 'Thriller'], age: 'U/A 16+', released: '2026-09-11', mood: 'night', rating: 4.5, views: 302300, cast: ['Anaya Rathorne', 'Farhan Qureem', 'Joaquim Pintal'], sold: 'premium' },
  { art: 'small-gods-of-the-metro', title: 'Small Gods of the Metro', about: 'Somebody has to look after the doors, the delays and the last seat. They are underpaid, too.', genres: ['Comedy', 'Fantasy'], age: 'U/A 7+', released: '2026-04-17', mood: 'bright', rating: 4.6, views: 615900, cast: ['Omkar Jadhane', 'Sunita Bhargal', 'Yusuf Karimbe'] },
  { art: 'orbit-school', title: 'Orbit School', about: 'The smallest school in the solar system has three pupils, one robot and a very long break.', genres: ['Family', 'Animation'], age: 'U', released: '2026-06-01', mood: 'bright', rating: 4.8, views: 843200, cast: ['Neel Chandrath', 'Hana Okabey', 'Ewan Strathie'] },
  { art: 'the-orangery', title: 'The Orangery', about: 'A glasshouse full of trees that remember, and the woman who has come to sell it.', genres: ['Mystery', 'Fantasy'], age: 'U/A 13+', released: '2026-02-02', mood: 'dusk', rating: 4.4, views: 398700, cast: ['Devika Nambeer', 'Arvind Tolay', 'Lucia Farrante'], sold: { rupees: 149, dollars: 5, days: 14 } },
];

/**
 * Season and episode count from one here, while the loops count from zero. Whoever calls it has to
 * add the one, or the lists of a season point at the wrong episodes. The words are part of the id:
 * the viewing history of the demo's users spells them out by hand.
 */
const episodeId = (art: string, season: number, episode: number) => idOf(`episode ${art} ${season} ${episode}`);

/**
 * Flattens show, season and episode into one list. The stream is named by show and minutes, so two
 * episodes of a show with equal length play the same one.
 */
export const episodes: SeedContent[] = shows.flatMap(({ art, title: seriesName, age, genres, released, cast, mood, download }) =>
  seasons[art]!.flatMap((season, seasonIndex) =>
    season.map(([title, about, minutes], index): SeedContent => {
      const still = stillOf(`${art}-${seasonIndex + 1}-${index + 1}`);
      // Episodes have a wide still of their own but borrow the upright picture of the series, and
      // the blur hashes below are mixed in the same way.
      const poster = posterOf(art);
      // Episodes come a week apart and seasons 300 days. The second episode of season 2 of a show
      // from 2025-10-10 is 300 + 7 days later, on 2026-08-13. A date without a time is read as
      // UTC, so the day cut out of it below doesn't depend on the zone of the machine.
      const day = new Date(Date.parse(released) + (seasonIndex * 300 + index * 7) * 86_400_000).toISOString();
      return {
        _id: episodeId(art, seasonIndex + 1, index + 1),
        type: 'video',
        title,
        seriesName,
        seriesId: titleId(art),
        description: about,
        genres,
        ageRating: age,
        releaseDate: day.slice(0, 10),
        createdAt: day,
        episodeNumber: index + 1,
        casts: cast.slice(0, 3).map(personId),
        horizontalThumbnail: still.horizontalThumbnail,
        verticalThumbnail: poster.verticalThumbnail,
        blurHash: { horizontal: still.blurHash.horizontal, vertical: poster.blurHash.vertical },
        videoMetadata: { duration: minutes * 60 },
        webhookResponse: {
          accessUrl: streamOf(`${art}-${minutes}`),
          ...(download && { sourceUrl: `/media/films/${mood}.mp4` }),
          duration: minutes * 60,
        },
      };
    }),
  ),
);

/**
 * The terms are spread in after the pictures and bring whichever fields the kind of sale needs.
 * Season ids and the ids in their content are made from the place in the list, so moving an
 * episode gives it another id.
 */
const seriesRecords: SeedSeries[] = shows.map(({ art, title, about, genres, age, released, mood, rating, views, cast, sold = 'free', download }) => ({
  _id: titleId(art),
  title,
  description: about,
  genres,
  ageRating: age,
  releaseDate: released,
  createdAt: `${released}T06:00:00.000Z`,
  totalRating: rating,
  views,
  videoviews: views,
  creatorId: makerOf(genres),
  casts: cast.map(personId),
  trailerUrl: `/media/films/${mood}.mp4`,
  ...posterOf(art),
  ...termsOf(sold),
  isDownloadble: Boolean(download),
  seasons: seasons[art]!.map((season, index) => ({
    _id: idOf(`season ${art} ${index + 1}`),
    title: `Season ${index + 1}`,
    content: season.map((_episode, at) => episodeId(art, index + 1, at + 1)),
  })),
}));

/**
 * Shows told in upright episodes of twelve seconds. They have one season each and take fewer
 * fields, as the rest is the same for both.
 */
const shortShows = [
  { art: 'ten-floors-up', title: 'Ten Floors Up', about: 'A love story in one lift, a minute at a time.', creator: 'Tin Roof Studio' },
  { art: 'chai-at-four', title: 'Chai at Four', about: 'Five afternoons at the same tea stall.', creator: 'Kitchen of Ammini' },
];

/** The one long enough to need tabs in its list of episodes. */
const shortEpisodesOf = (art: string): [title: string, about: string][] => [
  ...shortSeasons[art]!.map(([title, about]): [string, string] => [title, about]),
  ...(art === 'ten-floors-up' ? laterFloors : []),
];
/** There are fewer films than episodes. */
const filmOf = (art: string, index: number) => (index % shortSeasons[art]!.length) + 1;

/**
 * Ids and numbers run on through the whole list, while stills and streams start again when the
 * films run out: with five films, episode 6 shows film 1 under its own id and title.
 */
export const shortEpisodes: SeedContent[] = shortShows.flatMap(({ art, title: seriesName, creator }) =>
  shortEpisodesOf(art).map(([title, about], index): SeedContent => ({
    _id: episodeId(art, 1, index + 1),
    type: 'video',
    title,
    seriesName,
    seriesId: titleId(art),
    description: about,
    shortReelEpisodeNo: index + 1,
    episodeNumber: index + 1,
    isPortrait: true,
    isShortReel: true,
    creatorId: creatorId(creator),
    ...stillOf(`${art}-1-${filmOf(art, index)}`),
    videoMetadata: { duration: 12 },
    webhookResponse: { accessUrl: streamOf(`upright-${art}-${filmOf(art, index)}`), duration: 12 },
  })),
);

/**
 * The content is counted from the same list as the episodes above, later floors included, so that
 * no id is left without its episode.
 */
const shortRecords: SeedSeries[] = shortShows.map(({ art, title, about, creator }) => ({
  _id: titleId(art),
  title,
  description: about,
  genres: ['Romance', 'Comedy'],
  ageRating: 'U',
  releaseDate: '2026-10-01',
  createdAt: '2026-10-01T06:00:00.000Z',
  isShortReel: true,
  isVideoFree: true,
  totalRating: 4.5,
  creatorId: creatorId(creator),
  ...posterOf(art),
  seasons: [{ _id: idOf(`season ${art} 1`), title: 'Season 1', content: shortEpisodesOf(art).map((_episode, at) => episodeId(art, 1, at + 1)) }],
}));

export const series: SeedSeries[] = [...seriesRecords, ...shortRecords];
