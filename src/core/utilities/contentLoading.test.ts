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

it.each([
  ['where it was left', ['film', 'video', true], { _id: 'film', currentTime: 40 }],
  ['from its start when told so', ['film', 'video', true, true], { _id: 'film', currentTime: undefined }],
  ['from its start for a guest', ['film', 'video', false], { _id: 'film', currentTime: undefined }],
  ['not where it is blocked', ['blocked', 'video'], { isGeoBlocked: true }],
  ['at the episode that was left', ['r', 'series', true], { _id: 'e3', currentTime: 95, seriesName: 'The Harbour' }],
  ['at the first episode', ['new', 'series', true], { _id: 'e1', currentTime: undefined }],
] as const)('plays %s', async (_, args, expected) => {
  expect(await loadContent(...(args as Parameters<typeof loadContent>))).toMatchObject(expected);
});

it('loads for a user who has begun nothing', async () => {
  backEnd.begun = undefined;
  expect((await loadContent('film', 'video', true)).isGeoBlocked).toBeUndefined();
});
