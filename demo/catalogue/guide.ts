/*
 * Builds a programme guide whose times move with the clock while its ids stay put. guide() turns
 * each station into a channel record and has programmesOf lay the station's reel end to end,
 * starting about six hours back. Times are local wall times written as if they were UTC, so they
 * mean something only beside the channel's timezone. Ids hash the station's name, which therefore
 * has to be unique.
 */
import type { EpgChannelRecord, EpgProgramme } from '../../src/services/records';
import { idOf } from './idOf';

type Programme = [title: string, minutes: number];

/**
 * The order of the keys counts: the city stations choose a reel by position, (index + 3) % 5,
 * where 5 is the number of reels. Kochi at 0 gets music, Mumbai talk, Jaipur films.
 */
const reels: Record<string, Programme[]> = {
  films: [['Paper Boats', 100], ['The Salt Road', 135], ['Five minutes of sea', 5], ['Kite Season', 105], ['Blue Hour', 100], ['Room 309', 95]],
  children: [['Orbit School', 15], ['Captain Marmalade', 85], ['Owl School', 80], ['How to draw a whale', 20], ['The Elephant Who Forgot', 90]],
  earth: [['Crane Country', 65], ['Small Green Worlds', 60], ['The Ocean at Night', 80], ['City of Steps', 70], ['Deep Field', 75]],
  music: [['Morning raga', 55], ['The Tuning Hour', 60], ['Songs from the ferry', 45], ['One drum, many hands', 50], ['Request line', 90]],
  talk: [['The Long Lunch', 60], ['Two chairs', 40], ['Letters, read aloud', 30], ['What the neighbours say', 50], ['Late shift', 120]],
};

/**
 * Without a zone a station counts as Indian, without a reel its schedule is empty, and without a
 * logo it gets an empty string.
 */
interface Station {
  name: string;
  about: string;
  zone?: string;
  reel?: keyof typeof reels;
  logo?: string;
}

const india = 'Asia/Kolkata';
const stations: Station[] = [
  { name: 'Verandah One', about: 'Films from noon to midnight', zone: india, reel: 'films', logo: 'one' },
  { name: 'Verandah Kids', about: 'Stops at bedtime', zone: india, reel: 'children', logo: 'kids' },
  { name: 'Verandah Earth', about: 'The real world, slowly', zone: india, reel: 'earth', logo: 'earth' },
  { name: 'Verandah London', about: 'For the other side of the monsoon', zone: 'Europe/London', reel: 'talk' },
  { name: 'Verandah New York', about: 'Up when you are asleep', zone: 'America/New_York', reel: 'films' },
  // Between two licences.
  { name: 'Harbour Camera', about: 'Boats, when there are any' },
  ...['Kochi', 'Mumbai', 'Jaipur', 'Kolkata', 'Chennai', 'Delhi', 'Pune', 'Goa', 'Mysuru', 'Leh', 'Surat', 'Agra', 'Madurai', 'Nagpur', 'Shimla', 'Varanasi', 'Udaipur', 'Ooty', 'Puri'].map(
    (city, index): Station => ({
      name: `${city} Local`,
      about: `What goes on in ${city}`,
      zone: india,
      reel: Object.keys(reels)[(index + 3) % 5],
    }),
  ),
];

/** What a clock on the wall of a place shows, as if it were UTC: so the times of a guide are kept. */
export const wallClock = (zone: string) => Date.parse(`${new Date().toLocaleString('sv-SE', { timeZone: zone }).replace(' ', 'T')}Z`);

/** Programmes run in a circle, from six hours ago on, so that something is always on. */
function programmesOf({ name, zone = india, reel }: Station): EpgProgramme[] {
  const programmes = reel ? reels[reel]! : [];
  // Rounding comes after the shift to wall time, so the first programme starts on a full local
  // hour even where the zone is half an hour off UTC. At 14:40 local time it starts at 08:00.
  let start = Math.floor(wallClock(zone) / 3_600_000) * 3_600_000 - 6 * 3_600_000;
  // No programmes gives length 0, so the remainder by zero below is never reached. Otherwise 16
  // are enough: the children's reel, the shortest, fills 885 minutes, which is 525 past the
  // current full hour.
  return Array.from({ length: programmes.length && 16 }, (_none, index) => {
    const [title, minutes] = programmes[index % programmes.length]!;
    const startAt = new Date(start).toISOString();
    // Moved on only after startAt is taken, so that each programme ends exactly where the next
    // begins.
    start += minutes * 60_000;
    return { _id: idOf(`programme ${name} ${index}`), title, startAt, endAt: new Date(start).toISOString() };
  });
}

export const guide = (): EpgChannelRecord[] =>
  stations.map((station) => ({
    _id: idOf(`station ${station.name}`),
    title: station.name,
    description: station.about,
    logo: station.logo ? `/media/choices/station-${station.logo}.webp` : '',
    timezone: station.zone ?? india,
    videos: programmesOf(station),
  }));
