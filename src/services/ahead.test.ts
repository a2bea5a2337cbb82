/*
 * Tests what the start asks for ahead of the screens: the first title, the first channel and the
 * user's own lists. Each answer handler notes which authorization the request carried, so the
 * tests can tell in whose name it went out, how often, and who may still take the answer.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { SDK } from './base/SDK';
import { User } from './clients/User';
import { loadFirstChannel, takeFirstChannel, takeFirstChannels } from './firstChannel';
import { loadFirstList } from './firstLists';
import { loadFirstTitle, takeFirstTitle } from './firstTitle';
import { NativeStorage } from './store/NativeStorage';

/** The page has just been opened: what the device knows of its user has not reached any request yet. */
async function open(userId?: string) {
  await NativeStorage.cleanDB();
  if (userId) await User.saveAuthDetails({ _id: userId, token: `token of ${userId}` });
  // Leaves the token in storage alone, so a loader has to fetch it from there before it asks.
  SDK.clearAuthorization();
}
beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => undefined));

/**
 * Twice the 30000 ms for which an answer kept ahead counts as fresh.
 */
const MINUTE = 60000;
it.each([
  ['its page', 'v-f1-r1', 0, () => undefined, true],
  ['no other page', 'v-f2-r1', 0, () => undefined, false],
  ['nobody who comes later', 'v-f1-r1', MINUTE, () => undefined, false],
  ['nobody else', 'v-f1-r1', 0, () => SDK.clearAuthorization(), false],
])(
  'the title that a visitor has come for is asked for once, in their name, and given to %s',
  async (_whom, key, later, meanwhile, isGiven) => {
    const askedBy: unknown[] = [];
    const answer = () => {
      askedBy.push(SDK.headers.authorization);
      return { content: { _id: 'f1', title: 'Rain' } };
    };
    await answerWith({ 'POST zemblo/drives/videos/v-f1-r1': answer });
    await open('asha');
    // A path without a title, which must ask for nothing: `askedBy` holds one entry after both
    // calls.
    await loadFirstTitle('/search');
    await loadFirstTitle('/content/rain/v-f1-r1');
    // The request must be out before `meanwhile` runs, or clearing the authorization could change
    // who asks.
    await vi.waitFor(() => expect(askedBy).toEqual(['token of asha']));
    meanwhile();
    // Only the clock is moved, so promises and real timers go on working.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + later });
    // Taking uses up what was kept even if the key doesn't fit, which is why the last check holds
    // for every row.
    const taken = takeFirstTitle(key);
    vi.useRealTimers();
    expect((await taken)?.content?.title).toBe(isGiven ? 'Rain' : undefined);
    // Whoever comes back to it wants to see what is new.
    expect(takeFirstTitle('v-f1-r1')).toBeUndefined();
  },
);

it('home opens with the first channel and its user’s lists, each asked for once', async () => {
  const channels = ['c1', 'c2'].map((_id) => ({ _id, name: _id, playlists: [{ _id: 'p1' }] }));
  const askedBy = new Set<unknown>();
  const answer = (data: unknown) => () => {
    askedBy.add(SDK.headers.authorization);
    return data;
  };
  // Builds a new response for each call, since a body can be read only once.
  const list = () => answer(Response.json({ _id: 'continue_watching', content: [{ _id: 'f1', title: 'Rain' }] }))();
  const sent = await answerWith({
    'GET channels': answer(channels),
    'GET zemblo/channels/c1': answer(channels[0]),
    'GET ott/continue-watching/asha/playlist': list,
  });
  await open('asha');
  // Two calls at the same time have to share one request; `sent` below lists each address once.
  await Promise.all([loadFirstChannel(), loadFirstChannel()]);
  SDK.clearAuthorization();
  await open('asha');
  const lists = await Promise.all([loadFirstList('continue_watching'), loadFirstList('continue_watching')]);
  expect(lists.map((found) => found?.content.map(({ title }) => title))).toEqual([['Rain'], ['Rain']]);
  expect(sent.map(({ name }) => name)).toEqual(['GET channels', 'GET zemblo/channels/c1', 'GET ott/continue-watching/asha/playlist']);
  // A request sent before the stored token was applied would add a second entry.
  expect([...askedBy]).toEqual(['token of asha']);
  // By now their user has gone and come.
  expect([takeFirstChannel('c1'), takeFirstChannels()]).toEqual([undefined, undefined]);
});
