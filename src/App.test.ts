/*
 * Opens the whole app with its start-up steps replaced by recorders, and checks which of them run,
 * in what order and after which events. The replaced steps push their names to the shared list
 * `steps.taken`, which is emptied before each test. Payments, sign-on and the shell's views are
 * mocked as modules, while storage, the event bus and the data store are the real ones and carry
 * state from one test to the next unless it is reset. Storage is cleaned before each test for that
 * reason.
 */
import { AppState } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../tests/unit/backEnd';
import { openScreen } from '../tests/unit/screen';
import { later, soon, stopTime } from '../tests/unit/time';
import { beViewer } from '../tests/unit/viewer';
import App from './App';
import { eventBus } from './base/eventBus';
import { PlatformUtility } from './base/PlatformUtility';
import { dataStore } from './core/context/dataStore';
import { audioSession } from './platform/audio';
import { errorReports } from './platform/errorReports';
import { launchAddress } from './platform/launchAddress';
import { push } from './platform/push';
import { splash } from './platform/splash';
import { pose } from './playback/usePose';
import { SDK } from './services/base/SDK';
import { NativeStorage } from './services/store/NativeStorage';
import { PAYMENTS_KEY } from './services/store/storageKeys';

/**
 * Vitest moves `vi.mock` above the imports, so what the factories use has to be hoisted as well.
 */
const steps = vi.hoisted(() => {
  const taken: string[] = [];
  const step = (name: string) => async () => void taken.push(name);
  return { taken, step, guards: [] as string[] };
});
vi.mock('./payments/earlierPayments', () => ({ resumePayments: steps.step('resumed'), forgetPayments: steps.step('forgotten') }));
vi.mock('./session/sso/atStart', () => ({
  signOnAtStart: { initializeSSO: steps.step('sign-on'), checkForUrlLogin: steps.step('page') },
}));
vi.mock('./shell/BottomNavigation', () => ({ BottomNavigation: () => null }));
vi.mock('./shell/start/DynamicStatusBar', () => ({ DynamicStatusBar: () => null }));
vi.mock('./shell/start/OnPhones', () => ({ default: () => 'phones only' }));
vi.mock('./platform/strayPresses', () => ({ strayPresses: { guard: () => void steps.guards.push('presses') } }));

beforeEach(async () => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  vi.spyOn(splash, 'hide').mockReturnValue(undefined);
  await NativeStorage.cleanDB();
  // Emptied in place, because the recorders hold on to this very array. `guards` is left alone:
  // `App.tsx` calls the guard once, as it is loaded, which is before the first test.
  steps.taken.length = 0;
});

it('payments that were left in the middle are taken up at the start and at a sign-in, and go with their buyer', async () => {
  await answerWith({});
  // A payment that is merely "ordered" doesn't count as under way, so the list below has no
  // "resumed" in it. The "paid" one that is added later makes the difference at the LOGIN.
  await NativeStorage.setItem(PAYMENTS_KEY, [{ state: 'ordered' }]);
  const { leave } = openScreen(App);
  // The second click of a double click meets nothing new.
  expect(steps.guards).toEqual(['presses']);
  await soon(() => expect(steps.taken).toEqual(['sign-on', 'page']));
  await NativeStorage.setItem(PAYMENTS_KEY, [{ state: 'ordered' }, { state: 'paid' }]);
  eventBus.emit('LOGIN');
  await soon(() => expect(steps.taken.at(-1)).toBe('resumed'));
  // Other credentials end the viewer's stay, and `App` forgets payments at that end. The storage
  // still has to hold some, or `forgetPayments` would not load its module.
  SDK.setAuthorization('another');
  await soon(() => expect(steps.taken.at(-1)).toBe('forgotten'));
  leave();
  SDK.clearAuthorization();
  // The next run takes up what the last one left.
  await NativeStorage.setItem(PAYMENTS_KEY, [{ state: 'paid' }]);
  steps.taken.length = 0;
  openScreen(App);
  await soon(() => expect(steps.taken).toEqual(expect.arrayContaining(['resumed', 'page'])));
  await NativeStorage.removeItem(PAYMENTS_KEY);
});

