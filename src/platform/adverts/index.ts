/*
 * Shows adverts on phones through the Google mobile ads library. Both the strip and the
 * full-screen adverts go through `start`, which imports and initialises the library once and
 * shares its promise. `load` then picks the class, test unit and event names of the wanted kind
 * and resolves when an advert is ready; the returned `show` resolves when it is closed.
 */
import { createElement, useEffect, useState } from 'react';
import type { AdvertRequest, Adverts, BannerProps } from './contract';

type Library = typeof import('react-native-google-mobile-ads');

let library: Promise<Library> | undefined;

/** The network's code starts with the first advert, so that an app without any never waits for it. */
const start = () =>
  (library ??= import('react-native-google-mobile-ads').then(async (loaded) => {
    // Awaited inside the shared promise, so nobody receives the library before it is initialised.
    await loaded.default().initialize();
    return loaded;
  }));

/**
 * Consent has to be given outright: an absent `personalised` counts as no. `{ keywords: ['films']
 * }` becomes `{ requestNonPersonalizedAdsOnly: true, keywords: ['films'] }`, and without keywords
 * the key is left out.
 */
const toOptions = ({ personalised, keywords }: AdvertRequest) => ({
  requestNonPersonalizedAdsOnly: !personalised,
  ...(keywords && { keywords }),
});

/**
 * These are functions because the classes and event names exist only once the library has been
 * imported. The rewarded kinds take their loaded event from `RewardedAdEventType`, the others from
 * `AdEventType`.
 */
const KINDS = {
  appopen: ({ AppOpenAd, TestIds, AdEventType }: Library) =>
    ({ Advert: AppOpenAd, testUnit: TestIds.APP_OPEN, loaded: AdEventType.LOADED }) as const,
  interstitial: ({ InterstitialAd, TestIds, AdEventType }: Library) =>
    ({ Advert: InterstitialAd, testUnit: TestIds.INTERSTITIAL, loaded: AdEventType.LOADED }) as const,
  rewarded: ({ RewardedAd, TestIds, RewardedAdEventType }: Library) =>
    ({ Advert: RewardedAd, testUnit: TestIds.REWARDED, loaded: RewardedAdEventType.LOADED }) as const,
  'rewarded-interstitial': ({ RewardedInterstitialAd, TestIds, RewardedAdEventType }: Library) =>
    ({
      Advert: RewardedInterstitialAd,
      testUnit: TestIds.REWARDED_INTERSTITIAL,
      loaded: RewardedAdEventType.LOADED,
    }) as const,
};

/** The one thing that the four kinds of the library have in common. */
interface AnyAdvert {
  addAdEventListener(type: string, listener: (payload: unknown) => void): () => void;
  load(): void;
  show(): Promise<void>;
  removeAllListeners(): void;
}

function Banner({ size, onFailed, ...request }: BannerProps) {
  const [loaded, setLoaded] = useState<Library>();
  // `void` keeps the promise from being returned to React, which expects a cleanup function or
  // nothing. A new `onFailed` runs this again, but `start` hands out the same promise.
  useEffect(() => void start().then(setLoaded, onFailed), [onFailed]);
  if (!loaded) return null;
  const { BannerAd, BannerAdSize, TestIds } = loaded;
  return createElement(BannerAd, {
    unitId: request.unitId || TestIds.BANNER,
    size: size ?? BannerAdSize.ANCHORED_ADAPTIVE_BANNER,
    requestOptions: toOptions(request),
    onAdFailedToLoad: onFailed,
  });
}

export const adverts = {
  Banner,

  async load(kind, request = {}) {
    const network = await start();
    const { Advert, testUnit, loaded } = KINDS[kind](network);
    const { CLOSED, ERROR } = network.AdEventType;
    const advert = Advert.createForAdRequest(request.unitId || testUnit, toOptions(request)) as unknown as AnyAdvert;

    // Both listeners are in place before `load` is called, so neither outcome can be missed.
    await new Promise<unknown>((resolve, reject) => {
      advert.addAdEventListener(loaded, resolve);
      advert.addAdEventListener(ERROR, reject);
      advert.load();
    });
    return {
      // Ends on closing, on an error event or on a rejected `show` call, whichever is first. The
      // error listener from loading may fire as well, but its promise is settled already. The
      // listeners are removed in each case.
      show: () =>
        new Promise<void>((resolve, reject) => {
          advert.addAdEventListener(CLOSED, () => resolve());
          advert.addAdEventListener(ERROR, reject);
          advert.show().catch(reject);
        }).finally(() => advert.removeAllListeners()),
    };
  },
} satisfies Adverts;
