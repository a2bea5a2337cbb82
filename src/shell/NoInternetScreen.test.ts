/*
 * Drives the notice of a lost connection through a faked phone and a navigation stack kept in a
 * plain array. The mocks hand the screen's listeners to `phone`, so a test can report a
 * connection, press the back key or give the focus, and then read from `shown` which routes are
 * left.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import { dataStore } from '../core/context/dataStore';
import NoInternetScreen from './NoInternetScreen';

/**
 * Hoisted because `vi.mock` factories run before the rest of the module, and they read this
 * object.
 */
const phone = vi.hoisted(() => ({
  exit: vi.fn(),
  back: (): boolean => false,
  connect: (_isConnected: boolean) => {},
  ends: 0,
  focus: () => {},
  isFocused: true,
}));
vi.mock('react-native', async (toolkit) => ({
  ...(await toolkit<object>()),
  View: 'View',
  Pressable: 'Pressable',
  BackHandler: { exitApp: phone.exit },
}));
vi.mock('../core/text/Text', () => ({ Text: 'Text' }));
/**
 * Read only when the screen subscribes, long after the factories have run, so it needs no
 * hoisting.
 */
const ended = () => void (phone.ends += 1);
vi.mock('../platform/backKey', () => ({ backKey: { listen: (listener: () => boolean) => ((phone.back = listener), ended) } }));
vi.mock('../platform/network', () => ({
  network: { watch: (listener: typeof phone.connect) => ((phone.connect = listener), ended), isConnected: async () => true },
}));
vi.mock('../routes/navigation', () => ({
  useAppNavigation: () => ({
    isFocused: () => phone.isFocused,
    // The end of this subscription isn't counted in `ends`; only those of the network and the back
    // key are.
    addListener: (name: string, listener: () => void) => (name === 'focus' && (phone.focus = listener), () => undefined),
  }),
}));

/** The app's stack, with the notice in it. */
function open(...names: string[]) {
  const routes = names.map((name) => ({ name }));
  const stack = {
    isReady: () => true,
    getCurrentRoute: () => routes.at(-1),
    getRootState: () => ({ index: routes.length - 1, routes }),
    canGoBack: () => routes.length > 1,
    goBack: () => void routes.pop(),
    // Changes the array in place, as `goBack` does, because `shown` and the other methods all read
    // this same one.
    reset: ({ routes: next }: { routes: typeof routes }) => void routes.splice(0, routes.length, ...next),
  };
  dataStore.navigationRef.current = stack as never;
  const { draw, leave } = createDrawing(NoInternetScreen);
  draw({});
  return { leave, shown: () => routes.map(({ name }) => name) };
}

beforeEach(() => {
  dataStore.mount();
  phone.exit.mockClear();
  phone.isFocused = true;
});

// The rows take each way through `leave`: the notice in front goes back, or resets to home when
// nothing lies under it; under the downloads it is filtered out of the stack; with a film in front
// nothing moves.
it.each([
  [
    ['home', 'content', 'no-internet'],
    ['home', 'content'],
  ],
  [['no-internet'], ['home']],
  // Who watches what the phone has goes on.
  [
    ['home', 'no-internet', 'offline-videos'],
    ['home', 'offline-videos'],
  ],
  [
    ['home', 'no-internet', 'offline-videos', 'watch'],
    ['home', 'no-internet', 'offline-videos', 'watch'],
  ],
])('a connection that is back makes %j to %j', (before, after) => {
  const screen = open(...before);
  phone.connect(false);
  expect(screen.shown()).toEqual(before);
  phone.connect(true);
  expect(screen.shown()).toEqual(after);
  // Counted from here, so that the 2 below come from the unmounting alone.
  phone.ends = 0;
  screen.leave();
  expect(phone.ends).toBe(2);
});

it('the back key leads from a film to the downloads, to the notice, and from there out of the app', () => {
  const screen = open('home', 'no-internet', 'offline-videos', 'watch');
  expect(phone.back()).toBe(true);
  expect(screen.shown()).toEqual(['home', 'no-internet', 'offline-videos']);
  expect(phone.back()).toBe(true);
  expect(screen.shown()).toEqual(['home', 'no-internet']);
  expect(phone.exit).not.toHaveBeenCalled();
  // Home still lies under the notice, yet this press exits instead of going back to it.
  expect(phone.back()).toBe(true);
  expect(phone.exit).toHaveBeenCalled();
});

it('whoever comes back to the notice from a film finds it gone, if there has long been a connection', async () => {
  const screen = open('home', 'content', 'no-internet');
  phone.focus();
  // It may have been left before the phone answers.
  phone.isFocused = false;
  // Lets the answer of `isConnected` arrive first; otherwise the unchanged stack would prove
  // nothing.
  await new Promise((resolve) => setTimeout(resolve));
  expect(screen.shown()).toEqual(['home', 'content', 'no-internet']);
  phone.isFocused = true;
  phone.focus();
  await vi.waitFor(() => expect(screen.shown()).toEqual(['home', 'content']));
});