// The third column is what has run after 5 seconds, in order; the fourth is what the next 10
// seconds add.
it.each([
  ['a browser', true, ['sign-on', 'page', 'user'], []],
  ['a phone', false, ['push', 'sound', 'page', 'user'], ['question']],
])('%s readies one thing after the other, and asks nothing before its viewer has seen something', async (_where, isWeb, first, then) => {
  vi.spyOn(PlatformUtility, 'isWeb').mockReturnValue(isWeb);
  vi.spyOn(PlatformUtility, 'isNative').mockReturnValue(!isWeb);
  vi.spyOn(audioSession, 'prepare').mockImplementation(steps.step('sound'));
  vi.spyOn(push, 'start').mockImplementation(steps.step('push'));
  vi.spyOn(push, 'askPermission').mockImplementation(steps.step('question') as never);
  // The answer is a function here, so "user" is noted when the request for it arrives.
  await answerWith({ 'GET ott/users/asha/packages/max-device-quality': steps.step('user') });
  const name = vi.spyOn(errorReports, 'setUser');
  await beViewer('asha');
  await NativeStorage.setItem('configuration', { _id: 'app', oneSignalId: 'o1' }, true);
  const turn = vi.spyOn(pose, 'turn').mockReturnValue(undefined);
  vi.spyOn(launchAddress, 'read').mockResolvedValue(isWeb ? null : 'https://lumen.example/packages');
  // The store outlives a case, so a flag set by an earlier one would otherwise still be there.
  dataStore.set({ isAppOpenByDeepLink: false });
  // Time stops before the app opens, so that the timers of its start are moved by `later`.
  stopTime();
  const { words } = openScreen(App);
  expect(turn).toHaveBeenCalledWith('portrait');
  await later(5000);
  // `splice(0)` returns the steps and empties the list at once, which leaves the second check with
  // the later ones alone.
  expect(steps.taken.splice(0)).toEqual(first);
  await later(10000);
  expect(steps.taken).toEqual(then);
  expect(dataStore.get().isAppOpenByDeepLink).toBe(!isWeb);
  expect([words(), name.mock.calls[0]]).toEqual([isWeb ? '' : 'phones only', [expect.objectContaining({ userId: 'asha' })]]);
});

it('a running app follows its viewer: into another tab, to another country', async () => {
  // Holds the listener that was registered last, so that the test can play the part of the system
  // and announce a state.
  let hear = (_state: string) => {};
  vi.spyOn(AppState, 'addEventListener').mockImplementation(
    (_event, listener) => ((hear = listener as typeof hear), { remove() {} }) as never,
  );
  const sent = await answerWith({ 'GET ott/users/asha': { _id: 'asha', status: 1, verified: true } });
  await beViewer();
  const entered = vi.fn();
  const end = eventBus.on('LOGIN', entered);
  openScreen(App);
  await soon(() => expect(steps.taken).toEqual(['sign-on', 'page']));
  // Browsers send `storage` events to the other tabs and not to the one that wrote, so the test
  // has to send it by hand, with the fields that a real one has.
  const tell = () =>
    window.dispatchEvent(Object.assign(new Event('storage'), { storageArea: window.localStorage, key: 'vantor-secure:authorization' }));
  // Somebody has left there.
  tell();
  // That nothing happens can't be polled for: `soon` would be content at its first look. So a
  // fixed stretch of real time passes first.
  await new Promise((resolve) => setTimeout(resolve, 30));
  expect(entered).not.toHaveBeenCalled();
  await NativeStorage.setItem('user', { _id: 'asha', status: 1, verified: true });
  tell();
  // The number of calls is compared too: one sign-in elsewhere must give exactly one LOGIN here.
  await soon(() => expect([dataStore.get().user?._id, entered.mock.calls.length]).toEqual(['asha', 1]));
  end();
  const lists = ['GET ott/watch-later/asha/playlist', 'GET ott/continue-watching/asha/playlist'];
  await soon(() => expect(sent.map(({ name }) => name)).toEqual(expect.arrayContaining(lists)));
  for (const [state, country] of [
    ['active', 'India'],
    ['inactive', null],
    ['background', null],
  ] as const) {
    // Stored anew in each round, since leaving the foreground removes it. "active" has to leave it
    // in place.
    await NativeStorage.setItem('country-from-ip', 'India');
    hear(state);
    await soon(async () => expect(await NativeStorage.getItem('country-from-ip')).toBe(country));
  }
});
