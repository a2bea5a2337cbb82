/*
 * Runs the queries and changes behind the reels screens against a faked back end, without a
 * screen. Some tests call a query's read function directly; others first put data into the shared
 * query client under the query's own key, run a change, and read that entry again. The client is
 * therefore emptied before each test, and the clock put back after it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
import type { ContentRecord } from '../services/records';
import { countComment, readingTimeOf, reelsFeed, renewReel, saveReel, savedReels, shortSeries } from './queries';

const reel = (_id: string, rest: object = {}) =>
  ({ _id, title: _id, type: 'video', isReel: true, url: `${_id}.m3u8`, ...rest }) as ContentRecord;
const ids = (records: readonly { _id: string }[] | null | undefined) => records?.map(({ _id }) => _id).join('');

beforeEach(() => queryClient.clear());
// `setSystemTime` is called here without fake timers: it moves the date alone, while promises and
// timeouts run as usual. This puts the date back.
afterEach(() => void vi.useRealTimers());

it.each([
  ['a reel that also comes by itself', reel('b'), 'bac'],
  ['a reel from further down', reel('z'), 'zabc'],
  ['a film without anything to play', { _id: 'z', title: 'z' }, 'abc'],
  ['nothing', 404, 'abc'],
])('a link to %s', async (_name, named, order) => {
  const id = typeof named === 'object' ? named._id : 'x';
  // The feed's page also holds b, so a link to b must take it out of its old place: bac, not babc.
  await answerWith({ 'GET drives': ['a', 'b', 'c'].map((each) => reel(each)), [`GET drives//${id}`]: named });
  expect(ids(await reelsFeed(id).readPage(0))).toBe(order);
});

it('a reel gets another address, which is as new as its answer, and keeps what its viewers have said', async () => {
  const { key, readPage } = reelsFeed();
  await answerWith({
    'GET drives': [reel('a', { comments: 2 }), reel('b')],
    'GET drives//a': reel('a', { url: 'new.m3u8', webhookResponse: { playerUrl: '/new' }, comments: 0 }),
  });
  vi.setSystemTime(1000);
  // The entry needs the shape of an endless query, since a change to a reel walks through its
  // `pages`. A plain array would not do.
  queryClient.setQueryData([...key], { pages: [await readPage(0)], pageParams: [0] });
  countComment('a');
  vi.setSystemTime(9000);
  await renewReel('a');
  const { pages } = queryClient.getQueryData<{ pages: ContentRecord[][] }>([...key])!;
  // The answer for a says 0 comments, but renewing takes over just the stream's address and the
  // player's page. So the 2 that were read and the 1 counted since still make 3. Reel b was not
  // renewed and keeps its reading time of 1000.
  expect(pages[0]!.map((each) => [each.url, each.webhookResponse?.playerUrl, each.comments, readingTimeOf(each)])).toEqual([
    ['new.m3u8', '/new', 3, 9000],
    ['b.m3u8', undefined, undefined, 1000],
  ]);
});

it('a reel counts as saved once the back end has it, and not before', async () => {
  await beSignedIn('u1');
  const saved = () => ids(queryClient.getQueryData<ContentRecord[]>(savedReels.key));
  // Saving adds to a list that is already there; with none in the client it would leave it
  // undefined, and there would be nothing to compare.
  queryClient.setQueryData(savedReels.key, [reel('a')]);
  const answers: Record<string, unknown> = { 'POST ott/watch-later': 403 };
  await answerWith(answers);
  expect([await saveReel(reel('b'), true), saved()]).toEqual([false, 'a']);
  // The back end reads its answers at each request, so changing the object in place changes the
  // next reply.
  answers['POST ott/watch-later'] = { _id: 'entry' };
  const otherTab = new BroadcastChannel('vantor');
  // A channel does not hear itself, but a second one of the same name does, even in one process.
  // If saving told nobody, this promise would stay open and the test would run out of time.
  const told = new Promise((resolve) => otherTab.addEventListener('message', resolve));
  expect([await saveReel(reel('b'), true), saved()]).toEqual([true, 'ba']);
  await told;
  otherTab.close();
  await beSignedIn();
  // With nobody signed in the request gives no reply at all. That counts as not saved, and the
  // list stays as it was.
  expect([await saveReel(reel('c'), true), saved()]).toEqual([false, 'ba']);
});

it('a guest has saved no reels, and a list that did not come is not an empty one', async () => {
  wear();
  const answers: Record<string, unknown> = { 'GET ott/watch-later/u1/saved-reels': 403 };
  await answerWith(answers);
  await beViewer();
  expect(await savedReels.read()).toEqual([]);
  await beViewer('u1');
  await expect(savedReels.read()).rejects.toThrow('did not come');
});

// The last value is the expected start. e2 is found at place 1 of the sorted episodes. The id
// `old` is not among them, so the back end's `selectedIndex` of 2 decides. For s1 the first
// episode, e1, is looked up to reach the title. A card brings its title along and starts at 0.
it.each([
  ['an episode', { id: 'e2' }, 'e1e2e3', 1],
  ['an episode that its series has under another id', { id: 'old' }, 'e1e2e3', 2],
  ['a series, whose card knows no episode', { id: 's1' }, 'e1e2e3', 0],
  ['a series as its card knows it', { shortSeries: { _id: 's1', title: 'Ten Floors Up' } }, 'e1e2e3', 0],
])('a link to %s', async (_name, params, order, start) => {
  const episodes = [3, 1, 2].map((shortReelEpisodeNo) => ({ _id: `e${shortReelEpisodeNo}`, title: 'Episode', shortReelEpisodeNo }));
  const found = { series: { _id: 's1', title: 'Ten Floors Up' }, episodes, selectedIndex: 2 };
  await answerWith({
    'GET drives/shortreels/getEpisodesbyEpisodeId/e1': found,
    'GET drives/shortreels/getEpisodesbyEpisodeId/e2': found,
    'GET drives/shortreels/getEpisodesbyEpisodeId/old': found,
    'GET drives/shortreels/episodes/s1': episodes,
  });
  const series = await shortSeries(params).read();
  expect([series?.series?.title, ids(series?.episodes), series?.start]).toEqual(['Ten Floors Up', order, start]);
});
