/*
 * Draws a component that does nothing but call `useFirstTab`, and checks two things: whether home
 * gives way, and which screen took its place. The hook's surroundings are mocked and read their
 * answers from the shared `app`, which is reset before each case and then overlaid with that
 * case's state. As the hook decides after a request, each case is drawn, waited for and drawn
 * again.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { useFirstTab } from './useFirstTab';

const app = vi.hoisted(() => ({
  isDesktop: false,
  isHomeOn: false,
  isFocused: true,
  tabs: [] as { name: string }[],
  channels: async (): Promise<object[]> => [],
  done: [] as unknown[],
}));
// The factory hands over the array itself, so the tests have to empty and refill this same one. A
// new array in `app.tabs` would not reach the hook.
vi.mock('../../chrome/tabs/bottomTabs', () => ({ BOTTOM_TAB_SCREENS: app.tabs }));
vi.mock('../../core/data/useIsSeen', () => ({ useIsSeen: () => true }));
vi.mock('../../core/form', () => ({ useIsDesktop: () => app.isDesktop }));
vi.mock('../../core/hooks/ThemeHooks', () => ({ useScreenEnabled: () => app.isHomeOn }));
vi.mock('../../core/utilities/NavigationUtility', () => ({
  NavigationUtility: { replaceScreen: (_navigation: object, ...to: unknown[]) => app.done.push(to) },
}));
vi.mock('../../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({ getBottomChannels: () => app.channels() });
  },
}));
/**
 * One object for all draws, because the hook's effect depends on it. A new one at each draw would
 * start the effect, and with it the request, again.
 */
const navigation = { isFocused: () => app.isFocused };
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => navigation }));

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  Object.assign(app, { isDesktop: false, isHomeOn: false, isFocused: true, channels: async () => [], done: [] });
  app.tabs.length = 0;
});

const channels = async () => [
  { _id: 'films', name: 'Films & more' },
  { _id: 'news', name: 'News' },
];
const search = [{ name: 'search' }];

// The last case tells `givesWay` and `done` apart: once the viewer is on another screen, `leave`
// answers true without replacing anything, so home still gives way but `done` stays empty. Where
// the only tab is home, or the request fails, `isOnlyScreen` becomes true and home is kept.
it.each<[string, Partial<typeof app>, { name: string }[], { givesWay: boolean; done: unknown[] }]>([
  ['stays where it is wanted', { isHomeOn: true, channels }, search, { givesWay: false, done: [] }],
  ['stays on a desktop', { isDesktop: true, channels }, search, { givesWay: false, done: [] }],
  [
    'gives way to the first channel',
    { channels },
    search,
    { givesWay: true, done: [['channel', { channelId: 'films', title: 'films--more' }]] },
  ],
  ['gives way to the first tab', {}, search, { givesWay: true, done: [['search']] }],
  ['stays where nothing else is', {}, [{ name: 'home' }], { givesWay: false, done: [] }],
  ['stays when nobody can tell', { channels: () => Promise.reject(new Error('500')) }, search, { givesWay: false, done: [] }],
  ['fetches nobody back who has gone on', { isFocused: false, channels }, search, { givesWay: true, done: [] }],
])('home %s', async (_what, state, tabs, expected) => {
  Object.assign(app, state);
  app.tabs.push(...tabs);
  let givesWay = false;
  const { draw } = createDrawing(() => {
    givesWay = useFirstTab();
    return null;
  });
  draw({});
  // Lets the promise of `leave` settle. The draw after it picks up an `isOnlyScreen` that was set
  // meanwhile.
  await new Promise((resolve) => setTimeout(resolve, 5));
  draw({});
  expect({ givesWay, done: app.done }).toEqual(expected);
});
