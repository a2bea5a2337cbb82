/*
 * These tests cover what stands around the stack of screens: the start of the app, the splash,
 * fetching ahead, windows, the age question, the head of the page and the foot. The parts are
 * drawn for real, while screens' code, platform calls and a few children are replaced by spies or
 * plain words. State lives in the shared `dataStore` and in mocks, so the setup before each test
 * restores the mocks and a test that changes the store may have to put it back. Tests about delays
 * stop the clock; the others wait for real.
 */
import { NavigationContainerRefContext } from '@react-navigation/core';
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { openScreen } from '../../tests/unit/screen';
import { later, soon, stopTime } from '../../tests/unit/time';
import { wear } from '../../tests/unit/wear';
import { PlatformUtility } from '../base/PlatformUtility';
import { MissingCode } from '../component/UI/loadedScreen';
import { dataStore } from '../core/context/dataStore';
import { knownContent } from '../core/utilities/knownContent';
import { documentHead } from '../platform/documentHead';
import type { MetaTag } from '../platform/documentHead/contract';
import { pageHistory } from '../platform/pageHistory';
import { screenCapture } from '../platform/screenCapture';
import { splash } from '../platform/splash';
import * as page from '../services/environment/pageConfiguration';
import * as renewal from '../services/environment/renewPage';
import * as firstChannel from '../services/firstChannel';
import { NativeStorage } from '../services/store/NativeStorage';
import AdultContentModal from './AdultContentModal';
import { BottomNavigation } from './BottomNavigation';
import { Foot } from './Foot';
import MetaDataComponent from './MetaDataComponent';
import { Overlays } from './Overlays';
import { SCREENS, ScreenShapes } from './screens';
import { SilentTitle } from './SilentTitle';

/**
 * A holder, because the mock is set up once while each test needs its own error. The component
 * reads it when drawn, so it has to be filled before the window opens.
 */
const cities = vi.hoisted(() => ({ failure: undefined as unknown }));
vi.mock('../choices/cities/CitiesMenu', () => ({
  default() {
    throw cities.failure;
  },
}));

// What stands around the stack of screens. Journeys see the stack.
vi.mock('../core/hooks/useInPieces', () => ({ useInPieces: () => false }));

// The words end in a space, so that those standing side by side join into one string that also
// shows their order.
vi.mock('../chrome/tabs/TabBar', () => ({ TabBar: () => 'tabs ' }));
vi.mock('../chrome/tabs/DownloadBanner', () => ({ DownloadBanner: () => 'app ' }));
vi.mock('../audio/MiniAudioPlayer', () => ({ default: () => 'music ' }));

const fetched: string[] = [];

beforeEach(() => {
  vi.useRealTimers();
  // This has to come before the spies below, or it would undo them.
  vi.restoreAllMocks();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  vi.spyOn(splash, 'hide').mockReturnValue(undefined);
  vi.spyOn(ScreenShapes, 'preload').mockResolvedValue(undefined as never);
  fetched.length = 0;
  for (const name of Object.keys(SCREENS) as (keyof typeof SCREENS)[])
    vi.spyOn(SCREENS[name], 'preload').mockImplementation(async () => {
      fetched.push(name);
      // One failure in the middle of the row shows whether those after it are still fetched.
      if (name === 'search') throw new Error('no connection');
      return undefined as never;
    });
  wear();
});

it('an app whose configuration does not come offers another try, after a moment', async () => {
  stopTime();
  const reload = vi.spyOn(page, 'reloadPage').mockReturnValue(undefined as never);
  const { press, words } = openScreen(BottomNavigation);
  // The patience is 6000 milliseconds: nothing at 5000, the notice at 7000.
  await later(5000);
  expect(words()).toBe('');
  await later(2000);
  expect(words()).toContain('The app could not be loaded.');
  press('Try again');
  // Reloading is the browser's way to another try, as the configuration comes with the page there.
  expect(reload).toHaveBeenCalledOnce();
});

