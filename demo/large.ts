import { seed } from './catalogue';
import { films } from './catalogue/films';
import { idOf } from './catalogue/idOf';
import type { Seed } from './seed';

const ROWS = 150;
const TITLES_A_ROW = 25;
const TITLES = 1500;
const SEASONS = 12;
const EPISODES_A_SEASON = 150;
const NOTIFICATIONS = 2000;
const CHANNELS = 40;

const idsOf = (records: { _id: string }[]) => records.map(({ _id }) => _id);

/** These records and then the same again, until there are so many. Each time round has its number behind the name. */
function manyOf<Kept extends { _id: string; name?: string; title?: string }>(records: Kept[], count: number): Kept[] {
  return Array.from({ length: count }, (_none, index) => {
    const record = records[index % records.length]!;
    const round = Math.floor(index / records.length) + 1;
    if (round === 1) return record;
    const named = record.title ? { title: `${record.title} ${round}` } : { name: `${record.name} ${round}` };
    return { ...record, ...named, _id: idOf(`${record._id} ${round}`) };
  });
}

/** The same customer after twenty years: all that a viewer scrolls has grown long, and Asha keeps every film. */
function grown(): Seed {
  const records = seed();
  const titles = manyOf(films, TITLES);
  const more = titles.slice(films.length);

  const [soap, ...otherSeries] = records.series;
  const first = records.content.filter(({ seriesId }) => seriesId === soap!._id);
  const episodes = manyOf(first, SEASONS * EPISODES_A_SEASON);
  const seasons = Array.from({ length: SEASONS }, (_none, index) => ({
    _id: soap!.seasons[index]?._id ?? idOf(`${soap!._id} season ${index + 1}`),
    title: `Season ${index + 1}`,
    content: idsOf(episodes.slice(index * EPISODES_A_SEASON, (index + 1) * EPISODES_A_SEASON)),
  }));

  const [home, ...otherChannels] = records.channels;
  const own = records.playlists.filter(({ _id }) => home!.playlists.includes(_id));
  const shelf = own.at(-1)!;
  const rows = manyOf([shelf], ROWS - own.length + 1).slice(1);
  const channels = [{ ...home!, playlists: [...home!.playlists, ...idsOf(rows)] }, ...otherChannels];

  return {
    ...records,
    content: [...records.content, ...more, ...episodes.slice(first.length)],
    series: [{ ...soap!, seasons }, ...otherSeries],
    playlists: [
      ...records.playlists.map((row) => (row === shelf ? { ...row, content: idsOf(titles) } : row)),
      ...rows.map((row, index) => ({ ...row, content: idsOf(titles.slice(index * 10, index * 10 + TITLES_A_ROW)) })),
    ],
    // The bar at the foot of a phone has no room for more than its own.
    channels: manyOf(channels, CHANNELS).map((channel, index) =>
      index < channels.length ? channel : { ...channel, showOnAppTopBar: true, showOnAppBottomBar: false },
    ),
    notifications: manyOf(records.notifications, NOTIFICATIONS),
    users: records.users.map((user) => (user.name === 'Asha Verrin' ? { ...user, watchLater: idsOf(titles) } : user)),
  };
}

/** A customer whose catalogue has no end. */
export const large = { seed: grown };
