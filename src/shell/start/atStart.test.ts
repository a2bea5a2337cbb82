/*
 * Runs the start-up parts against spied platform services: the notice of a lost connection, the
 * update page, the cover at the start and the user named in error reports. Where waiting matters,
 * time is stopped and moved on by hand, so the cases can step to either side of a time limit.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { openScreen } from '../../../tests/unit/screen';
import { later, stopTime } from '../../../tests/unit/time';
import { wear } from '../../../tests/unit/wear';
import { PlatformUtility } from '../../base/PlatformUtility';
import { DataContext } from '../../core/context/DataContext';
import { dataStore } from '../../core/context/dataStore';
import { WatchLaterContext } from '../../core/lists/WatchLaterContext';
import { errorReports } from '../../platform/errorReports';
import { network } from '../../platform/network';
import * as firstChannel from '../../services/firstChannel';
import { NativeStorage } from '../../services/store/NativeStorage';
import { AppLoader } from './AppLoader';
import { NoInternetInfo } from './NoInternetInfo';
import { nameReportedUser } from './reportedUser';
import UpdatePage from './UpdatePage';

beforeEach(() => {
  vi.useRealTimers();
  // Spies from the test before are undone here, which is why the console is muted again for each
  // test.
  vi.restoreAllMocks();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  wear();
});

it('a lost connection is told but where a film plays on, and all is read anew when it is back', async () => {
  stopTime();
  let report = (_isConnected: boolean) => {};
  const unwatch = vi.fn();
  // Keeps the component's listener, so that the test can report connection changes itself, and
  // returns the spy that must be called on unmount.
  vi.spyOn(network, 'watch').mockImplementation((listener) => ((report = listener), unwatch));
  const steps: string[] = [];
  const step = (name: string) => async () => void steps.push(name);
  // Taken before the spy is set, as the replacement would otherwise call itself. The spread keeps
  // the real toggleInternetConnection, so the store's flag still changes.
  const context = DataContext.get();
  vi.spyOn(DataContext, 'get').mockImplementation(() => ({
    ...context,
    getConfigData: step('look') as never,
    refreshUserAuth: step('user'),
  }));
  vi.spyOn(WatchLaterContext, 'get').mockReturnValue({ fetchWatchLaterPlaylist: step('list') } as never);
  const { leave, told, went } = openScreen(NoInternetInfo);
  let page = 'content';
  const listeners = new Set<() => void>();
  const goTo = (name: string) => {
    page = name;
    listeners.forEach((listener) => listener());
  };
  Object.assign(dataStore.navigationRef.current!, {
    getCurrentRoute: () => ({ name: page }),
    addListener: (_event: string, listener: () => void) => (listeners.add(listener), () => listeners.delete(listener)),
  });

  // First loss: 2000 ms is under the 3000 ms limit, so nothing is told, yet everything is read
  // anew.
  report(false);
  expect(dataStore.get().internetConnected).toBe(false);
  await later(2000);
  report(true);
  await later();
  expect([told, went, steps.splice(0), dataStore.get().internetConnected]).toEqual([[], [], ['look', 'user', 'list'], true]);

  // Second loss: 4000 ms is past the limit, so the toast comes, but this route holds the notice
  // back.
  page = 'watch';
  report(false);
  await later(4000);
  expect([told.splice(0), went]).toEqual([['You are not connected to internet'], []]);
  goTo('content');
  // The move to 'content' opened the notice and ended the listening, so this second move must not
  // open it again.
  goTo('home');
  expect(went.splice(0)).toEqual([['navigate', 'no-internet']]);
  report(true);
  await later();
  expect([told.splice(0), steps]).toEqual([['You are back online'], ['look', 'user', 'list']]);

  // Third loss: the connection returns while the film is still open, so leaving the film
  // afterwards opens no notice.
  page = 'watch';
  report(false);
  await later(4000);
  report(true);
  // No wait is needed before this: the listener is dropped before the first await in the handler.
  goTo('home');
  expect(went).toEqual([]);
  leave();
  expect(unwatch).toHaveBeenCalledOnce();
});

it('an update tells how much of it has come, and is closed where it may be', () => {
  const [onClose, onUpdate] = [vi.fn(), vi.fn()];
  for (const [progress, words] of [
    [0, ''],
    [40.4, 'Downloading: 40%'],
    [100, ''],
  ] as const) {
    const { leave, press, words: shown } = openScreen(() => createElement(UpdatePage, { progress, onUpdate, onClose }));
    // At 0 and at 100 no words may follow the button; 40.4 is rounded to 40.
    expect(shown().endsWith(`Update Now${words}`)).toBe(true);
    press('Update Now');
    press('Close');
    leave();
  }
  expect([onClose.mock.calls.length, onUpdate.mock.calls.length]).toEqual([3, 3]);
});

it('a phone covers its start until home is there, for a moment at most', async () => {
  // On the web the loader never draws a cover, so there would be nothing to test.
  vi.spyOn(PlatformUtility, 'isWeb').mockReturnValue(false);
  const connection = vi.spyOn(network, 'isConnected').mockResolvedValue(true);
  let arrive = () => {};
  // Each opened loader gets a promise of its own, and arrive settles the latest one.
  vi.spyOn(firstChannel, 'loadFirstChannel').mockImplementation(() => new Promise((resolve) => (arrive = resolve as never)));
  stopTime();
  const open = async () => {
    const { leave, views } = openScreen(AppLoader);
    // 1000 ms stays below the loader's limit of 1500 ms, so a cover gone by now was lifted by
    // something other than the timer.
    await later(1000);
    return { leave, isCovered: () => views('View').length > 0 };
  };
  const first = await open();
  expect(first.isCovered()).toBe(true);
  arrive();
  await later();
  expect(first.isCovered()).toBe(false);
  first.leave();
  // Here the channel never arrives: covered at 1000 ms, open at 2000 ms, so the timer did it.
  const second = await open();
  expect(second.isCovered()).toBe(true);
  await later(1000);
  expect(second.isCovered()).toBe(false);
  second.leave();
  // Without a connection the cover goes before the limit, though the channel is still pending.
  connection.mockResolvedValue(false);
  expect((await open()).isCovered()).toBe(false);
});

it.each([
  ['nobody', undefined, undefined],
  [
    'who has an address',
    { _id: 'asha', email: 'asha@example.com', mobile: '9', appId: 'app' },
    { username: 'anonymous', userId: 'asha', emailOrMobile: 'asha@example.com', appId: 'app' },
  ],
  [
    'who has a number alone',
    { _id: 'ravi', username: 'ravi', mobile: '9' },
    { username: 'ravi', userId: 'ravi', emailOrMobile: '9', appId: undefined },
  ],
])('an error report names %s', async (_whom, user, named) => {
  await NativeStorage.setItem('user', user);
  const name = vi.spyOn(errorReports, 'setUser');
  await nameReportedUser();
  // Comparing the whole call list also proves that nobody is passed on as an explicit undefined,
  // in exactly one call.
  expect(name.mock.calls).toEqual([[named]]);
});