// The last column lists the arguments of each call. An empty list means that the platform isn't
// touched at all, which differs from `[[false]]`, where blocking is lifted expressly.
it.each([
  ['an Android phone unless the theme allows it', 'isAndroid', undefined, [[true]]],
  ['no Android phone where the theme allows it', 'isAndroid', true, [[false]]],
  ['no iPhone unless the theme forbids it', 'isIOS', undefined, []],
  ['an iPhone where the theme forbids it', 'isIOS', false, [[true]]],
] as const)('the screen is kept from pictures on %s', (_where, platform, screenShots, calls) => {
  vi.spyOn(PlatformUtility, platform).mockReturnValue(true);
  const block = vi.spyOn(screenCapture, 'setBlocked').mockReturnValue(undefined);
  wear({ screenShots } as never);
  openScreen(BottomNavigation);
  expect(block.mock.calls).toEqual(calls);
});

it('the logo stays over home until its first rows are there, and over other pages for a moment', async () => {
  stopTime();
  // Replaced by each new promise's resolver, so calling it answers the latest request for the
  // first channel.
  let arrive = () => {};
  vi.spyOn(firstChannel, 'loadFirstChannel').mockImplementation(() => new Promise((resolve) => (arrive = resolve as never)));
  const isHidden = async (name: string, milliseconds: number, arrives = false) => {
    // One test opens the app several times, and an earlier hiding must not count for the next.
    vi.mocked(splash.hide).mockClear();
    const { leave } = openScreen(BottomNavigation);
    // The route is put in place after opening and before time moves on, so the check after the
    // delay finds it.
    Object.assign(dataStore.navigationRef.current!, { getCurrentRoute: () => ({ name }) });
    await later(600);
    if (arrives) arrive();
    await later(milliseconds);
    leave();
    return vi.mocked(splash.hide).mock.calls.length > 0;
  };
  // The awaits run one after another. Search is uncovered by 600 milliseconds; home is still
  // covered at 1600, but uncovered at 600 if its rows have come.
  expect([await isHidden('search', 0), await isHidden('home', 1000), await isHidden('home', 0, true)]).toEqual([true, false, true]);
  // The rows never come here, and 2600 milliseconds end the wait all the same.
  expect(await isHidden('home', 2000)).toBe(true);
});

it('the pages that most people open next are fetched once the first one is there', async () => {
  stopTime();
  openScreen(BottomNavigation);
  await later(4000);
  expect(fetched).toEqual(['home']);
  await later(2000);
  // 'more' and those after it follow although 'search' was refused. The order is part of what is
  // checked.
  expect(fetched).toEqual(['home', 'content', 'search', 'more', 'watch', 'login']);
});

// Both errors close the window and tell the same words, but missing code also asks once for a
// renewed page, which can't help a plain error.
it.each([
  ['that can not be drawn', new Error('broken'), 0],
  ['whose code is gone', new MissingCode('gone', async () => undefined), 1],
])('a window %s is closed with a word', async (_which, failure, renewals) => {
  cities.failure = failure;
  const renew = vi.spyOn(renewal, 'renewPage').mockResolvedValue(undefined as never);
  dataStore.set({ openCity: true });
  const { told } = openScreen(Overlays);
  await soon(() => expect(told).toEqual(['This page could not be opened']));
  // The flag has gone back to false, so the window can be opened again.
  expect([dataStore.get().openCity, renew.mock.calls.length]).toEqual([false, renewals]);
});

/**
 * A real pause, for the cases where nothing should appear: `soon` would be content with the empty
 * start and prove nothing.
 */
