/*
 * Checks what `usePlayerItem` makes of a film: ready, refused or failed, and where it leads the
 * viewer. The server's answer is set through `app.playable`, where undefined stands for no
 * connection, and a copy on the phone through `app.kept`. Warnings, navigation and changed
 * parameters all land in `app.done`, so an empty list proves that the viewer was left in peace.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { drawHook } from '../../tests/unit/draw';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import type { PlayerParams } from './choosePlayer';
import { usePlayerItem } from './usePlayerItem';

const app = vi.hoisted(() => ({
  done: [] as unknown[],
  playable: true as boolean | undefined,
  kept: undefined as string | undefined,
  isFocused: true,
  asked: 0,
}));
vi.mock('../base/Toast', () => ({ Toast: { showWarning: (text: string) => app.done.push(text) } }));
vi.mock('../core/data/contentDetails', () => ({
  // Nothing is at hand beforehand, so each film has to be loaded.
  shownContent: () => undefined,
  async loadDetailsFor() {
    app.asked += 1;
    // So long that it is seen to be read.
    await new Promise((resolve) => setTimeout(resolve, 20));
    if (app.playable === undefined) throw new Error('No answer');
    return { content: { _id: 'ferry', title: 'Night Ferry', playable: app.playable } };
  },
}));
vi.mock('../core/utilities/NavigationUtility', () => ({
  NavigationUtility: {
    goBack: () => app.done.push('back'),
    // Notes which way the hook chose by what it passes on: a signed-in viewer goes back, a guest
    // to the sign-in.
    navigateToLoginOrGoBack: (_navigation: object, { isUserAuthorized }: { isUserAuthorized: boolean }) =>
      app.done.push(isUserAuthorized ? 'back' : 'sign in'),
  },
}));
vi.mock('../downloads/downloads', () => ({ downloads: { find: () => undefined }, addressOfDownload: async () => app.kept }));
const navigation = {
  isFocused: () => app.isFocused,
  setParams: (params: object) => app.done.push(params),
  addListener: () => () => undefined,
};
vi.mock('../routes/navigation', () => ({ useAppNavigation: () => navigation }));

function open(params: PlayerParams = {}) {
  // Later parameters win over earlier ones, so a test can replace even the id.
  const { now: item, draw } = drawHook((more: PlayerParams) => usePlayerItem({ id: 'v-ferry-x', ...params, ...more }));
  draw({});
  const is = (status: string) => vi.waitFor(() => expect(item.status).toBe(status), 5000);
  return { item, draw, is };
}

/** Where the viewer was led by now. */
const led = (way: string) =>
  vi.waitFor(() => {
    // Tried again until it holds. The list is emptied after a match only, so the next step starts
    // from nothing, and a second entry would make it fail.
    expect(app.done).toEqual([way]);
    app.done.length = 0;
  });
const signIn = (isUserAuthorized: boolean) => dataStore.set({ isUserAuthorized });

beforeEach(() => {
  queryClient.clear();
  // Without this a failed load would be repeated first, and the status "failed" would come late.
  queryClient.setDefaultOptions({ queries: { ...queryClient.getDefaultOptions().queries, retry: false } });
  Object.assign(app, { done: [], playable: true, kept: undefined, isFocused: true, asked: 0 });
  dataStore.mount();
  signIn(true);
});

it('a film that is open plays, and is asked for once more when its address has run out', async () => {
  // Its copy on the phone waits until there is no connection.
  app.kept = 'file:ferry';
  const { item, is } = open();
  await is('ready');
  expect([item.item?.key, item.film?.title, app.done]).toEqual(['v-ferry-x', 'Night Ferry', []]);
  // The count of requests shows that the address is really fetched anew and not taken from the
  // cache.
  item.openAgain();
  await vi.waitFor(() => expect(app.asked).toBe(2));
});

it('whoever may not watch it is led back, a guest to the sign-in, and from there back when they have changed their mind', async () => {
  app.playable = false;
  await open().is('refused');
  await led('back');
  signIn(false);
  const { item, is } = open();
  await is('refused');
  await led('sign in');
  // Still a guest and still refused: the second refusal leads back and not to the sign-in again,
  // which would hold the viewer in a circle.
  await item.retry();
  await vi.waitFor(() => expect(app.done).toEqual(['back']));
});

it('whoever has signed in or paid meanwhile stays while it is asked again', async () => {
  app.playable = false;
  signIn(false);
  const { item, is } = open();
  await is('refused');
  await led('sign in');
  // Both change before the retry, as when someone returns from signing in; nothing may be noted,
  // since the viewer stays.
  signIn(true);
  app.playable = true;
  await item.retry();
  await is('ready');
  expect(app.done).toEqual([]);
});

it('whose access ends in the middle reads so; a trailer stays open to everybody', async () => {
  const { item, is } = open();
  await is('ready');
  // The film was ready before, so this refusal gets a warning ahead of the way back, unlike one at
  // the opening.
  app.playable = false;
  await item.retry();
  await is('refused');
  expect(app.done.splice(0)).toEqual(['Your access to this title has ended', 'back']);
  // `playable` is still false here: a trailer gets ready in spite of it.
  await open({ trailer: true }).is('ready');
  expect(app.done).toEqual([]);
});

it.each([
  ['plays from the phone when it lies there', 'file:ferry', [{ offlineVideoUri: 'file:ferry' }]],
  ['waits for its viewer to try again when it does not', undefined, []],
])('without a connection a film %s', async (_what, kept, done) => {
  // With `playable` undefined the load throws, which is how a missing connection looks to the
  // hook.
  Object.assign(app, { playable: undefined, kept });
  await open().is('failed');
  // Time for anything late to arrive; otherwise the empty list of the second case would prove
  // little.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(app.done).toEqual(done);
});
