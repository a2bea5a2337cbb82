/*
 * Runs attempts to sign in and the entry into a session against a back end whose answers
 * `answerWith` sets, and judges them by the requests sent, what is stored and which events the bus
 * carries. Two listeners fill one list of events for the whole run; it is emptied before a test,
 * together with the storage and the authorization. Part of the work goes on unawaited, so some
 * requests are waited for, and the last cases run on a fake clock.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { eventBus } from '../base/eventBus';
import { push } from '../platform/push';
import { SDK } from '../services/base/SDK';
import { User } from '../services/clients/User';
import { NativeStorage } from '../services/store/NativeStorage';
import { storedUser } from '../services/store/session';
import { beginSignIn } from './beginSignIn';
import { enterSession, savePlatformAndCountry } from './enterSession';
import { LoginProcessHandler } from './LoginProcessHandler';

const events: string[] = [];
for (const event of ['LOGIN', 'LOGOUT'] as const) eventBus.on(event, () => void events.push(event));
/**
 * She has a country but not this platform, so entering a session with her sends the platforms and
 * looks up no country.
 */
const asha = { _id: 'asha', token: 'hers', deviceId: 'new', platforms: ['android'], country: 'India' };

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  SDK.clearAuthorization();
  await NativeStorage.cleanDB();
  // Emptied in place, because the listeners hold on to this very array.
  events.length = 0;
});

let isFocused = true;
// The function in a row runs between the beginning of the attempt and its outcome. A cleared
// authorization is undefined and does not count as somebody else being in; "theirs" is set and
// differs from "before", so it does.
it.each([
  ['the newest', 'signedIn', () => undefined],
  ['one during which whoever was here has left', 'signedIn', () => SDK.clearAuthorization()],
  ['one that another followed', 'givenUp', () => void beginSignIn()],
  ['one whose screen was left', 'givenUp', () => void (isFocused = false)],
  ['one during which somebody has signed in in another tab', 'givenUp', () => SDK.setAuthorization('theirs')],
])('of several attempts to sign in %s is %s', async (_which, kind, meanwhile) => {
  // Leaving the device fails here, which keeps the request in the outbox, where its authorization
  // can be read.
  await answerWith({ 'DELETE ott/users/devices/late/user/asha': 500 });
  SDK.setAuthorization('before');
  isFocused = true;
  const take = beginSignIn({ navigate: () => undefined, isFocused: () => isFocused });
  // This has to follow `beginSignIn`, which notes its own number and the current authorization
  // when called. A second attempt raises the counter, so the first is no longer the newest.
  meanwhile();
  expect(take({ kind: 'signedIn', user: { ...asha, deviceId: 'late' } }).kind).toBe(kind);
  // A login that nobody goes on with is given back in its own name, however long that takes.
  const letters = () => NativeStorage.getItem<object[]>('outbox');
  // Nobody awaits `leaveDevice`, hence the waiting. The letter carries the token of the outcome,
  // not the "before" or "theirs" of the current header.
  if (kind === 'givenUp') await vi.waitFor(async () => expect(await letters()).toMatchObject([{ authorization: 'hers' }]));
  else expect(await letters()).toBeNull();
});

it.each([
  ['somebody else', { _id: 'ravi', token: 'his', deviceId: 'old' }, ['DELETE ott/users/devices/old/user/ravi']],
  ['herself on another login', { _id: 'asha', token: 'earlier', deviceId: 'old' }, ['DELETE ott/users/devices/old/user/asha']],
  ['herself on the same', { _id: 'asha', token: 'earlier', deviceId: 'new' }, []],
])('whoever signs in after %s leaves no login behind', async (_whom, before, left) => {
  const sent = await answerWith(Object.fromEntries([...left, 'PUT ott/users/asha/platforms'].map((name) => [name, true])));
  // `leaveEarlierSession` finds this user and login in the storage and compares both with the
  // newcomer's.
  await User.saveAuthDetails(before);
  const identify = vi.spyOn(push, 'identify');
  // `refreshUserAuth` has to return a promise, because `enterSession` calls `catch` on its result.
  const context = { checkAuthStatus: vi.fn(), initializeSocket: vi.fn(), refreshUserAuth: vi.fn(async () => undefined) };
  expect(await enterSession(asha, context as never)).toBe(true);
  expect(await storedUser()).toMatchObject({ _id: 'asha' });
  // From here on the app knows her, and this device hears when it is signed out elsewhere.
  expect(Object.values(context).map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
  expect(context.initializeSocket).toHaveBeenCalledWith('asha');
  // What is kept for one person goes with them, and their notifications too.
  const isOther = before._id !== asha._id;
  expect(events).toEqual(isOther ? ['LOGOUT', 'LOGIN'] : ['LOGIN']);
  expect(identify.mock.calls).toEqual(isOther ? [[null], ['asha']] : [['asha']]);
  identify.mockRestore();
  // The filter lets "new" through as well, so signing out the login just made would fail the
  // comparison too.
  await vi.waitFor(() => expect(sent.filter(({ name }) => /^DELETE.*(old|new)/.test(name)).map(({ name }) => name)).toEqual(left));
  // The back end learns of a platform that is new to it, and keeps the others.
  expect(sent.find(({ name }) => name.endsWith('platforms'))?.body).toEqual({ platforms: ['android', 'web'] });
});

it('the back end learns where a newcomer comes from, and not where others travel', async () => {
  const PLACE = { 'GET payment/currency/get-local-currency': { country: 'Spain' } };
  const sent = await answerWith({ ...PLACE, 'PUT ott/users/new/country': true });
  // With a country and the web platform on record there is nothing to send. The newcomer in the
  // next call lacks only the country.
  savePlatformAndCountry({ ...asha, platforms: ['web'] });
  savePlatformAndCountry({ _id: 'new', platforms: ['web'] });
  await vi.waitFor(() => expect(sent.find(({ name }) => name.endsWith('country'))).toMatchObject({ body: { country: 'Spain' } }));
  expect(sent.filter(({ name }) => name.startsWith('PUT')).map(({ name }) => name)).toEqual(['PUT ott/users/new/country']);
});

// The second column is how many milliseconds the choices take, against a patience of 3000. At 1000
// they are in before the one LOGIN; at 9000 LOGIN comes first at 3000 and again with the choices,
// unless the stay has ended by then.
it.each([
  ['soon are there before home is', 1000, () => undefined, 1],
  ['late bring home anew', 9000, () => undefined, 2],
  ['after she has gone change nothing', 9000, () => SDK.clearAuthorization(), 1],
])('choices that she made elsewhere and that come %s', async (_when, takes, meanwhile, times) => {
  await answerWith({ 'PUT ott/users/asha/platforms': true });
  // The clock is replaced before `enterSession` starts, so that its pause and the delay of the
  // choices both run on it.
  vi.useFakeTimers();
  const taking = vi
    .spyOn(LoginProcessHandler, 'handleProcessAfterLogin')
    .mockImplementation(() => new Promise((resolve) => setTimeout(resolve, takes, true)));
  const entering = enterSession(asha);
  await vi.advanceTimersByTimeAsync(900);
  expect(events).toEqual([]);
  // This makes 4900 in all: past the patience, and still short of 9000.
  await vi.advanceTimersByTimeAsync(4000);
  expect(events).toEqual(['LOGIN']);
  // Awaited only after the clock has moved on; earlier it would wait for timers that nobody
  // advances.
  expect(await entering).toBe(true);
  meanwhile();
  await vi.advanceTimersByTimeAsync(10000);
  expect(events).toHaveLength(times);
  taking.mockRestore();
  vi.useRealTimers();
});
