/*
 * Runs the app's bundle in Node inside a fresh vm context whose globals answer in place of a
 * phone's native code. nativeSide builds that context around two proxies of native modules, one
 * for the toolkit and one for Expo, which give the written answers where there are some and make
 * up the rest on demand. The bundle has to run first, because while it runs it registers the
 * callable modules through which run and tell reach the app. What the app announces gathers in one
 * array, and its requests really go out through Node's fetch.
 */
import { randomFillSync, randomUUID } from 'node:crypto';
import vm from 'node:vm';

/**
 * The same numbers serve as points and as physical pixels, which agrees only while scale is 1.
 */
const SCREEN = { width: 392, height: 850, scale: 1, fontScale: 1, densityDpi: 160 };
const VERSION = { major: 0, minor: 86, patch: 0, prerelease: null };

type Known = Record<string, unknown>;

export class EventEmitter {
  addListener = () => ({ remove() {} });
  removeListener() {}
  removeAllListeners() {}
  emit() {}
  listenerCount = () => 0;
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {
  release() {}
}

/** Native code that does nothing: what it is not told below, it answers with null, some time later. */
function standIn(known: object = {}) {
  // Made-up answers are written into the object that was passed in, so asking twice for a name
  // gives the same function or class.
  const answers = known as Known;
  return new Proxy(answers, {
    get(_target, name) {
      // These would make it a promise, a React element, or a text.
      if (typeof name === 'symbol' || ['then', 'toJSON', '$$typeof'].includes(name)) return undefined;
      // The in operator also finds inherited names, so release() and the methods of a subclass win
      // over made-up ones.
      if (name in answers) return answers[name];
      if (name === 'getConstants') return () => ({});
      if (name === 'addListener') return () => ({ remove() {} });
      // A capital followed by a small letter counts as a class: NativeDatabase gets a constructor,
      // while getItem gets a function that resolves to null.
      return (answers[name] = /^[A-Z][a-z]/.test(name) ? objectsOfNativeCode() : async () => null);
    },
  });
}

const objectsOfNativeCode = () =>
  class extends SharedObject {
    constructor() {
      super();
      // An object returned from a constructor takes the place of this, so new hands out the proxy,
      // and the fields of a subclass are set through it.
      return standIn(this) as this;
    }
  };

function modules(known: Record<string, object>, isMissing: (name: string) => boolean) {
  const made = new Map<string, unknown>();
  return new Proxy(
    {},
    {
      get(_target, name) {
        if (typeof name === 'symbol' || isMissing(name)) return undefined;
        // A module is made when it is first asked for and then kept, so its identity lasts. An
        // unlisted name passes undefined, which makes standIn start from its empty default.
        if (!made.has(name)) made.set(name, standIn(known[name]));
        return made.get(name);
      },
    },
  );
}

const constants = (values: object) => ({ getConstants: () => values });

type Opener = (opened: { notification: { launchURL: string }; result: object }) => void;

/** What the toolkit's own native code offers, and libraries that are made like it. */
const toolkit = (platform: string, report: (error: object) => void, say: (words: string) => void, takeOpener: (open: Opener) => void) => ({
  AccessibilityInfo: { announceForAccessibility: say },
  AccessibilityManager: { announceForAccessibilityWithOptions: say },
  PlatformConstants: constants({
    isTesting: false,
    reactNativeVersion: VERSION,
    Version: 36,
    osVersion: '18.5',
    interfaceIdiom: 'phone',
    systemName: platform,
  }),
  DeviceInfo: constants({
    isEdgeToEdge: true,
    Dimensions: { window: SCREEN, screen: SCREEN, windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN },
  }),
  SourceCode: constants({ scriptURL: 'assets://app.js' }),
  StatusBarManager: constants({ HEIGHT: 24 }),
  I18nManager: constants({ isRTL: false }),
  AppState: constants({ initialAppState: 'active' }),
  Appearance: { getColorScheme: () => 'dark' },
  ExceptionsManager: { reportException: report },
  // Without an answer every flag keeps its default.
  NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => undefined }),
  NativeDOMCxx: {
    linkRootNode: () => ({}),
    // Whatever view is asked about fills the screen from the top left corner, and the answer comes
    // before the call returns.
    measureInWindow: (_view: object, done: (...measures: number[]) => void) => done(0, 0, SCREEN.width, SCREEN.height),
  },
  NativeMicrotasksCxx: { queueMicrotask },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (run: (deadline: object) => void) => setTimeout(() => run({ didTimeout: false, timeRemaining: () => 50 }), 1),
    cancelIdleCallback: clearTimeout,
  },
  NativeRNFBTurboApp: constants({ NATIVE_FIREBASE_APPS: [], FIREBASE_RAW_JSON: '{}' }),
  OneSignal: { onNotificationClicked: takeOpener },
  RNCAsyncStorage: {
    // Storage reads as empty: for the keys a and b the pairs are [a, null] and [b, null]. The
    // callback comes in a later turn, not inside the call.
    multiGet: (keys: string[], done: (error: null, pairs: unknown[]) => void) =>
      setTimeout(() =>
        done(
          null,
          keys.map((key) => [key, null]),
        ),
      ),
    // Writes are acknowledged but not kept, so a stored value still reads as null afterwards.
    multiSet: (_pairs: unknown, done: (error: null) => void) => setTimeout(() => done(null)),
    multiRemove: (_keys: unknown, done: (error: null) => void) => setTimeout(() => done(null)),
    getAllKeys: (done: (error: null, keys: string[]) => void) => setTimeout(() => done(null, [])),
  },
});

