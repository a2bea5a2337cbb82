import { PlatformUtility } from '../../base/PlatformUtility';
import { DataContext } from '../../core/context/DataContext';
import { RouteNames } from '../../routes/RouteNames';
import type { SignInNavigator } from '../../session/Navigator';
import { AuthUtility } from '../AuthUtility';

/** Back to what the viewer was doing; a phone may ask a new user for a name first. */
export function checkForUserNameOrNavigateToPrevious(navigator: SignInNavigator, leave = AuthUtility.navigateToPrevious) {
  const { themeConfig, user } = DataContext.get();
  const asksForName = themeConfig?.screens?.tellUsMore && !PlatformUtility.isDesktopWeb() && !user?.name;
  if (asksForName) navigator.replace?.(RouteNames.TELL_US_MORE);
  else leave(navigator);
}
