import { useEffect } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { RouteNames } from '../base/RouteNames';
import { MAIN_SCREENS } from './routes';

/** Where most visits go next. */
const LIKELY: readonly string[] = [RouteNames.CONTENT, RouteNames.SEARCH, RouteNames.MORE, RouteNames.PLAYER, RouteNames.LOGIN];
/** By then the first page is there. */
const WAIT = 5000;

/** Fetches the code of the likely next screens, one after the other, so that a press opens them at once. */
export function usePreloadedScreens() {
  useEffect(() => {
    if (!PlatformUtility.isWeb()) return;
    const timer = setTimeout(async () => {
      for (const { name, load } of MAIN_SCREENS) {
        if (LIKELY.includes(name)) await load().catch(() => undefined);
      }
    }, WAIT);
    return () => clearTimeout(timer);
  }, []);
}
