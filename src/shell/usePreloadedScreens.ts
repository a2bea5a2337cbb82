import { useEffect } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { RouteNames } from '../routes/RouteNames';
import { SCREENS } from './screens';

/** Where most visits go next. */
const LIKELY = [RouteNames.CONTENT, RouteNames.SEARCH, RouteNames.MORE, RouteNames.PLAYER, RouteNames.LOGIN] as const;
/** By then the first page is there. */
const WAIT = 5000;

/**
 * Home's code came with the app and is readied before the theme is there, so that both are drawn in one go. The
 * likely next screens follow later, one after the other, so that a press opens them at once.
 */
export function usePreloadedScreens() {
  useEffect(() => {
    SCREENS.home.preload().catch(() => undefined);
    if (!PlatformUtility.isWeb()) return;
    const timer = setTimeout(async () => {
      for (const name of LIKELY) await SCREENS[name].preload().catch(() => undefined);
    }, WAIT);
    return () => clearTimeout(timer);
  }, []);
}
