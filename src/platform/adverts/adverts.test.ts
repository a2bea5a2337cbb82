/*
 * Runs the phone's `adverts` module against a fake advert library. The fake keeps its state in
 * `network`: whether it was initialised, which step is to fail, what was shown and how many
 * listeners are held. A test sets `fails` before the step that should go wrong, then awaits the
 * module's promise. The module keeps its library for as long as it lives, so it is imported anew
 * for each test.
 */
import type { ComponentType } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { BannerProps, FullScreenKind } from './contract';

type Listener = (payload?: unknown) => void;

/** An advert network that tells each kind of advert's news by the names which that kind has. */
const network = vi.hoisted(() => ({ isReady: false, fails: '', shown: [] as object[], listeners: 0 }));
vi.mock('react-native-google-mobile-ads', () => {
  // Builds one kind of advert. `loaded` is the event name that its `load` sends, so a module that
  // listened for "loaded" on a rewarded advert would wait without end.
  const kind = (name: string, loaded: string) => ({
    createForAdRequest(unitId: string, options: object) {
      const listeners = new Map<string, Listener>();
      // The listener is looked up when the callback runs, not when it is planned. With `fails` as
      // "show", `load` still ends in its normal event, while `show` sends "error" with
      // `Error('show')`.
      const end = (step: string, news: string) =>
        setImmediate(() => listeners.get(network.fails === step ? 'error' : news)?.(new Error(step)));
      return {
        // The map holds one listener for each type, so the error listener that the module adds for
        // showing replaces the one from loading.
        addAdEventListener: (type: string, listener: Listener) => (listeners.set(type, listener), (network.listeners = listeners.size)),
        // Before initialisation this sends nothing at all, so a module that did not wait for
        // `initialize` would hang here.
        load: () => network.isReady && end('load', loaded),
        async show() {
          network.shown.push({ name, unitId, ...options });
          end('show', 'closed');
        },
        removeAllListeners: () => (listeners.clear(), (network.listeners = 0)),
      };
    },
  });
  return {
    // The value of the assignment decides: `true` resolves, while `fails` as "start" leaves
    // `isReady` false and goes on to the rejection.
    default: () => ({ initialize: async () => (network.isReady = network.fails !== 'start') || Promise.reject(new Error('start')) }),
    AppOpenAd: kind('appopen', 'loaded'),
    InterstitialAd: kind('interstitial', 'loaded'),
    RewardedAd: kind('rewarded', 'rewarded_loaded'),
    RewardedInterstitialAd: kind('rewarded-interstitial', 'rewarded_loaded'),
    BannerAd: 'BannerAd',
    BannerAdSize: { ANCHORED_ADAPTIVE_BANNER: 'wide' },
    TestIds: {
      BANNER: 'test banner',
      APP_OPEN: 'test appopen',
      INTERSTITIAL: 'test interstitial',
      REWARDED: 'test rewarded',
      REWARDED_INTERSTITIAL: 'test rewarded-interstitial',
    },
    AdEventType: { LOADED: 'loaded', CLOSED: 'closed', ERROR: 'error' },
    RewardedAdEventType: { LOADED: 'rewarded_loaded' },
  };
});

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';
const load = async (...request: [FullScreenKind, object?]) => {
  const { adverts } = (await import(PHONE)) as typeof import('./index');
  return (await adverts.load(...request))!;
};

beforeEach(() => {
  // Drops the module together with its library promise. A kept one would skip `initialize` while
  // `isReady` is back at false, and no advert would load.
  vi.resetModules();
  Object.assign(network, { isReady: false, fails: '', shown: [] });
});

it.each<FullScreenKind>(['appopen', 'interstitial', 'rewarded', 'rewarded-interstitial'])(
  'an advert of the kind %s shows until it is closed, and follows nobody who has not agreed',
  async (name) => {
    // The first request names no unit and no consent, so it must get the test unit and
    // non-personalised adverts; the second brings its own of each.
    await (await load(name)).show();
    await (await load(name, { unitId: 'own', personalised: true, keywords: ['films'] })).show();
    expect(network).toMatchObject({
      shown: [
        { name, unitId: `test ${name}`, requestNonPersonalizedAdsOnly: true },
        { name, unitId: 'own', requestNonPersonalizedAdsOnly: false, keywords: ['films'] },
      ],
      listeners: 0,
    });
  },
);

it('an advert that does not come, or does not end well, keeps nobody waiting', async () => {
  network.fails = 'load';
  await expect(load('rewarded')).rejects.toThrow('load');
  // The same module goes on with its started library. Loading works now, and the failure arrives
  // through the error event, since the fake's own `show` resolves.
  network.fails = 'show';
  await expect((await load('rewarded')).show()).rejects.toThrow('show');
});

it('a strip shows once the network is there, and tells when nothing came', async () => {
  const { adverts } = (await import(PHONE)) as typeof import('./index');
  const { draw } = createDrawing<BannerProps, Record<string, unknown>>(adverts.Banner as ComponentType<BannerProps>);
  const onFailed = vi.fn();
  // Nothing can be drawn until the library has started and the strip has put it into its state.
  expect(draw({ onFailed })).toBeUndefined();
  await vi.waitFor(() => expect(draw({ onFailed })).toBeDefined());
  expect(draw({ onFailed })).toMatchObject({
    unitId: 'test banner',
    size: 'wide',
    requestOptions: { requestNonPersonalizedAdsOnly: true },
  });
  const own = draw({ onFailed, unitId: 'own', size: 'BANNER', personalised: true });
  expect(own).toMatchObject({ unitId: 'own', size: 'BANNER', requestOptions: { requestNonPersonalizedAdsOnly: false } });
  // Does what the library would do when no advert arrives for the strip.
  (own.onAdFailedToLoad as () => void)();
  expect(onFailed).toHaveBeenCalledTimes(1);

  // A fresh module has to start the library again, and this time that fails. `onFailed` was called
  // once before, so the start's failure makes it two.
  vi.resetModules();
  network.fails = 'start';
  const { adverts: late } = (await import(PHONE)) as typeof import('./index');
  createDrawing(late.Banner as ComponentType<BannerProps>).draw({ onFailed });
  await vi.waitFor(() => expect(onFailed).toHaveBeenCalledTimes(2));
});
