/*
 * Runs the loaders against one mocked back end that answers for every service key. Its answers sit
 * in the shared `backEnd`, and the calls for lists are noted in `asked`. The begun items are
 * rebuilt before each test because one test removes them; the other fields are set by the tests
 * that depend on them.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { getPlayerUrl, loadContent, loadContentAndPlaylists } from './contentLoading';

const backEnd = vi.hoisted(() => ({
  begun: undefined as object | undefined,
  user: null as object | null,
  asked: [] as string[],
  details: undefined as object | undefined,
}));
vi.mock('../../services/store/session', () => ({ storedUser: async () => backEnd.user }));
vi.mock('../../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({
      getCountryName: async () => 'India',
      // The comma notes the call first and then gives the list.
      getContinueWatchingPlaylist: async () => (backEnd.asked.push('begun'), backEnd.begun),
      getWatchLaterPlaylist: async () => void backEnd.asked.push('kept'),
      getMoreFromPlaylist: async (id: string) => void backEnd.asked.push(id),
      getContentDetails: async () => backEnd.details,
      // A series may list an episode by bare id or as a record, and the loader has to take both.
      getSeriesById: async () => ({ seriesName: 'The Harbour', videos: ['e1', { _id: 'e2' }] }),
      // "india" in small letters does not match the device's "India", so only the item with the
      // exact name is blocked.
      getVideoById: async (id: string) => ({ _id: id, countries: id === 'blocked' ? ['Nepal', 'India'] : ['india'] }),
    });
  },
}));

// `episodeNumber` counts from zero: 2 picks the third entry, "e3", and the 95 goes with that
// episode.
beforeEach(() => {
  backEnd.begun = {
    content: [
      { _id: 'film', currentTime: 40 },
      { _id: 'r', seriesName: 'The Harbour', videos: ['e1', 'e2', { _id: 'e3' }], episodeNumber: 2, currentTime: 95 },
    ],
  };
});

// The third argument says that the viewer is signed in, the fourth that the resume point is to be
// ignored. A series that was not begun is fetched and opened at index 0, "e1".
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

// A missing list must count as no resume point, so that the video itself still loads.
it('loads for a user who has begun nothing', async () => {
  backEnd.begun = undefined;
  expect(await loadContent('film', 'video', true)).toMatchObject({ _id: 'film' });
});

// `isSignedIn` is left false here, so the item asks for no resume point, and "begun" can come only
// from the loading of lists, which looks at the stored user. A viewer who comes from
// "continue_watching" has asked for that list already by its id, so it is not fetched twice.
it.each([
  ['a guest', null, 'p1', ['p1']],
  ['a user', { _id: 'asha' }, 'p1', ['p1', 'begun', 'kept']],
  ['a user who comes from what they began', { _id: 'asha' }, 'continue_watching', ['continue_watching', 'kept']],
])('with an item come the lists of %s', async (_whose, user, playlistId, asked) => {
  Object.assign(backEnd, { user, asked: [] });
  const [item] = await loadContentAndPlaylists('film', 'video', playlistId);
  expect([item._id, backEnd.asked]).toEqual(['film', asked]);
});

// Content without a `webhookResponse` is an error, while missing content gives undefined, so a
// caller can tell the two apart.
it('a page that plays an item is told, that there is none, or no such item', async () => {
  backEnd.details = { content: { webhookResponse: { playerUrl: 'https://player.example/' } } };
  expect(await getPlayerUrl('v-film-p')).toBe('https://player.example/');
  backEnd.details = { content: {} };
  await expect(getPlayerUrl('v-film-p')).rejects.toThrow('nothing to play');
  backEnd.details = {};
  expect(await getPlayerUrl('v-film-p')).toBeUndefined();
});
