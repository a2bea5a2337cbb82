/*
 * Drives the continue-watching utility against a stubbed back end and two spied list operations,
 * and checks what enters or leaves the list and what is asked for. The utility returns before its
 * work is done, so each test waits for settled() before it looks. An episode's key joins kind,
 * episode, season, series and playlist, as in e-e1-s1-r-p; a film's has no season or series, as in
 * v-c1-p.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { ContentRecord, SeriesRecord } from '../../services/records';
import { ContinueWatchingUtility } from './ContinueWatchingUtility';

/**
 * The length of 700 differs from the 900 and 5000 that the tests pass in, so an assertion can tell
 * whose length was kept.
 */
const episode = (id: string): ContentRecord => ({ _id: id, title: id, videoMetadata: { duration: 700 } });
const season = (id: string, episodes: string[], totalEpisodes = episodes.length) => ({
  _id: id,
  content: episodes.map(episode),
  totalEpisodes,
});
const series = {
  _id: 'r',
  title: 'The Harbour',
  horizontalThumbnail: 'wide.webp',
  verticalThumbnail: 'tall.webp',
  // Of the first season only one page of three is at hand.
  seasons: [season('s1', ['e1', 'e2', 'e3'], 4), season('s2', ['f1', 'f2'])],
} as unknown as SeriesRecord;

/**
 * Hoisted because vi.mock runs ahead of the imports, and its factory needs this array to exist by
 * then.
 */
const asked = vi.hoisted(() => [] as unknown[][]);
vi.mock('../../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({
      getContentDetails: async (key: string, userId?: string) => {
        // Only requests for details are noted; those for a series or for more episodes leave no
        // trace here.
        asked.push([key, userId]);
        return { content: { ...episode(key.split('-')[1]!), currentTime: 0 } };
      },
      getSeriesById: async () => series,
      // Pages count from zero: with a size of 3, page 1 of the first season holds e4 alone.
      getMoreSeasonEpisodes: async (_series: string, id: string, _user: string, page: number, size: number) =>
        id === 's1' ? ['e1', 'e2', 'e3', 'e4'].slice(page * size, (page + 1) * size).map(episode) : [],
    });
  },
}));

const lists = { addToContinueWatching: vi.fn(async () => undefined), removeFromContinueWatching: vi.fn(async () => undefined) };
const settled = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeEach(() => {
  // Emptied in place, since the mock holds on to this same array.
  asked.length = 0;
  vi.clearAllMocks();
});

it('keeps an episode under its series, at the nearest second', async () => {
  ContinueWatchingUtility.addContentToContinueWatching('e-e1-s1-r-p', 61.5, 900, lists);
  await settled();
  const { title, horizontalThumbnail } = series;
  const kept = expect.objectContaining({ _id: 'e1', currentTime: 62, title, horizontalThumbnail });
  expect(lists.addToContinueWatching).toHaveBeenCalledWith(kept, 900, 's1', 'r');
});

it('asks for a series that came beside its episode as its seasons alone', async () => {
  // The empty title marks the series as incomplete, so the full one is fetched for its name and
  // pictures.
  const known = { content: episode('e1'), series: { _id: 'r', title: '', seasons: series.seasons } as unknown as SeriesRecord };
  ContinueWatchingUtility.addContentToContinueWatching('e-e1-s1-r-p', 40, 900, lists, known);
  await settled();
  const { title, verticalThumbnail } = series;
  const kept = expect.objectContaining({ _id: 'e1', title, verticalThumbnail });
  expect(lists.addToContinueWatching).toHaveBeenCalledWith(kept, 900, 's1', 'r');
});

it('asks for nothing that the player knows, or is asking for', async () => {
  const next = { ...episode('e2'), currentTime: 0 };
  const user = { isUserAuthorized: true, user: { _id: 'u1' } };
  const known = { content: episode('e1'), detailsOnTheirWay: async () => ({ content: next }) };
  ContinueWatchingUtility.removeContentFromContinueWatching('e-e1-s1-r-p', 900, [], series, lists, user, known);
  await settled();
  expect(lists.removeFromContinueWatching).toHaveBeenCalledWith(known.content);
  // A position of 0 would not count as begun, so 0.1 takes its place.
  const kept = expect.objectContaining({ _id: 'e2', currentTime: 0.1, title: series.title });
  expect(lists.addToContinueWatching).toHaveBeenCalledWith(kept, 700, 's1', 'r');
  // Still empty, because the finished episode was handed in and the next one came through
  // detailsOnTheirWay.
  expect(asked).toEqual([]);
});

it.each([
  ['the next of its season', 'e-e1-s1-r-p', [], 'e-e2-s1-r-p', 's1'],
  ['one that no list at hand shows yet', 'e-e3-s1-r-p', [], 'e-e4-s1-r-p', 's1'],
  ['the first of the next season', 'e-e4-s1-r-p', ['e1', 'e2', 'e3', 'e4'], 'e-f1-s2-r-p', 's2'],
  ['nothing after the last', 'e-f2-s2-r-p', ['f1', 'f2'], undefined, undefined],
  ['nothing after an unknown one', 'e-x9-s1-r-p', ['e1', 'e2'], undefined, undefined],
  ['nothing after a film', 'v-c1-p', [], undefined, undefined],
])('queues %s', async (_, key, episodes, nextKey, seasonId) => {
  const user = { isUserAuthorized: true, user: { _id: 'u1' } };
  ContinueWatchingUtility.removeContentFromContinueWatching(key, 5000, episodes.map(episode), series, lists, user);
  await settled();
  // The finished item leaves the list in every row, also where nothing follows it.
  expect(lists.removeFromContinueWatching).toHaveBeenCalledWith(expect.objectContaining({ _id: key.split('-')[1] }));
  if (!nextKey) {
    expect(lists.addToContinueWatching).not.toHaveBeenCalled();
    return;
  }
  // The first request was for the finished video itself; the second is for the next one, in the
  // viewer's name.
  expect(asked[1]).toEqual([nextKey, 'u1']);
  // With its own length: the back end keeps what it is told.
  expect(lists.addToContinueWatching).toHaveBeenCalledWith(expect.objectContaining({ currentTime: 0.1 }), 700, seasonId, 'r');
});
