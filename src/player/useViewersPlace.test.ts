/*
 * Draws the useViewersPlace hook with its neighbours replaced and checks what reaches the viewer's
 * list when the player closes, when the app is hidden and when somebody else signs in. The
 * replacements write into one shared object, so a test plays a few positions, leaves, and compares
 * the log of calls in their order. That log is emptied before each test, but the list of series
 * asked for is not: the last test counts on the others asking for none.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import { dataStore } from '../core/context/dataStore';
import type { ContentRecord } from '../services/records';
import type { PlayerItem } from './usePlayerItem';
import { useViewersPlace } from './useViewersPlace';

/**
 * Hoisted, because vi.mock factories are moved above the imports and could not reach an ordinary
 * constant.
 */
const app = vi.hoisted(() => ({ done: [] as string[], hide: () => {}, kept: undefined as PlayerItem['series'], asked: [] as string[] }));
vi.mock('../core/utilities/ContinueWatchingUtility', () => ({
  isNamed: (series: PlayerItem['series']) => Boolean(series?.title),
  ContinueWatchingUtility: {
    addContentToContinueWatching(key: string, position: number, duration: number, _lists: object, { series }: PlayerItem) {
      app.kept = series;
      app.done.push(`${key} at ${position} of ${duration}`);
    },
    removeContentFromContinueWatching: (key: string) => app.done.push(`${key} removed`),
  },
}));
vi.mock('../core/utilities/contentLoading', () => ({
  getSeries: async (id: string) => (app.asked.push(id), { _id: id, title: 'Sea' }),
}));
vi.mock('../core/data/showLeftPlace', () => ({
  showLeftPlace: (_key: string, position: number) => app.done.push(`shown ${position}`),
}));
// Unsubscribing puts an empty function back, so calling hide after leaving shows whether the hook
// stopped listening.
vi.mock('../platform/background', () => ({
  background: {
    watch(listener: () => void) {
      app.hide = listener;
      return () => void (app.hide = () => {});
    },
  },
}));

const signIn = (_id?: string) => dataStore.set({ user: _id ? ({ _id } as never) : null, isUserAuthorized: Boolean(_id) });

/**
 * The default key has three parts, so the hook finds no series id in it and asks for nothing. Each
 * draw replaces follow, and see calls the latest one.
 */
function watch(trailer = false, episode: Partial<PlayerItem> = {}) {
  let follow: ReturnType<typeof useViewersPlace> = () => {};
  const item = { key: 'v-film-x', content: { _id: 'film', title: 'Night Ferry' } as ContentRecord, ...episode };
  const { draw, leave } = createDrawing(() => {
    follow = useViewersPlace(item, trailer);
    return null;
  });
  draw({});
  return { leave, see: (currentTime: number) => follow({ currentTime, duration: 600 }) };
}

beforeEach(() => {
  app.done.length = 0;
  dataStore.mount();
  signIn('asha');
});

// Of 600 seconds, 12 is too early to keep and 580 counts as the end. The place shown is rounded,
// 200.4 to 200, while the list gets the exact number.
it.each<[string, number[], string[]]>([
  ['in its middle is kept there', [100, 200.4], ['shown 200', 'v-film-x at 200.4 of 600']],
  ['right after its beginning changes nothing', [12], []],
  ['at its end leaves the list', [100, 580], ['shown 0', 'v-film-x removed']],
  ['before it has said anything changes nothing', [], []],
])('a film that is left %s', (_where, seen, done) => {
  const { see, leave } = watch();
  seen.forEach(see);
  leave();
  expect(app.done).toEqual(done);
});

it('it is kept when the app goes out of sight, too, and no more after it was left', () => {
  const { see, leave } = watch();
  see(100);
  app.hide();
  expect(app.done).toEqual(['shown 100', 'v-film-x at 100 of 600']);
  leave();
  app.done.length = 0;
  app.hide();
  expect(app.done).toEqual([]);
});

it('nobody finds in their list what somebody before them has watched, nor anybody a trailer', () => {
  const films = [watch(), watch(true)];
  films.forEach(({ see }) => see(200));
  // Left while asha is still signed in, so it is the trailer flag alone that keeps this one out.
  films[1]!.leave();
  signIn('ravi');
  films[0]!.leave();
  expect(app.done).toEqual([]);
});

it('an episode is kept under the name of its series, which is known before somebody leaves', async () => {
  const seasons = [{ _id: 'one', content: [] }] as never;
  // Split at the dashes, the fourth part is "sea", the id that the hook asks for.
  const key = 'e-first-one-sea-x';
  const { see, leave } = watch(false, { key, series: { _id: 'sea', seasons } as never });
  see(200);
  await vi.waitFor(() => expect(app.asked).toEqual(['sea']));
  // The id is noted when the request starts. The hook still needs a moment to draw with the answer
  // before it is left.
  await new Promise((resolve) => setTimeout(resolve, 20));
  leave();
  expect([app.done.at(-1), app.kept]).toEqual([`${key} at 200 of 600`, { _id: 'sea', title: 'Sea', seasons }]);

  const named = watch(false, { key, series: { _id: 'sky', title: 'Sky', seasons } as never });
  named.see(200);
  named.leave();
  // The second series brings its own title, so the list of requests has not grown.
  expect([app.asked, app.kept?.title]).toEqual([['sea'], 'Sky']);
});
