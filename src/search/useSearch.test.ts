/*
 * Drives the search hook through whole visits: typing, sending, switching tabs, leaving and coming
 * back. Records, pages, queries, analytics and navigation are mocked, and the mocks share the one
 * `app` object. A test changes that object or calls the hook, draws again, and compares the text
 * in the field, the text asked for and the tab.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { drawHook } from '../../tests/unit/draw';
import { useSearch } from './useSearch';

/**
 * Hoisted because vitest moves the `vi.mock` calls above the imports, and their factories refer to
 * this object. Reports and retries both land in `asked`, so their order can be checked too.
 */
const app = vi.hoisted(() => ({
  route: 'home',
  params: {} as object,
  asked: [] as string[],
  listeners: new Map<string, () => void>(),
  state: 'ready',
}));
const nothing = { data: undefined, state: 'ready', again: () => undefined };
vi.mock('../core/data/useRecord', () => ({ useRecord: () => nothing }));
vi.mock('../core/data/usePages', () => ({
  usePages: ({ key }: { key: string }) => ({
    items: [],
    pages: 9,
    state: app.state,
    hasMore: false,
    // With `hasMore` false the hook doesn't read on by itself, although the list is empty.
    more: () => undefined,
    again: () => app.asked.push(`again ${key}`),
  }),
}));
vi.mock('./queries', () => ({
  // Text, tab and genre flag make up the key, so a logged retry tells which question was repeated.
  results: (text: string, tab: string, isGenre: boolean) => ({ key: `${text} ${tab} ${isGenre}` }),
  mostSearched: {},
  casts: {},
  castPlaylist: () => ({}),
}));
vi.mock('../core/hooks/ThemeHooks', () => ({ useAlias: () => (name: string) => name }));
vi.mock('../core/context/DataContext', () => ({
  DataContext: { get: () => ({ navigationRef: { current: { getCurrentRoute: () => ({ name: app.route }) } } }) },
}));
// Has to return a promise, since the hook hangs a `catch` on it.
vi.mock('../platform/analytics', () => ({
  analytics: { log: async (_event: string, { search_term }: { search_term: string }) => app.asked.push(search_term) },
}));
/**
 * One object for all draws: the hook's effect depends on it, and a new one each time would rerun
 * the effect, whose cleanup stops the timer that forgets the search.
 */
const navigation = {
  addListener(event: string, listener: () => void) {
    app.listeners.set(event, listener);
    return () => app.listeners.delete(event);
  },
};
vi.mock('../routes/navigation', () => ({ useAppNavigation: () => navigation, useRouteParams: () => app.params }));

function open() {
  const { now: search, draw, leave } = drawHook(() => useSearch());
  draw({});
  /** Does something, and draws what has come of it. */
  const after = (act: () => void) => {
    // The act may change nothing but `app`, which the hook notices only at the next draw.
    act();
    draw({});
    return [search.text, search.asked?.text, search.tab];
  };
  return { search, after, leave };
}

beforeEach(() => {
  Object.assign(app, { route: 'home', params: {}, asked: [], state: 'ready' });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(() => void vi.useRealTimers());

it('typing alone asks for nothing, what is sent is asked without its blanks, and an empty field shows what others watch', () => {
  const { search, after } = open();
  expect(after(() => search.type(' night '))).toEqual([' night ', undefined, 'videos']);
  expect(after(() => search.submit())).toEqual(['night', 'night', 'videos']);
  after(() => search.setTab('news'));
  // The same once more, after it failed, asks again.
  app.state = 'failed';
  after(() => undefined);
  after(() => search.submit());
  // Both submits report the text; the second does so before it repeats the failed request.
  expect(app.asked).toEqual(['night', 'night', 'again night news false']);
  expect(after(() => search.type(''))).toEqual(['', undefined, 'news']);
});

// The hook remembers for 1000 ms: 900 falls within it, 1100 beyond. On the offline route no timer
// starts, so even 5000 ms forget nothing.
it.each([
  ['a moment', 'home', 900, ['night', 'night', 'news']],
  ['longer', 'home', 1100, ['', undefined, 'videos']],
  ['longer, for want of a connection', 'no-internet', 5000, ['night', 'night', 'news']],
])('who was elsewhere for %s', (_how, route, time, expected) => {
  const { search, after } = open();
  after(() => search.type('night'));
  after(() => search.submit());
  after(() => search.setTab('news'));
  app.route = route;
  app.listeners.get('blur')!();
  vi.advanceTimersByTime(time);
  expect(after(() => app.listeners.get('focus')!())).toEqual(expected);
  // Had focus not stopped the timer, the 900 ms case would lose its search here.
  vi.advanceTimersByTime(5000);
  expect(after(() => undefined)).toEqual(expected);
});

it('a text from elsewhere is searched for at once, also the same one again', () => {
  app.params = { data: { SearchedText: 'ferry' } };
  const { search, after, leave } = open();
  expect(after(() => undefined)).toEqual(['ferry', 'ferry', 'videos']);
  after(() => search.type('something'));
  // Equal in content but a new object: the hook compares by identity, so this counts as a new
  // request and replaces what was typed.
  app.params = { data: { SearchedText: 'ferry' } };
  expect(after(() => undefined)).toEqual(['ferry', 'ferry', 'videos']);
  expect(app.asked).toEqual(['ferry', 'ferry']);
  leave();
  expect(app.listeners.size).toBe(0);
});
