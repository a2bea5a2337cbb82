/*
 * Tests the phone's side of the platform modules against one phone made of plain records. Native
 * libraries are mocked so that each setting lands in phone.state under a name, and each listener
 * is kept under the name of its event. A test loads a module, calls it or tells the phone some
 * news, and reads the state or what was heard. Modules and state are new for every test.
 */
import { beforeEach, expect, it, vi } from 'vitest';

type Listener = (news?: unknown) => unknown;

/** A phone as it is, and who listens to what happens to it. */
const phone = vi.hoisted(() => {
  // Sets of listeners by event name, so that the mocks of different libraries can share one way to
  // subscribe.
  const listeners = new Map<string, Set<Listener>>();
  const listen = (name: string) => (listener: Listener) => {
    const named = listeners.get(name) ?? new Set();
    listeners.set(name, named.add(listener));
    // Takes away only this listener; the set stays, and telling it then gives an empty list.
    return { remove: () => named.delete(listener) };
  };
  return {
    platformName: 'android',
    listen,
    // Goes over a copy, so a listener may remove itself while it is being told. The answers come
    // back in order, which the back key's test needs.
    tell: (name: string, news?: unknown) => [...(listeners.get(name) ?? [])].map((listener) => listener(news)),
    state: {} as Record<string, unknown>,
    message: '',
    end: 'shared',
  };
});
/**
 * Makes the setter for one name. It looks up phone.state at each call, since that is replaced
 * before every test, and writes before its promise is returned, so the value can be read at once.
 */
const put = vi.hoisted(() => (name: string) => async (value: unknown) => void (phone.state[name] = value));

vi.mock('./target', () => phone);
vi.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    addListener: (name: string, listener: Listener) => phone.listen(name)(listener),
    enterPIPMode: (...form: number[]) => put('small window')(form),
  }),
}));
vi.mock('react-native', () => ({
  AppState: { addEventListener: (_name: string, listener: Listener) => phone.listen('state')(listener) },
  BackHandler: { addEventListener: (_name: string, listener: Listener) => phone.listen('back')(listener) },
  Linking: { openURL: put('opened') },
  Platform: {
    // A getter, so that a platform chosen inside a test is seen by whoever asks afterwards.
    get OS() {
      return phone.platformName;
    },
  },
  Share: {
    dismissedAction: 'dismissed',
    // While a window closes, an iPhone opens nothing.
    share: async (content: object) => (void put('shared')(content), { action: phone.state.room ? phone.end : 'none' }),
  },
  StatusBar: { setHidden: put('top bar hidden') },
}));
vi.mock('expo-navigation-bar', () => ({ NavigationBar: { setHidden: put('bottom bar hidden') } }));
vi.mock('expo-network', () => ({
  // The state at the start, which a watcher of the network hears before any change.
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: phone.listen('network'),
}));
vi.mock('expo-screen-orientation', () => ({
  Orientation: { PORTRAIT_UP: 1, LANDSCAPE_LEFT: 3, LANDSCAPE_RIGHT: 4 },
  OrientationLock: { PORTRAIT_UP: 'upright', LANDSCAPE: 'lying' },
  lockAsync: put('turned'),
  // 4 is LANDSCAPE_RIGHT, so the current orientation has to come out as "landscape".
  getOrientationAsync: async () => 4,
  addOrientationChangeListener: phone.listen('turn'),
}));
vi.mock('expo-screen-capture', () => ({
  // "filmed" tells whether the screen may be captured, so blocking it writes false.
  preventScreenCaptureAsync: () => put('filmed')(false),
  allowScreenCaptureAsync: () => put('filmed')(true),
}));
vi.mock('expo-brightness', () => ({
  getBrightnessAsync: async () => phone.state.brightness,
  setBrightnessAsync: put('brightness'),
  // Words instead of a number tell a return to the system's brightness from a level that was set.
  restoreSystemBrightnessAsync: () => put('brightness')('of the system'),
}));
vi.mock('react-native-otp-verify', () => ({
  removeListener: () => void (phone.state.waits = false),
  startOtpListener(listener: Listener) {
    // The message comes only when nobody waits yet, so a second wait gets it only if the first has
    // removed its listener. A removal from within the listener would be undone by the line below.
    if (!phone.state.waits) listener(phone.message);
    phone.state.waits = true;
  },
}));
// The room is noted a moment after the call. Sharing before this has resolved would find none and
// get "none" as its answer.
vi.mock('../base/leavingWindows', () => ({ roomForSystem: () => Promise.resolve(true).then(put('room')) }));

/** Without its ending it would be the browser's. */
const load = async (name: string) => Object.values((await import(`./${name}/index.ts`)) as object)[0];

beforeEach(() => {
  // What a module remembers, such as an earlier brightness, must not reach the next test.
  vi.resetModules();
  phone.platformName = 'android';
  phone.state = {};
});

