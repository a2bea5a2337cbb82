import type { EpgChannelRecord } from '../../src/services/records';
import { idOf } from './idOf';

const stations: [name: string, about: string, slug: string, programmes: [title: string, minutes: number][]][] = [
  ['Verandah One', 'Films from noon to midnight', 'one', [['Paper Boats', 100], ['The Salt Road', 135], ['Five minutes of sea', 5], ['Kite Season', 105], ['Blue Hour', 100], ['Room 309', 95]]],
  ['Verandah Kids', 'Stops at bedtime', 'kids', [['Orbit School', 15], ['Captain Marmalade', 85], ['Owl School', 80], ['How to draw a whale', 20], ['The Elephant Who Forgot', 90]]],
  ['Verandah Earth', 'The real world, slowly', 'earth', [['Crane Country', 65], ['Small Green Worlds', 60], ['The Ocean at Night', 80], ['City of Steps', 70], ['Deep Field', 75]]],
];

/** Programmes run in a circle, from yesterday evening on, so that something is always on. */
export const guide = (): EpgChannelRecord[] =>
  stations.map(([title, description, slug, programmes]) => {
    let start = Math.floor(Date.now() / 3_600_000) * 3_600_000 - 6 * 3_600_000;
    const videos = Array.from({ length: 16 }, (_none, index) => {
      const [name, minutes] = programmes[index % programmes.length]!;
      const startAt = new Date(start).toISOString();
      start += minutes * 60_000;
      return { _id: idOf(`programme ${slug} ${index}`), title: name, startAt, endAt: new Date(start).toISOString() };
    });
    return { _id: idOf(`station ${slug}`), title, description, logo: `/media/choices/station-${slug}.webp`, timezone: 'Asia/Kolkata', videos };
  });
