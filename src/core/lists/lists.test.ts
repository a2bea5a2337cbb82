/*
 * Checks the two viewer lists against a demo back end, and the list behind them on its own with
 * hand-made loads. The first kind goes through the contexts, whose lists live at module level and
 * carry over from test to test; that is why a test starts with a reset back end, a fresh sign-in
 * and a new read of My List. The second kind creates its own list, follows the session with it,
 * decides when and with what a load answers, and ends the following again. Requests recorded by
 * the demo and the spied toasts show what was sent and said.
 */
import { focusManager } from '@tanstack/react-query';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { startTestDemo } from '../../../demo/testDemo';
import { episodeId, ids } from '../../../demo/tinySeed';
import { eventBus } from '../../base/eventBus';
import { Toast } from '../../base/Toast';
import { SDK } from '../../services/base/SDK';
import { User } from '../../services/clients/User';
import { webEnvironment } from '../../services/environment/webEnvironment';
import type { ContentRecord, PlaylistRecord, UserRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { dataStore } from '../context/dataStore';
import { person } from '../context/person';
import { ContinueWatchingContext } from './ContinueWatchingContext';
import { createViewerList } from './createViewerList';
import { WatchLaterContext } from './WatchLaterContext';

// Nothing here navigates, and the container needs a device.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));

let demo: Awaited<ReturnType<typeof startTestDemo>>;
/** The back end refuses every change for as long as the task runs. */
async function refused<Answer>(task: () => Promise<Answer>): Promise<Answer> {
  // Reading still works meanwhile, since only these two methods get the fault. A list that stays
  // as it was is therefore not merely a list that could not be read.
  for (const method of ['POST', 'DELETE']) {
    await demo.ask('POST', '/__demo/faults', { body: { path: 'ott/', method, status: 500 } });
  }
  const answer = await task();
  await demo.ask('DELETE', '/__demo/faults');
  return answer;
}
/**
 * Gives the recorded requests whose path contains the text, whatever their method. Signing in and
 * reading My List before a test are recorded too, so callers narrow the result by path or method.
 */
const sent = async (path: string) => {
  const { body } = await demo.ask('GET', '/__demo/requests');
  return (body as { method: string; path: string; body: unknown }[]).filter((request) => request.path.includes(path));
};

const film = { _id: ids.film, title: 'Tom & Jerry', appId: ids.app } as ContentRecord;
const said = vi.spyOn(Toast, 'showInfo').mockImplementation(() => undefined);
const titles = ({ playlist }: { playlist: PlaylistRecord }) => playlist.content.map(({ _id }) => _id);

beforeAll(async () => {
  demo = await startTestDemo();
  dataStore.mount();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterAll(() => demo.close());

beforeEach(async () => {
  demo.reset();
  await demo.ask('DELETE', '/__demo/requests');
  said.mockClear();
  Object.assign(webEnvironment, { appId: ids.app, apiBaseUrl: `${demo.origin}/api/` });
  await NativeStorage.setItem('country-from-ip', 'India', true);
  const { data } = await demo.ask('POST', 'ott/users/login', { body: { username: 'asha@example.com', password: 'secret1' } });
  await User.saveAuthDetails(data);
  dataStore.set({ isUserAuthorized: true });
  // The list still holds what the test before left in it, and reading needs the sign-in above, so
  // this comes last.
  await WatchLaterContext.get().fetchWatchLaterPlaylist();
});

it('My List says "added" and "removed" only when that is so', async () => {
  const { addToWatchLater, alreadyInWatchLater, removeFromWatchLater, fetchWatchLaterPlaylist } = WatchLaterContext.get();
  // The refusal ends the operation before its toast and before the list is touched.
  expect(await refused(() => addToWatchLater(film))).toBe(false);
  expect(said).not.toHaveBeenCalled();

  expect(await addToWatchLater(film)).toBe(true);
  // Before the list has been read again, and whatever a record says that was read before.
  expect(alreadyInWatchLater({ ...film, isAddedToWatchLater: false })).toBe(true);
  await fetchWatchLaterPlaylist();
  expect(alreadyInWatchLater(film)).toBe(true);

  expect(await refused(() => removeFromWatchLater(film))).toBeUndefined();
  expect(alreadyInWatchLater(film)).toBe(true);

  // On another day its record knows that it is kept.
  const token = SDK.headers.authorization;
  // Ending the stay empties the set of items changed here, so the record's own word counts again.
  // The token goes back at once because the removal below needs it.
  SDK.clearAuthorization();
  SDK.setAuthorization(token);
  expect((await removeFromWatchLater(film))?.content).toEqual([]);
  const asRead = { ...film, isAddedToWatchLater: true };
  // The second record still claims to be kept, but the removal has marked its id as changed here,
  // so the list decides, and the list is empty.
  expect([film, asRead].map(alreadyInWatchLater)).toEqual([false, false]);
  expect(said.mock.calls).toEqual([['Added to My List'], ['Removed from My List']]);

  // What was read for the next one was read after that.
  SDK.clearAuthorization();
  // With that mark gone the record is believed again, although the list does not have the film.
  expect(alreadyInWatchLater(asRead)).toBe(true);
});

it('a guest is told to sign in, in the words of the theme', async () => {
  dataStore.set({ isUserAuthorized: false });
  expect(await WatchLaterContext.get().addToWatchLater(film)).toBe(false);
  expect(said).toHaveBeenCalledWith('Login first..!');
  // Their session has ended, and the app has not heard of it yet.
  dataStore.set({ isUserAuthorized: true });
  // The flag lets the call past the guest check, so it is the missing stored user that must keep a
  // request from going out. The answer is false without a toast.
  await NativeStorage.removeItem('user');
  said.mockClear();
  expect(await WatchLaterContext.get().addToWatchLater(film)).toBe(false);
  expect(said).not.toHaveBeenCalled();
  expect((await sent('ott/watch-later')).filter(({ method }) => method === 'POST')).toEqual([]);
});

it('continue watching keeps the place, and teaches the back end an unknown length', async () => {
  const { addToContinueWatching, isVideoAddedToContinueWatching, removeFromContinueWatching } = ContinueWatchingContext.get();
  const known = { _id: episodeId(1, 1), title: 'Episode 1', videoMetadata: { duration: 600 } } as ContentRecord;
  await addToContinueWatching({ ...film, currentTime: 62 }, 900);
  // The item already has a length of 600, so the 601 found by the player is not sent. The film
  // above has none, which leaves its 900 as the only patch.
  await addToContinueWatching({ ...known, currentTime: 30 }, 601, ids.firstSeason, ids.series);
  expect(isVideoAddedToContinueWatching(film._id)).toBe(62);
  expect(isVideoAddedToContinueWatching('other')).toBeUndefined();
  // Whatever the back end returns is all that a press on the episode knows of its series.
  expect(ContinueWatchingContext.get().playlist.content[0]).toMatchObject({ seriesId: ids.series, seasonId: ids.firstSeason });
  expect((await sent('/patch')).map(({ body }) => body)).toEqual([{ videoMetadata: { duration: 900 } }]);

  await removeFromContinueWatching(film);
  expect(titles(ContinueWatchingContext.get())).not.toContain(film._id);
});

it('whoever signs in again after their session has ended goes on where they left the film', async () => {
  const { addToContinueWatching, isVideoAddedToContinueWatching } = ContinueWatchingContext.get();
  // Both are taken before the sign-out, since the same person has to come back with them further
  // down.
  const { user, token } = { user: await NativeStorage.getItem<UserRecord>('user'), token: SDK.headers.authorization };
  dataStore.set({ user });
  person.expectBack();
  await User.dropAuthDetails();
  dataStore.set({ user: null, isUserAuthorized: false });
  // While somebody is expected back, their item is not put into the list on show, so the film
  // cannot be found there yet.
  await addToContinueWatching({ ...film, currentTime: 5400 }, 7200);
  expect(isVideoAddedToContinueWatching(film._id)).toBeUndefined();

  await User.saveAuthDetails({ ...user!, token });
  dataStore.set({ user, isUserAuthorized: true });
  eventBus.emit('LOGIN');
  // Gives the test something to wait for: for a known viewer this ends in a new read of the list,
  // and that read first waits until the outbox has settled.
  await addToContinueWatching({ _id: ids.series } as ContentRecord);
  expect(isVideoAddedToContinueWatching(film._id)).toBe(5400);
});

it('what somebody keeps as they leave is not put into the list of whoever comes next', async () => {
  // `get` gives the playlists as they are at this moment, which serve as the picture to compare
  // with at the end.
  const [kept, begun] = [WatchLaterContext.get(), ContinueWatchingContext.get()];
  await demo.ask('POST', '/__demo/faults', { body: { path: 'ott/watch-later', method: 'POST', delay: 500 } });
  // One change succeeds late and the other fails late, so both ways of ending are met after the
  // sign-out.
  await demo.ask('POST', '/__demo/faults', { body: { path: 'ott/continue', method: 'POST', delay: 500, status: 500 } });
  const changes = [kept.addToWatchLater(film), begun.addToContinueWatching({ ...film, currentTime: 62 }, 900)];
  const areSent = async () =>
    (await sent('-watching')).length + (await sent('watch-later')).filter(({ method }) => method === 'POST').length;
  // Signing out any earlier could come before the requests have left, and then nothing would be
  // under way to arrive late.
  await vi.waitFor(async () => expect(await areSent()).toBe(2));
  SDK.clearAuthorization();
  await Promise.all(changes);
  expect([WatchLaterContext.get().playlist, ContinueWatchingContext.get().playlist]).toEqual([kept.playlist, begun.playlist]);
  expect(said).not.toHaveBeenCalled();
});

it.each(['all', 'the newest'])('an answer with %s from before a sign-out is not shown after it', async (part) => {
  vi.useFakeTimers();
  // Holds the resolver of the latest load, so the test decides when that request is answered.
  let answer: (playlist: PlaylistRecord) => void = () => undefined;
  const mine = { _id: 'watch_later', name: 'Mine', status: 1, content: [film] };
  const load = () => new Promise<PlaylistRecord>((resolve) => (answer = resolve));
  const newest = part === 'all' ? undefined : { count: 30, load };
  const list = createViewerList({ _id: 'watch_later', name: 'Watch Later', load, newest });
  const end = list.follow();
  await vi.advanceTimersByTimeAsync(500);
  answer(mine);
  await vi.advanceTimersByTimeAsync(0);
  expect(list.get()).toEqual(mine);

  // The first read was turn 1. Signing in raises the count to 2 and its read takes 3, then signing
  // out makes it 4. The answer belongs to turn 3 and is dropped.
  eventBus.emit('LOGIN');
  eventBus.emit('LOGOUT');
  answer(mine);
  await vi.advanceTimersByTimeAsync(0);
  expect(list.get()).toEqual({ ...mine, content: [] });
  end();
  vi.useRealTimers();
});

it('a long list shows by its newest titles, and is read whole when somebody asks for another one', async () => {
  const titles = Array.from({ length: 90 }, (_none, index) => ({ _id: `t${index}` }) as ContentRecord);
  let kept = titles;
  const playlist = (content: ContentRecord[]) => ({ _id: 'watch_later', name: 'Mine', content }) as PlaylistRecord;
  const load = vi.fn(async () => playlist(kept));
  const newest = { count: 30, load: vi.fn(async () => playlist(kept.slice(0, 30))) };
  const list = createViewerList({ _id: 'watch_later', name: 'Watch Later', load, newest });
  const end = list.follow();
  const shows = (ids: string[]) => vi.waitFor(() => expect(list.get().content.map(({ _id }) => _id)).toEqual(ids));
  const idsOf = (records: ContentRecord[]) => records.map(({ _id }) => _id);
  await shows(idsOf(titles.slice(0, 30)));
  expect(list.has('t3')).toBe(true);
  expect(load).not.toHaveBeenCalled();

  // Both ask at once, and one request answers them.
  expect([list.has('t80'), list.has('t81')]).toEqual([false, false]);
  await shows(idsOf(titles));
  expect(list.has('t80')).toBe(true);
  expect(load).toHaveBeenCalledTimes(1);

  // Elsewhere one was added, and one of the newest taken out.
  kept = [{ _id: 'new' } as ContentRecord, ...titles.filter(({ _id }) => _id !== 't2')];
  await list.refresh();
  await shows(idsOf(kept));
  expect(load).toHaveBeenCalledTimes(1);

  // What is kept here stands first, and once.
  list.put({ _id: 't7' } as ContentRecord);
  kept = [{ _id: 't7' } as ContentRecord, ...kept.filter(({ _id }) => _id !== 't7')];
  await shows(idsOf(kept));

  // In another tab an old one was taken out: whoever asks for it now is told that.
  const otherTab = new BroadcastChannel('vantor');
  otherTab.postMessage(null);
  kept = kept.filter(({ _id }) => _id !== 't80');
  // The message arrives later, and the first question after it still finds the old title while it
  // starts a new read. Asking has to go on until that read is in.
  await vi.waitFor(() => expect(list.has('t80')).toBe(false));
  otherTab.close();

  // A back end without such pages, and a list that has become short.
  newest.load.mockResolvedValue(playlist([]));
  kept = titles.slice(0, 4);
  await list.refresh();
  await shows(idsOf(kept));
  end();
});

it('a list is read when its viewer comes back to it, and its row has its place until it has come', async () => {
  vi.useFakeTimers();
  await NativeStorage.setItem('watch_later', 240);
  let kept = [film];
  const load = vi.fn(async () => ({ _id: 'watch_later', name: 'Mine', status: 1, content: kept }));
  const late = () => new Promise<void>((resolve) => setTimeout(resolve, 100)).then(load);
  const list = createViewerList({ _id: 'watch_later', name: 'Watch Later', load, loadFirst: late });
  const end = list.follow();
  await vi.advanceTimersByTimeAsync(50);
  // After 50 ms the stored height has been read, but the first load takes 100 ms, so the place is
  // still kept.
  expect(list.awaitedRoom()).toBe(240);
  await vi.advanceTimersByTimeAsync(100);
  expect(list.awaitedRoom()).toBe(0);

  // The start has just read it.
  await list.visit();
  expect(load).toHaveBeenCalledTimes(1);
  // A minute is far beyond the 5000 ms for which a read counts as new, so this visit reads again.
  await vi.advanceTimersByTimeAsync(60000);
  await list.visit();
  expect(load).toHaveBeenCalledTimes(2);
  // A heart elsewhere hears of it at once.
  const hear = vi.fn();
  const endHearing = list.subscribe(hear);
  list.put({ ...film, _id: 'another' });
  list.drop('another');
  endHearing();
  expect(hear).toHaveBeenCalledTimes(2);
  list.keepRoom(180);
  expect(await NativeStorage.getItem('watch_later')).toBe(180);
  kept = [];
  // Only a return to focus refreshes the list, so focus has to be lost first.
  focusManager.setFocused(false);
  focusManager.setFocused(true);
  await vi.advanceTimersByTimeAsync(10);
  expect(list.get().content).toEqual([]);
  // An empty list has no row, nor a place for one at the next start.
  expect(await NativeStorage.getItem('watch_later')).toBeNull();
  end();
  vi.useRealTimers();
});