const moment = () => new Promise((resolve) => setTimeout(resolve, 30));
it('an app for adults asks once on each device, before home', async () => {
  const leave = vi.spyOn(pageHistory, 'leave');
  const go = { page: 'search', tell: () => {} };
  // The two methods that the dialog needs of a navigation container. `tell` keeps the listener, so
  // that the test can announce a new route itself.
  const container = {
    getCurrentRoute: () => ({ name: go.page }),
    addListener: (_event: string, tell: () => void) => ((go.tell = tell), () => undefined),
  };
  const open = () =>
    openScreen(() => createElement(NavigationContainerRefContext, { value: container as never }, createElement(AdultContentModal)));
  const { press, words } = open();
  await moment();
  expect(words()).toBe('');
  go.page = 'home';
  // Changing the page isn't enough, as the dialog learns of it through the listener.
  go.tell();
  await soon(() => expect(words()).toContain('Maturity 18+'));
  press('Ok');
  press('Cancel');
  // One of the two presses leaves. The dialog is still open afterwards, so 'Ok' without the age
  // being confirmed hasn't been taken for a yes.
  expect(leave).toHaveBeenCalledOnce();
  press('I am 18 or older');
  press('Ok');
  await soon(() => expect(words()).toBe(''));
  expect(await NativeStorage.getItem('agePopUp')).toBe(true);
  // The second opening finds the stored answer and stays empty, although the route is home from
  // the start.
  const again = open();
  await moment();
  expect(again.words()).toBe('');
});

it('the head of the page follows the screen, and waits for the title of a film', () => {
  wear({}, { appName: 'Lumen' } as never);
  const set = vi.spyOn(documentHead, 'setMeta').mockReturnValue(undefined);
  // The route's id holds more than the film's: 'v-f1-r1' leads to the film 'f1', under which the
  // title is remembered below.
  const go = { route: { name: 'content', params: { id: 'v-f1-r1' } } as object | undefined, tell: [] as (() => void)[] };
  const container = {
    getCurrentRoute: () => go.route,
    addListener: (_event: string, tell: () => void) => (go.tell.push(tell), () => undefined),
  };
  openScreen(() => createElement(NavigationContainerRefContext, { value: container as never }, createElement(MetaDataComponent)));
  const said = () => {
    go.tell.forEach((tell) => tell());
    // Taking the calls out with `splice(0)` leaves each look with its own.
    return set.mock.calls.splice(0).map(([tags, id]) => [(tags as MetaTag[]).find(({ name }) => name === 'og:title')?.content, id]);
  };
  // No tags are set while the film is unknown, in place of the app's name for a moment.
  expect(said()).toEqual([]);
  knownContent.remember({ _id: 'f1', title: 'Rain' });
  expect(said()[0]).toEqual(['Rain', 'f1']);
  go.route = { name: 'search' };
  // Without an entry for search or home the title falls back to the app's name, and no id goes
  // with it.
  expect(said()[0]).toEqual(['Lumen', undefined]);
  go.route = undefined;
  expect(said()).toEqual([]);
});

// The width of 390 or 1280 decides about the app's banner, and the theme can take it away as well.
// Without tabs the banner goes too.
it.each([
  ["a phone's browser", 390, {}, undefined, 'tabs app '],
  ['one with music', 390, {}, { _id: 's1' }, 'music tabs app '],
  ['a customer who does not offer the app there', 390, { showDownloadButton: { bottom: false } }, undefined, 'tabs '],
  ['a customer without tabs', 390, { bottomNavigation: false }, undefined, ''],
  ['a wide window', 1280, {}, undefined, 'tabs '],
])('under the screens of %s stands what belongs there', async (_where, width, theme, selectedTrack, words) => {
  wear(theme as never);
  dataStore.set({ selectedTrack });
  const foot = openScreen(() => createElement(Foot, { routes: [], tabs: [{ name: 'home' }], settled: true } as never), {}, width);
  await soon(() => expect(foot.words()).toBe(words));
  // The store outlives the test, and a track left in it would put music into the next row.
  dataStore.set({ selectedTrack: undefined });
});

it('a screen that shows no title has one for who hears it', () => {
  wear({}, { appName: 'Lumen' } as never);
  const said = (name: string, title?: string) => openScreen(() => createElement(SilentTitle, { route: { name }, title })).views('Text');
  // 'packages' shows its title itself, so nothing is added even though one is given. 'search' is
  // named after its route, and 'watch' by the title handed in.
  expect([said('search').length, said('packages', 'Plans'), said('watch', 'Rain')]).toEqual([
    1,
    [],
    [expect.objectContaining({ children: 'Rain' })],
  ]);
});
