import { useEffect } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { RouteNames } from '../base/RouteNames';
import { MAIN_SCREENS } from './routes';

const [HOME] = MAIN_SCREENS;
/** Where most visits go next. */
const LIKELY: readonly string[] = [RouteNames.CONTENT, RouteNames.SEARCH, RouteNames.MORE, RouteNames.PLAYER, RouteNames.LOGIN];
/** By then the first page is there. */
const WAIT = 5000;

/**
 * Home's code came with the app and is readied before the theme is there, so that both are drawn in one go. The
 * likely next screens follow later, one after the other, so that a press opens them at once.
 */
export function usePreloadedScreens() {
  useEffect(() => {
    HOME!.screen.preload().catch(() => undefined);
    if (!PlatformUtility.isWeb()) return;
    const timer = setTimeout(async () => {
      for (const { name, screen } of MAIN_SCREENS) {
        if (LIKELY.includes(name)) await screen.preload().catch(() => undefined);
      }
    }, WAIT);
    return () => clearTimeout(timer);
  }, []);
}
