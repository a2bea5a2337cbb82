/*
 * Draws a component around `usePlay` and presses its button, with each neighbour of the hook
 * replaced by a fake. The fakes write what they were asked to do into `app.done`, so one list
 * shows both what happened and in what order. Payment, loading of details and leaving the page are
 * held in `app` too, which lets a test decide when each of them takes place.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { dataStore } from '../../core/context/dataStore';
import type { ContentRecord } from '../../services/records';
import { usePlay, type PlayRequest } from './usePlay';

/**
 * `vi.mock` calls are moved above the imports, so the state that their factories share has to be
 * created by `vi.hoisted`.
 */
const app = vi.hoisted(() => ({
  done: [] as unknown[],
  blur: () => {},
  isCasting: false,
  endPayment: () => {},
  details: async (): Promise<unknown> => ({}),
}));
vi.mock('../../base/Toast', () => ({ Toast: { showInfo: (text: string) => app.done.push(text) } }));
// Looks up `app.details` at each call, so a case can put in its own answer after the module is
// mocked.
vi.mock('../../core/data/contentDetails', () => ({ loadDetails: () => app.details() }));
vi.mock('../../core/hooks/requireUser', () => ({
  requireUser: ({ returnTo }: { returnTo: object }) => app.done.push(['sign in', returnTo]),
}));
vi.mock('../../core/providers/PaymentContext', () => ({
  usePaymentContext: () => ({
    openPaymentModal({ contentId }: { contentId: string }, onEnd: () => void) {
      app.done.push(['buy', contentId]);
      // Kept, not called: the test itself ends the payment, and can look at the state before and
      // after.
      app.endPayment = onEnd;
    },
  }),
}));
vi.mock('../../core/utilities/NavigationUtility', () => ({
  NavigationUtility: { navigateToVideoPlayer: (_navigation: object, key: string) => app.done.push(['play', key]) },
}));
vi.mock('../cast/castSession', () => ({
  castSession: { isConnected: () => app.isCasting, play: (_content: object, id: string) => app.done.push(['cast', id]) },
}));
/**
 * One object for all draws, because the hook's blur effect depends on it. `void` matters: the hook
 * returns the result of `addListener` as the effect's cleanup, and a returned listener would be
 * run as one.
 */
const navigation = { addListener: (_event: string, listener: () => void) => void (app.blur = listener) };
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => navigation }));

const film = (playable: boolean): ContentRecord => ({ _id: 'ferry', title: 'Night Ferry', playable });
const KEY = 'v-ferry-x';

function open(first: Partial<PlayRequest>) {
  // Set anew by each draw. The functions returned below read it when they are called, so they use
  // the latest `press` and `refreshing`.
  let button!: ReturnType<typeof usePlay>;
  const { draw } = createDrawing((request: Partial<PlayRequest>) => {
    button = usePlay({ contentId: KEY, setContent: (content) => app.done.push(content), routeParams: { id: KEY }, ...request });
    return null;
  });
  draw(first);
  return { draw, press: () => button.press(), isRefreshing: () => button.refreshing };
}

beforeEach(() => {
  Object.assign(app, { done: [], isCasting: false });
  dataStore.mount();
  dataStore.set({ isUserAuthorized: true });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

// A television gets the bare id `ferry`, decoded from the key, while the player gets the whole key
// `v-ferry-x`.
it.each<[string, boolean, boolean, boolean, unknown]>([
  ['plays what is open', true, true, false, ['play', KEY]],
  ['plays it on the television that is connected', true, true, true, ['cast', 'ferry']],
  ['leads a viewer to the purchase', false, true, false, ['buy', KEY]],
  ['leads a guest to the sign-in, and back', false, false, false, ['sign in', { name: 'content', params: { id: KEY } }]],
])('a press %s', (_what, playable, isUserAuthorized, isCasting, expected) => {
  dataStore.set({ isUserAuthorized });
  app.isCasting = isCasting;
  open({ content: film(playable) }).press();
  expect(app.done).toEqual([expected]);
});

it('one that comes before the details counts when they are here, once, unless its viewer has gone elsewhere', () => {
  const { draw, press } = open({ loading: true });
  press();
  // The hook remembers that there was a press, not how many, so two of them still play once.
  press();
  expect(app.done).toEqual([]);
  draw({ content: film(true) });
  // A second round of loading without a press plays nothing, since the first one used up the
  // remembered press.
  draw({ loading: true });
  draw({ content: film(true) });
  expect(app.done).toEqual([['play', KEY]]);
  draw({ loading: true });
  press();
  // Leaving the page drops the press that was waiting, so the list keeps its single entry from
  // before.
  app.blur();
  draw({ content: film(true) });
  expect(app.done).toHaveLength(1);
});

it.each([
  ['what was bought shows', async () => ({ content: film(true) }), [film(true)]],
  ['nothing changes when nobody can tell', () => Promise.reject(new Error('500')), []],
])('after the purchase %s, and no press counts before', async (_what, details, shown) => {
  app.details = details;
  const { draw, press, isRefreshing } = open({ content: film(false) });
  press();
  app.endPayment();
  // Brings `button` up to date with the refresh that has begun. Nothing is awaited before the
  // expectation, so the details can not have arrived and the press is dropped.
  draw({ content: film(false) });
  press();
  expect([isRefreshing(), app.done]).toEqual([true, [['buy', KEY]]]);
  await vi.waitFor(() => expect(isRefreshing()).toBe(false));
  // The first entry is the purchase. New content is handed over before `refreshing` ends, so it is
  // already in the list; a failed load ends the refresh too, but adds nothing.
  expect(app.done.slice(1)).toEqual(shown);
});
