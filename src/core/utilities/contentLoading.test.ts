import { beforeEach, expect, it, vi } from 'vitest';
import { loadContent } from './contentLoading';

const backEnd = vi.hoisted(() => ({ begun: undefined as object | undefined }));
vi.mock('../../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({
      getCountryName: async () => 'India',
      getContinueWatchingPlaylist: async () => backEnd.begun,
      getSeriesById: async () => ({ seriesName: 'The Harbour', videos: ['e1', { _id: 'e2' }] }),
      getVideoById: async (id: string) => ({ _id: id, countries: id === 'blocked' ? ['Nepal', 'India'] : ['india'] }),
    });
  },
}));

beforeEach(() => {
  backEnd.begun = {
    content: [
      { _id: 'film', currentTime: 40 },
      { _id: 'r', seriesName: 'The Harbour', videos: ['e1', 'e2', { _id: 'e3' }], episodeNumber: 2, currentTime: 95 },
    ],
  };
});

it.each<[string, Parameters<typeof loadContent>, string, number | undefined]>([
  ['where it was left', ['film', 'video', true], 'film', 40],
  ['from its start when told so', ['film', 'video', true, true], 'film', undefined],
  ['from its start for a guest', ['film', 'video', false], 'film', undefined],
  ['at the episode that was left', ['r', 'series', true], 'e3', 95],
  ['at the first episode', ['new', 'series', true], 'e1', undefined],
])('plays %s', async (_, args, id, time) => {
  const { _id, currentTime } = await loadContent(...args);
  expect([_id, currentTime]).toEqual([id, time]);
});

it('marks what is blocked in the country of the device, by its exact name', async () => {
  const [blocked, free] = await Promise.all([loadContent('blocked', 'video'), loadContent('film', 'video')]);
  expect([blocked.isGeoBlocked, free.isGeoBlocked]).toEqual([true, undefined]);
});

it('loads for a user who has begun nothing', async () => {
  backEnd.begun = undefined;
  expect(await loadContent('film', 'video', true)).toMatchObject({ _id: 'film' });
});
