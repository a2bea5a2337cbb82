/*
 * Supplies the people of the demo and what they have left behind: devices, lists, orders, notices
 * and comments. Most of it is dated backwards from now, which is why the lists are functions: a
 * fresh call gives fresh dates under the same ids. Records point at one another through ids made
 * from names, so a name here has to match the one its title, reel or person was made with.
 */
import type { NotificationRecord, OrderRecord } from '../../src/services/records';
import type { SeedComment, SeedUser } from '../seed';
import { languageId } from './choices';
import { idOf } from './idOf';
import { packageId, packages } from './packages';
import { userId } from './people';
import { posterOf } from './pictures';
import { titleId } from './titles';

/**
 * Milliseconds.
 */
const day = 86_400_000;
/**
 * Takes fractions as well: 0.5 is twelve hours ago.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * day).toISOString();

/**
 * The id is made from user and device name together, so one user can't have two devices of the
 * same name without sharing an id.
 */
function device(user: string, deviceName: string, deviceType: string, days: number) {
  return { _id: idOf(`device ${user} ${deviceName}`), deviceName, deviceType, createdAt: daysAgo(days), status: 1 };
}

/**
 * Fills in what the demo's people have in common. `more` comes last and may replace any of it,
 * even the empty lists.
 */
function person(name: string, fullName: string, mobile: string, more: Partial<SeedUser> = {}): SeedUser {
  // Serves as the name for signing in too, while the id is made from the short name alone.
  const email = `${name}@example.com`;
  return {
    _id: userId(name),
    username: email,
    email,
    name: fullName,
    mobile,
    phoneCountryCode: '+91',
    img: `/media/people/${name}.webp`,
    country: 'India',
    languages: [],
    switchers: [],
    cities: [],
    platforms: ['web'],
    status: 1,
    verified: true,
    ...more,
  };
}

/** Who can sign in: with a password, with a code, with purchases, and one whose devices are all taken. */
export const users = (): SeedUser[] => [
  person('asha', 'Asha Verrin', '9090909090', {
    password: 'secret1',
    dob: '1994-04-12',
    languages: [],
    watchLater: ['the-ocean-at-night', 'heist-on-marine-drive', 'the-orangery', 'the-cartographer'].map(titleId),
    liked: ['tuk-tuk-to-the-moon', 'the-keeper-of-pamban'].map(titleId),
    continueWatching: [
      { videoId: idOf('episode the-ninth-platform 1 3'), currentTime: 1260, seriesId: titleId('the-ninth-platform'), seasonId: idOf('season the-ninth-platform 1') },
      { videoId: titleId('monsoon-letters'), currentTime: 2950 },
      { videoId: titleId('kite-season'), currentTime: 940 },
    ],
    devices: [device('asha', 'Kitchen tablet', 'Android', 40)],
  }),
  person('ravi', 'Ravi Ostwell', '9191919191', { dob: '1988-09-30' }),
  person('meera', 'Meera Tansley', '9292929292', {
    password: 'secret1',
    languages: [languageId('English')],
    packages: [{ pkgId: packageId('Yearly'), validity: 365, expiresAt: new Date(Date.now() + 214 * day).toISOString() }],
    watchLater: ['saturn-return', 'the-glass-forest'].map(titleId),
    continueWatching: [{ videoId: titleId('saturn-return'), currentTime: 3720 }],
    billingAddress: { name: 'Meera Tansley', mobile: '9292929292', streetAdd1: '14 Lamp Street', city: 'Kochi', state: 'Kerala', zipCode: '682001', country: 'India' },
  }),
  person('full', 'Kiran Full', '9393939393', {
    password: 'secret1',
    maxDevices: 2,
    devices: [device('full', 'Old phone', 'Android', 310), device('full', 'Living room', 'Web', 12)],
  }),
];

/**
 * A paid order of nothing, in rupees, unless `more` says otherwise. The number gives both the id
 * and the number that people see, so it has to be unique among all orders. Both dates are taken
 * from one reading of the clock and are therefore equal.
 */
function order(number: number, name: string, days: number, more: Partial<OrderRecord>): OrderRecord {
  const at = daysAgo(days);
  return {
    _id: idOf(`order ${number}`),
    hrId: `ORD-${number}`,
    status: 'payment_verified',
    amount: 0,
    currency: 'INR',
    senderId: userId(name),
    gateway: 'PayU',
    isGeoRestricted: false,
    createdAt: at,
    updatedAt: at,
    ...more,
  };
}

/**
 * What sets a rental apart from other orders, to be spread over the defaults. Price and validity
 * are copied into the order, so they are given here by hand and don't follow the title's own
 * terms.
 */
function rental(art: string, title: string, amount: number, validity: number): Partial<OrderRecord> {
  return {
    type: 'ppv',
    amount,
    videoId: titleId(art),
    contentType: 'video',
    videoDetails: { _id: titleId(art), title, horizontalThumbnail: posterOf(art).horizontalThumbnail, isNews: false, isAudio: false, TVOD: { price: amount, validity } },
  };
}

/** Given for the live stream, in rupees. */
const donations: [name: string, amount: number][] = [['ravi', 101], ['full', 51], ['ravi', 501], ['full', 11]];

/**
 * The four donations get the numbers 7301 to 7304 and lie 1, 0.9, 0.8 and 0.7 days back, so the
 * last in the list is the newest. Meera's yearly package was bought 151 days ago and has 214 left,
 * which makes its 365. Of her rentals, one is a day into its two, one is 64 days old, and the
 * third was begun but never paid: its status replaces the default.
 */
