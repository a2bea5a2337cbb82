/*
 * Builds a small catalogue whose records point at each other by fixed ids, so that tests can name
 * any of them without searching. Channels list a playlist, the playlist lists films and a series,
 * and the seasons of that series list episodes. The episodes are made once, when the module loads;
 * the rest is put together on each call, and the whole is copied before it is handed out.
 */
import type { Seed, SeedContent } from './seed';

/**
 * Pads the prefix with zeros to 22 characters and ends with a two-digit number: `id('a1')` is
 * `a1`, twenty zeros and `01`, 24 characters in all. Prefixes must differ in more than trailing
 * zeros, since `e1` and `e10` pad to the same text, and numbers must stay below 100 to keep the
 * length.
 */
const id = (letter: string, number = 1) => letter.padEnd(22, '0') + String(number).padStart(2, '0');

/**
 * Milliseconds. The coupon ends this long after the seed is made, so it is still valid whenever
 * the tests run.
 */
const day = 24 * 60 * 60 * 1000;

/**
 * Shared by the seed and the tests, so a record and what refers to it cannot drift apart. `app` is
 * both the id of the configuration and what `ask` sends with its requests. The two seasons have
 * the same prefix and differ by number alone.
 */
export const ids = {
  app: '64b000000000000000000001',
  home: id('a1'),
  hindi: id('a2'),
  row: id('b1'),
  film: id('c1'),
  paidFilm: id('c2'),
  rental: id('c3'),
  reel: id('c4'),
  series: id('5e'),
  firstSeason: id('50', 1),
  secondSeason: id('50', 2),
  asha: id('d1'),
  ravi: id('d2'),
  full: id('d3'),
  monthly: id('f1'),
  coupon: id('f2'),
  hindiLanguage: id('1a'),
  pune: id('1c'),
};

/**
 * The season goes into the prefix and the episode into the last two digits: `episodeId(2, 3)`
 * begins with `e2` and ends with `03`.
 */
export const episodeId = (season: number, episode: number) => id(`e${season}`, episode);

/**
 * One flat list of 14, the first season before the second; `seasonOf` cuts it by position and
 * depends on that order.
 */
const episodes = [1, 2].flatMap((season) =>
  Array.from({ length: 7 }, (_none, index): SeedContent => {
    return {
      _id: episodeId(season, index + 1),
      title: `Episode ${index + 1}`,
      videoMetadata: { duration: 600 },
      webhookResponse: { sourceUrl: '/media/clip.mp4' },
    };
  }),
);
/**
 * Season 2 takes positions 7 to 13. The 7 here must match the length used above, or episodes would
 * land in the wrong season.
 */
const seasonOf = (season: number) => episodes.slice((season - 1) * 7, season * 7).map(({ _id }) => _id);

/** The fewest records that have one of everything that tests of the back end need. */
export function tinySeed(): Seed {
  // The copy keeps callers apart: the episodes are the same objects on every call, and a change
  // made to them in one state would otherwise show up in the next. The films cover one way of
  // access each: free, by the monthly package, and by a rental price. The reel is in no playlist,
  // and the user `full` already has the one device that `maxDevices` allows.
  return structuredClone({
    configuration: {
      _id: ids.app,
      videoAppId: id('64', 2),
      orgId: id('64', 3),
      userId: id('64', 4),
      appName: 'Tiny',
      gatewayName: 'PayU',
      theme: { contentUploadButton: true },
    },
    channels: [
      { _id: ids.home, name: 'Home', showOnAppTopBar: true, playlists: [ids.row] },
      { _id: ids.hindi, name: 'हिन्दी', showOnAppBottomBar: true, playlists: [ids.row], languages: [ids.hindiLanguage], cities: [ids.pune] },
    ],
    playlists: [{ _id: ids.row, name: 'New films', content: [ids.film, ids.paidFilm, ids.rental, ids.series] }],
    content: [
      {
        _id: ids.film,
        title: 'Tom & Jerry',
        genres: ['Comedy'],
        horizontalThumbnail: '/media/posters/tom-h.webp',
        webhookResponse: { sourceUrl: '/media/clip.mp4' },
      },
      {
        _id: ids.paidFilm,
        title: 'Night Train',
        genres: ['Drama'],
        SVOD: true,
        packageIds: [ids.monthly],
        webhookResponse: { sourceUrl: '/media/paid.mp4' },
      },
      {
        _id: ids.rental,
        title: 'The Lighthouse',
        genres: ['Drama'],
        TVOD: { price: 99, currency: 'INR', validity: '2.0.0' },
        tvodPayments: [{ currency: 'USD', value: 2, price: 2, country: 'others' }],
        webhookResponse: { sourceUrl: '/media/rental.mp4' },
      },
      { _id: ids.reel, title: 'Rain', isReel: true, reelViews: 7, webhookResponse: { sourceUrl: '/media/reel.mp4' } },
      ...episodes,
    ],
    series: [
      {
        _id: ids.series,
        title: 'Harbour Lights',
        genres: ['Drama'],
        seasons: [
          { _id: ids.firstSeason, title: 'Season 1', content: seasonOf(1) },
          { _id: ids.secondSeason, title: 'Season 2', content: seasonOf(2) },
        ],
      },
    ],
    genres: [
      { _id: id('9e', 1), name: 'Comedy' },
      { _id: id('9e', 2), name: 'Drama' },
    ],
    casts: [],
    creators: [],
    users: [
      {
        _id: ids.asha,
        username: 'asha@example.com',
        email: 'asha@example.com',
        name: 'Asha',
        password: 'secret1',
        status: 1,
        verified: true,
      },
      {
        _id: ids.ravi,
        username: 'ravi@example.com',
        email: 'ravi@example.com',
        name: 'Ravi',
        password: 'secret1',
        status: 1,
        verified: true,
      },
      {
        _id: ids.full,
        username: 'full@example.com',
        name: 'Full',
        password: 'secret1',
        status: 1,
        verified: true,
        maxDevices: 1,
        devices: [{ _id: id('de'), deviceName: 'Old phone', deviceType: 'Android', createdAt: '2026-01-01T00:00:00.000Z', status: 1 }],
      },
    ],
    packages: [
      {
        _id: ids.monthly,
        name: 'Monthly',
        validity: 30,
        price: 199,
        currency: 'INR',
        status: 1,
        payments: [
          { currency: 'INR', value: 199, country: 'India' },
          { currency: 'USD', value: 3, country: 'others' },
        ],
      },
    ],
    coupons: [
      {
        _id: ids.coupon,
        code: 'HALF',
        validity: new Date(Date.now() + day).toISOString(),
        purchaseType: ['SVOD'],
        noOfUse: 1,
        type: 2,
        discount: { percent: 50 },
      },
    ],
    orders: [],
    notifications: [],
    comments: [],
    languages: [{ _id: ids.hindiLanguage, name: 'Hindi' }],
    switchers: [],
    cities: [{ _id: ids.pune, name: 'Pune' }],
    epg: [],
    polls: [],
    contributions: [],
    contributionPage: '',
    multiIframes: [],
    thirdPartyLinks: [],
    quiz: [],
    mostSearched: [ids.film],
    searchSuggestions: [],
    pincodes: { '400001': 'Maharashtra' },
  } satisfies Seed);
}
