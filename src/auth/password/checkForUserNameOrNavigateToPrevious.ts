import { PlatformUtility } from '../../base/PlatformUtility';
import { DataContext } from '../../core/context/DataContext';
import { RouteNames } from '../../routes/RouteNames';
import type { SignInNavigator } from '../../session/Navigator';
import { AuthUtility } from '../AuthUtility';

/** A phone may ask a new user for a name before anything else. */
export function asksForName(): boolean {
  const { themeConfig, user } = DataContext.get();
  return Boolean(themeConfig?.screens?.tellUsMore) && !PlatformUtility.isDesktopWeb() && !user?.name;
}

/** Back to what the viewer was doing, or on to the question for their name. */
export function checkForUserNameOrNavigateToPrevious(navigator: SignInNavigator, leave = AuthUtility.navigateToPrevious) {
  if (asksForName()) navigator.replace?.(RouteNames.TELL_US_MORE);
  else leave(navigator);
}
