/*
 * Checks when the shared query client reads again or drops what it holds: on a return to the app,
 * a message from another tab, a sign-in or sign-out, and a creator event. The tests put queries
 * into it, play the event, and wait for the number of reads or the cached data to change. Where a
 * query carries `forAll` or `isLasting` in its `meta`, these flags decide the expected outcome.
 */
import { QueryObserver } from '@tanstack/react-query';
import { AppState, type AppStateStatus } from 'react-native';
import { expect, it, vi } from 'vitest';
import { eventBus } from '../../base/eventBus';

const listen = vi.spyOn(AppState, 'addEventListener');
/**
 * Loaded only after the spy is in place, so that listeners added while the module loads are
 * recorded for `become`.
 */
const { queryClient } = await import('./client');
const { readRecord } = await import('./useRecord');

// The toolkit tells what becomes of the app.
const become = (state: AppStateStatus) => listen.mock.calls.forEach(([name, tell]) => name === 'change' && tell(state));

it('whoever comes back, or changes something in another tab, sees what is their own anew, and the rest when it is old', async () => {
  const read = { own: vi.fn(async () => 1), everybodys: vi.fn(async () => 1), failed: vi.fn(() => Promise.reject(new Error('Down'))) };
  const ends = Object.entries(read).map(([name, queryFn]) =>
    new QueryObserver(queryClient, {
      queryKey: [name],
      queryFn,
      staleTime: 60000,
      meta: { forAll: name !== 'own' },
    }).subscribe(() => undefined),
  );
  const times = () => Object.values(read).map(({ mock }) => mock.calls.length);
  await vi.waitFor(() => expect(times()).toEqual([1, 1, 1]));
  become('background');
  become('active');
  // In the order own, everybody's, failed: the shared answer is younger than its 60 seconds and is
  // left alone, while the failed one has no answer to keep.
  await vi.waitFor(() => expect(times()).toEqual([2, 1, 2]));

  // A channel does not hear its own messages, so the other tab is played by a second channel of
  // the same name.
  const otherTab = new BroadcastChannel('vantor');
  otherTab.postMessage(null);
  await vi.waitFor(() => expect(times()).toEqual([3, 1, 3]));
  otherTab.close();
  ends.forEach((end) => end());
});

it('nothing that stays on the screen for the next viewer tells of the one before', async () => {
  const marks = { currentTime: 40, videosCurrentTime: { e1: 40 }, isAddedToWatchLater: true, isSubscribed: true };
  const title = (more: object) => ({ content: { _id: 'r', ...more, seasons: [{ content: [{ _id: 'e1', ...more }] }] } });
  await readRecord({ key: ['title'], read: async () => title(marks), forAll: true });
  await readRecord({ key: ['own'], read: async () => marks });
  eventBus.emit('LOGOUT');
  // The shared title keeps its ids and loses the marks at both depths; the private record goes
  // altogether.
  await vi.waitFor(() => expect(queryClient.getQueryData(['title'])).toEqual(title({})));
  expect(queryClient.getQueryData(['own'])).toBeUndefined();
});

it('what lasts is not read again for the next viewer, unless its first answer was still on its way', async () => {
  let arrive = () => {};
  const [here, passing] = [vi.fn(async () => 1), vi.fn(async () => 1)];
  // Each call replaces `arrive`, so after the second read it settles that one, and the first stays
  // open for good.
  const late = vi.fn(() => new Promise<number>((resolve) => (arrive = () => resolve(1))));
  const ends = [here, late, passing].map((queryFn, index) =>
    new QueryObserver<number>(queryClient, {
      queryKey: ['lasting', index],
      queryFn,
      staleTime: Infinity,
      meta: { forAll: true, isLasting: queryFn !== passing },
    }).subscribe(() => undefined),
  );
  await vi.waitFor(() => expect(queryClient.getQueryData(['lasting', 0])).toBe(1));
  eventBus.emit('LOGIN');
  await vi.waitFor(() => expect(late).toHaveBeenCalledTimes(2));
  arrive();
  await vi.waitFor(() => expect(queryClient.getQueryData(['lasting', 1])).toBe(1));
  expect([here.mock.calls.length, passing.mock.calls.length]).toEqual([1, 2]);
  ends.forEach((end) => end());
});

it.each(['SUBSCRIBE', 'UNSUBSCRIBE', 'STATUS_UPDATED'] as const)(
  'home offers what belongs to a creator who is followed: %s',
  async (news) => {
    await import('./channels');
    const read = vi.fn(async () => []);
    // Nobody observes this query, yet the event has to read it again: `refreshChannels` fetches
    // every match in the cache, on screen or not.
    await queryClient.fetchQuery({ queryKey: ['channels', news], queryFn: read });
    eventBus.emit(news);
    await vi.waitFor(() => expect(read).toHaveBeenCalledTimes(2));
  },
);
