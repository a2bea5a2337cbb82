import { beforeEach, expect, it, vi } from 'vitest';
import type { FullScreenKind } from './contract';

type Listener = (payload?: unknown) => void;

/** An advert network that tells each kind of advert's news by the names which that kind has. */
const network = vi.hoisted(() => ({ isReady: false, fails: '', shown: [] as object[], listeners: 0 }));
vi.mock('react-native-google-mobile-ads', () => {
  const kind = (name: string, loaded: string) => ({
    createForAdRequest(unitId: string, options: object) {
      const listeners = new Map<string, Listener>();
      const end = (step: string, news: string) =>
        setImmediate(() => listeners.get(network.fails === step ? 'error' : news)?.(new Error(step)));
      return {
        addAdEventListener: (type: string, listener: Listener) => (listeners.set(type, listener), (network.listeners = listeners.size)),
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
    default: () => ({ initialize: async () => void (network.isReady = true) }),
    AppOpenAd: kind('appopen', 'loaded'),
    InterstitialAd: kind('interstitial', 'loaded'),
    RewardedAd: kind('rewarded', 'rewarded_loaded'),
    RewardedInterstitialAd: kind('rewarded-interstitial', 'rewarded_loaded'),
    TestIds: {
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
  return adverts.load(...request);
};

beforeEach(() => void Object.assign(network, { fails: '', shown: [] }));

it.each<FullScreenKind>(['appopen', 'interstitial', 'rewarded', 'rewarded-interstitial'])(
  'an advert of the kind %s shows until it is closed, and follows nobody who has not agreed',
  async (name) => {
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
  network.fails = 'show';
  await expect((await load('rewarded')).show()).rejects.toThrow('show');
});
