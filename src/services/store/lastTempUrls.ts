import { RouteNames } from '../../routes/RouteNames';
import { NativeStorage } from './NativeStorage';

/** Where a guest was when a sign-in was asked for: the key that keeps a route's parameters, and the route. */
export const LAST_TEMP_URL_ROUTES = {
  lastTempUrl: RouteNames.CONTENT,
  lastTempUrlNews: RouteNames.NEWS_LETTER,
  lastTempUrlAudio: RouteNames.PODCAST_PLAYER,
  lastTempUrlReels: RouteNames.REELS,
  lastTempUrlPackage: RouteNames.PACKAGES,
  lastTempUrlCreator: RouteNames.CREATOR,
  lastTempUrlLive: RouteNames.LIVESTREAM,
  lastTempUrlBook: RouteNames.BOOK,
} as const;

type Key = keyof typeof LAST_TEMP_URL_ROUTES;

export const LAST_TEMP_URL_KEYS = Object.keys(LAST_TEMP_URL_ROUTES) as Key[];

export interface ReturnTarget {
  name: (typeof LAST_TEMP_URL_ROUTES)[Key];
  /** As the route has them. */
  params?: object;
}

export async function keepLastTempUrl({ name, params }: ReturnTarget): Promise<void> {
  const key = LAST_TEMP_URL_KEYS.find((key) => LAST_TEMP_URL_ROUTES[key] === name);
  if (key) await NativeStorage.setItem(key, JSON.stringify(params ?? {}));
}
