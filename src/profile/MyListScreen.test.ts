/*
 * Calls MyListScreen with its parts replaced by plain names and checks which of list, shapes or
 * notice it chooses. One shared object plays the stored titles, the result of the request and the
 * navigation, so each case sets a few fields, draws once and reads the choice back.
 */
import type { ReactElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import { dataStore } from '../core/context/dataStore';
import MyListScreen from './MyListScreen';

const app = vi.hoisted(() => ({ titles: [] as object[], state: 'ready', asked: false, again: () => undefined, navigate: vi.fn() }));
vi.mock('../component/UI/gradient/LinearGradientWidget', () => ({ LinearGradientWidget: 'Ground' }));
vi.mock('../component/UI/header/ScreenHeader', () => ({ ScreenHeader: 'Header' }));
vi.mock('../component/UI/page/Notice', () => ({ Notice: 'Notice' }));
// Notes whether a query was handed over at all, which tells a list that is not asked for from one
// that is still loading.
vi.mock('../core/data/useRecord', () => ({ useRecord: (query?: object) => ((app.asked = Boolean(query)), app) }));
vi.mock('../core/lists/WatchLaterContext', () => ({
  useWatchLater: (pick: (list: object) => unknown) => pick({ playlist: { content: app.titles } }),
  wholeWatchLater: {},
}));
vi.mock('../routes/navigation', () => ({ useAppNavigation: () => app }));
vi.mock('../rows/viewerLists/ViewerLists', () => ({ WatchLaterPlaylist: 'List' }));
vi.mock('../rows/shapes/GridShapes', () => ({ GridShapes: 'Shapes' }));

interface Notice {
  retry?: unknown;
  action: { onPress: () => void };
}

function open(given: Partial<typeof app>, isUserAuthorized = true, status = 1) {
  // Titles and state start afresh for each case, but the navigate mock keeps its calls. That is
  // why the loop reads the last call right after pressing.
  Object.assign(app, { titles: [], state: 'ready' }, given);
  dataStore.set({ isUserAuthorized, configuration: { defaultPlaylists: { watchLater: { status } } } as never });
  const { draw } = createDrawing<object, { children: [ReactElement, ReactElement<Notice>] }>(MyListScreen);
  // The header is the first child, and the second is the part that changes.
  return draw({}).children[1];
}

beforeEach(() => dataStore.mount());

it('shows what was kept, what is on its way, and otherwise a way on', () => {
  expect(open({ titles: [{}] }).type).toBe('List');
  expect(open({ state: 'loading' }).type).toBe('Shapes');
  // The last two rows have a title in store and still expect the notice: one has the list switched
  // off by status 0, the other has nobody signed in.
  for (const [given, isSignedIn, status, leadsTo, mayRetry, isAsked] of [
    [{}, true, 1, 'home', false, true],
    [{ state: 'failed' }, true, 1, 'home', true, true],
    // An app may keep such a list and still not show it.
    [{ titles: [{}], state: 'loading' }, true, 0, 'home', false, false],
    [{ titles: [{}], state: 'failed' }, false, 1, 'login', false, false],
  ] as const) {
    const { type, props } = open(given as never, isSignedIn, status);
    props.action.onPress();
    expect([type, Boolean(props.retry), app.asked, app.navigate.mock.lastCall]).toEqual(['Notice', mayRetry, isAsked, [leadsTo]]);
  }
});