/** The network: requests go out through Expo's module. */
function network() {
  // Stays empty until NativeRequest.start fills answer and bytes; before that, status and url are
  // undefined and the list of headers has no entries.
  class NativeResponse extends SharedObject {
    answer?: Response;
    bytes = new Uint8Array();
    get status() {
      return this.answer?.status;
    }
    get url() {
      return this.answer?.url;
    }
    get _rawHeaders() {
      return [...(this.answer?.headers ?? [])];
    }
    text = async () => new TextDecoder().decode(this.bytes);
    startStreaming = async () => this.bytes;
  }
  class NativeRequest extends SharedObject {
    constructor(readonly response: NativeResponse) {
      super();
    }
    async start(url: string, { method, headers }: RequestInit, body?: Uint8Array<ArrayBuffer>) {
      // Only the method, the headers and the body go along; other fields of the init are dropped.
      this.response.answer = await fetch(url, { method, headers, body });
      // The body is read to its end before start resolves, which is why text and startStreaming
      // can answer from bytes at once.
      this.response.bytes = new Uint8Array(await this.response.answer.arrayBuffer());
      return this.response;
    }
    cancel() {}
  }
  return { NativeRequest, NativeResponse };
}

const expo = (config: { android?: { package?: string }; version?: string }) => ({
  ExponentConstants: { manifest: JSON.stringify(config), executionEnvironment: 'standalone' },
  ExpoFetchModule: network(),
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoAsset: { downloadAsync: async (url: string) => url },
  ExpoNetwork: { getNetworkStateAsync: async () => ({ isConnected: true }) },
  ExpoApplication: { applicationId: config.android?.package, nativeApplicationVersion: config.version, nativeBuildVersion: '1' },
  ExpoCrypto: { getRandomValues: randomFillSync, getRandomBytes: (length: number) => randomFillSync(new Uint8Array(length)), randomUUID },
  ExpoLinking: { getLinkingURL: () => null },
  ExpoScreenOrientation: { getOrientationAsync: async () => 1 },
  ExpoSplashScreen: { hide() {}, setOptions() {} },
});

interface Phone {
  platform: string;
  config: object;
  renderer: object;
  report(error: object): void;
}

/** The global object in which a phone runs the app. */
export function nativeSide({ platform, config, renderer, report }: Phone) {
  const nothing = () => undefined;
  // Handed out below as the same array, so whoever holds it sees later announcements too.
  const said: string[] = [];
  // Until the app registers its listener, opening a notification does nothing.
  let openNotification: Opener = nothing;
  const known = toolkit(
    platform,
    report,
    (words) => said.push(words),
    (open) => void (openNotification = open),
  );
  // Keeps makers by module name, not modules: run and tell call the maker at the moment they need
  // the module.
  const callable: Record<string, () => Record<string, (...given: unknown[]) => void>> = {};
  // The context starts with little more than the language's own built-ins, so other globals that
  // the bundle relies on must be assigned below.
  const scope = vm.createContext({}) as Known;
  const isMissing = (name: string) => {
    // Asking for it ends the app where the build has no Facebook id: no code that runs here may ask.
    if (name === 'FBAppEventsLogger') throw new Error('The SDK has not been initialized.');
    // The toolkit does without its newer modules, and would take an answer of null for the time.
    return (
      /^(Dev(Settings|Menu|LoadingView)|LogBox|ReactDevTools\w+|NativeUnimoduleProxy|EX\w+|PlatformLocalStorage|RNC_AsyncSQLiteDBStorage)$/.test(
        name,
      ) ||
      (name.endsWith('Cxx') && !(name in known))
    );
  };
  Object.assign(scope, {
    global: scope,
    self: scope,
    window: scope,
    setTimeout,
    clearTimeout,
    setInterval,
    clearInterval,
    setImmediate,
    clearImmediate,
    queueMicrotask,
    TextEncoder,
    atob,
    btoa,
    requestAnimationFrame: (run: (time: number) => void) => setTimeout(() => run(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    performance: { now: () => performance.now(), mark: nothing, measure: nothing },
    console: new Proxy({}, { get: () => nothing }),
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker: nothing, getRuntimeProperties: () => ({}) },
    nativeFabricUIManager: renderer,
    nativeModuleProxy: modules(known, isMissing),
    nativePerformanceNow: () => performance.now(),
    __nativeComponentRegistry__hasComponent: () => true,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, make: (typeof callable)[string]) => void (callable[name] = make),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    expo: {
      EventEmitter,
      NativeModule,
      SharedObject,
      SharedRef: class extends SharedObject {},
      modules: modules(expo(config), () => false),
      uuidv4: randomUUID,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
  });
  return {
    /** What was read out to whoever hears the phone. */
    said,
    run(code: string) {
      vm.runInContext(code, scope, { filename: 'app.js' });
      // Needs AppRegistry to be registered by now, which the top-level code of the bundle must
      // have done before runInContext returned.
      callable.AppRegistry!().runApplication!('main', { rootTag: 11, initialProps: {}, fabric: true }, 0);
    },
    /** An event of the system's, such as a link that was opened or a key that was pressed. */
    tell: (event: string, payload?: object) => callable.RCTDeviceEventEmitter!().emit!(event, payload),
    openNotification: (launchURL: string) => openNotification({ notification: { launchURL }, result: {} }),
  };
}
