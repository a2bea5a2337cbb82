import type { Seed } from '../seed';

/**
 * What some records lack. Nobody fills in every field, and what has none must look intended too: a name, then the members that
 * are left out.
 */
const GAPS: Partial<Record<keyof Seed, string[]>> = {
  content: [
    'The Cartographer: releaseDate ageRating genres casts totalRating views videoviews',
    'Ring of Chalk: horizontalThumbnail blurHash videoMetadata trailerUrl horizontalPreviewThumbnails verticalPreviewThumbnails',
    'Owl School: description createdAt creatorId',
    'Swimmer breaks national record, then asks for lunch: horizontalThumbnail verticalThumbnail blurHash newsSummary',
  ],
  series: ['The Orangery: description genres casts ageRating trailerUrl blurHash'],
  casts: ['The sea: name image', 'Tomas Verhoel: about designation', 'Sunita Bhargal: image'],
  creators: ['Small Orbit: img description userName'],
  packages: ['Weekend Pass: thumbnail orderIndex days'],
  languages: ['Marathi: thumbnail'],
  genres: ['Horror: thumbnail'],
  notifications: ['The 11.52 is on time: image'],
  contributions: ['A lamp for the old lighthouse: historyLinkUrl'],
};

const namesOf = (record: object) => Object.values({ title: '', name: '', heading: '', ...record });

/** Leaves them out. A name that nobody has is a slip of ours. */
export function withGaps(seed: Seed): Seed {
  for (const [collection, gaps] of Object.entries(GAPS)) {
    for (const gap of gaps) {
      const [, name = '', members = ''] = /^(.*): (.*)$/.exec(gap) ?? [];
      const record = (seed[collection as keyof Seed] as object[]).find((each) => namesOf(each).includes(name));
      if (!record) throw new Error(`Nothing in "${collection}" is called "${name}".`);
      for (const member of members.split(' ')) Reflect.deleteProperty(record, member);
    }
  }
  return seed;
}