// Each row holds a module, its operation, the phone's event, the news and what should be heard. Of
// three app states only "background" counts, and orientations 3, 1 and 4 become landscape,
// portrait, landscape. The network has one more entry than its news: the state at the start.
it.each([
  ['background', 'watch', 'state', ['inactive', 'active', 'background'], [undefined]],
  ['network', 'watch', 'network', [{ isConnected: false }, { isConnected: true }], [true, false, true]],
  [
    'orientation',
    'watch',
    'turn',
    [3, 1, 4].map((orientation) => ({ orientationInfo: { orientation } })),
    ['landscape', 'portrait', 'landscape'],
  ],
  ['backKey', 'listen', 'back', [undefined], [undefined]],
])('who listens to %s hears what counts, until they stop', async (name, listen, event, news, heard) => {
  // Answers true, by which a back key listener says that it has dealt with the key.
  const hear = vi.fn((_told?: unknown) => true);
  const end = (await load(name))[listen](hear);
  // The first state of the network comes through a promise. It has to arrive before the news, or
  // the order heard would differ.
  await new Promise(setImmediate);
  const answers = news.flatMap((each) => phone.tell(event, each));
  expect(hear.mock.calls.map(([told]) => told)).toEqual(heard);
  // Unless somebody has gone back, the key would leave the app.
  if (name === 'backKey') expect(answers).toEqual([true]);
  end();
  // An empty list of answers shows that nobody is subscribed any more.
  expect(phone.tell(event, news[0])).toEqual([]);
});

it('a film hears that its headphones are gone', async () => {
  const hear = vi.fn();
  (await load('headphones')).onRemoved(hear);
  phone.tell('onRemoved');
  expect(hear).toHaveBeenCalledTimes(1);
});

// Android goes back to the system's own brightness, an iPhone to the level it had before each
// film: 0.6 and then 0.3.
it.each([
  ['android', ['of the system', 'of the system']],
  ['ios', [0.6, 0.3]],
])('%s: the screen is as bright after a film as it was before', async (platformName, after) => {
  phone.platformName = platformName;
  const brightness = await load('brightness');
  // Two films in a row, so that the level remembered for the first isn't given back after the
  // second.
  for (const [film, before] of [0.6, 0.3].entries()) {
    phone.state.brightness = before;
    // The level is changed twice within a film: 0.2, set by the film itself, must not be taken for
    // the level before it.
    for (const level of [0.2, 1]) await brightness.set(level);
    expect(phone.state.brightness).toBe(1);
    await brightness.restore();
    expect(phone.state.brightness).toBe(after[film]);
  }
});

it('a film that fills the screen has it to itself, lying, and can not be copied where that is not allowed', async () => {
  const [orientation, systemBars, screenCapture] = [await load('orientation'), await load('statusBar'), await load('screenCapture')];
  for (const [fills, turned] of [
    [true, 'lying'],
    [false, 'upright'],
  ]) {
    await orientation.lock(fills ? 'landscape' : 'portrait');
    systemBars.setImmersive(fills);
    screenCapture.setBlocked(fills);
    // The whole state is compared, so a setting that was forgotten fails the test, and so does one
    // too many.
    expect(phone.state).toEqual({ turned, 'top bar hidden': fills, 'bottom bar hidden': fills, filmed: !fills });
  }
  expect(await orientation.current()).toBe('landscape');
  await (await load('pictureInPicture')).enter(16, 9);
  expect(phone.state['small window']).toEqual([16, 9]);
});

it('the code of a text message is found among its words, and not waited for on an iPhone', async () => {
  const smsCode = await load('smsCode');
  // The lone 2 in front and the digits in the last word must not be taken for the code.
  phone.message = '<#> Vantor 2: 48213 is your code. FA+9qCX9VSu';
  // Asked twice, because a listener left over from the first time would keep the second from
  // hearing anything.
  expect([await smsCode.getOtp(), await smsCode.getOtp()]).toEqual(['48213', '48213']);
  phone.platformName = 'ios';
  expect(await smsCode.getOtp()).toBeUndefined();
});

// Android gets the link within the message, and a title; an iPhone gets the link as a field of its
// own, and no title.
it.each([
  ['android', { message: 'Look: https://a.example/b?c=1', title: 'Film' }],
  ['ios', { message: 'Look: https://a.example/b?c=1', url: 'https://a.example/b?c=1' }],
])('%s: what is shared has its link, and whoever closes the sheet has shared nothing', async (platformName, content) => {
  phone.platformName = platformName;
  const share = await load('share');
  const shared = { message: 'Look: https://a.example/b?c=1', url: 'https://a.example/b?c=1', title: 'Film' };
  // Only the dismissed action counts as cancelled. Both results also depend on waiting for room,
  // since "none" would be read as shared.
  for (const [end, result] of [
    ['sharedAction', 'shared'],
    ['dismissed', 'cancelled'],
  ]) {
    phone.end = end!;
    expect(await share.open(shared)).toBe(result);
  }
  expect(phone.state.shared).toEqual(content);
  await share.sendTo('whatsapp', shared);
  // The text is encoded as a whole, so the "?" and "=" of the shared link can't be read as parts
  // of the app's own address. The link stands in it once, as the message already has it.
  expect(phone.state.opened).toBe('whatsapp://send?text=Look%3A%20https%3A%2F%2Fa.example%2Fb%3Fc%3D1');
  await share.sendTo('telegram', shared);
  expect(phone.state.opened).toMatch(/^tg:\/\/msg\?text=Look/);
});