export const orders = (): OrderRecord[] => [
  ...donations.map(([name, amount], index) =>
    order(7301 + index, name, 1 - index / 10, { type: 'donation', amount, donationId: titleId('sunrise-from-varkala') }),
  ),
  order(1001, 'meera', 151, { amount: 1199, products: [packages.find(({ name }) => name === 'Yearly')!] }),
  order(1002, 'meera', 1, rental('the-salt-road', 'The Salt Road', 99, 2)),
  order(1003, 'meera', 64, rental('the-cartographer', 'The Cartographer', 99, 2)),
  order(1004, 'meera', 30, { ...rental('zero-kelvin', 'Zero Kelvin', 99, 3), status: 'initial' }),
];

/**
 * Newest first. A notice carries a picture, a coupon or an address to go to, one of them at a
 * time.
 */
export const notifications = (): NotificationRecord[] => [
  { _id: idOf('notice heist'), createdAt: daysAgo(0.1), heading: 'It’s here', title: 'Heist on Marine Drive is in the cinema on your sofa, from tonight.', image: posterOf('heist-on-marine-drive').horizontalThumbnail },
  { _id: idOf('notice monsoon'), createdAt: daysAgo(1), heading: '20 % off, while it rains', title: 'Use this code for any package or rental.', coupon: 'MONSOON' },
  { _id: idOf('notice platform'), createdAt: daysAgo(3), heading: 'The 11.52 is on time', title: 'Season 2 of The Ninth Platform: all eight episodes.', image: posterOf('the-ninth-platform').horizontalThumbnail },
  { _id: idOf('notice festival'), createdAt: daysAgo(6), heading: 'Bring a cushion', title: 'The rooftop festival has sixty films and no roof.', redirectionURL: 'https://festival.verandah.example/' },
];

/**
 * `answerTo` is the place of another comment in the same list, counted from zero.
 */
type Said = [name: string, userName: string, message: string, days: number, answerTo?: number];

/**
 * Keys are names of drawings, or the full text of a reel's id when they begin with "reel ". Since
 * ids of comments come from their place, a new one belongs at the end of its list: put in front,
 * it would shift the others, and answers would hang on the wrong comment.
 */
const talk: Record<string, Said[]> = {
  'the-keeper-of-pamban': [
    ['meera', 'Meera Tansley', 'The lamp turning in the last shot. I forgot to breathe.', 4],
    ['ravi', 'Ravi Ostwell', 'My grandfather kept a light like this one. They got the sound of the stairs right.', 3],
    ['asha', 'Asha Verrin', 'That is the best comment I have read here.', 2, 1],
  ],
  'heist-on-marine-drive': [
    ['ravi', 'Ravi Ostwell', 'Watched it for the taxi. Stayed for the taxi.', 1],
    ['asha', 'Asha Verrin', 'The interval scene!!', 0.5],
    ['meera', 'Meera Tansley', 'Counted the exits with them. There is a fifth one.', 1.2],
    ['full', 'Kiran Full', 'My father drove a Padmini for thirty years and says nobody ever got that much luggage on the roof. Then he watched it again, and said that with the right rope it might just be done.', 1.6],
    ['ravi', 'Ravi Ostwell', 'Kabir Ennoor drives like a man who has a licence to lose.', 2.1],
    ['meera', 'Meera Tansley', 'That brass band. Every time.', 2.8],
    ['full', 'Kiran Full', 'Who else paused to read the cinema posters?', 3.3],
    ['asha', 'Asha Verrin', 'I did. All of them exist.', 3.4],
    ['ravi', 'Ravi Ostwell', 'The vault door deserves an award of its own.', 4.5],
    ['meera', 'Meera Tansley', 'Sunday, rain, this. Perfect.', 6],
    ['full', 'Kiran Full', 'Could have been ten minutes longer.', 8],
    ['asha', 'Asha Verrin', 'First!', 11],
  ],
  'reel rain-on-tin': [
    ['meera', 'Meera Tansley', 'I have this on while I cook.', 0.4],
    ['ravi', 'Ravi Ostwell', 'We had a roof like this one. My brother and I used to guess which drop would find the bucket, and the loser had to go out and fetch the washing. He always lost, and he always went.', 1.3],
    ['full', 'Kiran Full', 'Twelve seconds are not enough.', 2.2],
  ],
  'reel lantern-night': [['asha', 'Asha Verrin', 'Mine came true.', 0.8]],
  'tuk-tuk-to-the-moon': [['meera', 'Meera Tansley', 'My daughter now asks every driver whether he goes to the Moon.', 9]],
};

/**
 * In the first list, Asha's answer has `answerTo` 1 and so gets the id of Ravi's comment as its
 * parent. The check is against undefined because 0 is a valid place. A reel's key goes into the id
 * as it stands and meets the first part of that clip, whose name has no number behind it.
 */
export const comments = (): SeedComment[] =>
  Object.entries(talk).flatMap(([art, said]) =>
    said.map(([name, userName, message, days, answerTo], index) => ({
      _id: idOf(`comment ${art} ${index}`),
      videoId: art.startsWith('reel ') ? idOf(art) : titleId(art),
      userId: userId(name),
      userName,
      message,
      createdAt: daysAgo(days),
      ...(answerTo !== undefined && { parentID: idOf(`comment ${art} ${answerTo}`) }),
    })),
  );
