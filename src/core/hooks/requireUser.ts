import { Toast } from '../../base/Toast';
import { RouteNames } from '../../routes/RouteNames';
import { keepLastTempUrl, type ReturnTarget } from '../../services/store/lastTempUrls';
import { DataContext } from '../context/DataContext';

export interface SignInRequest {
  /** Said to a guest; by default that they have to sign in first. */
  toast?: string;
  /** Where the viewer wants to be again afterwards. */
  returnTo?: ReturnTarget;
}

export const loginFirstText = () => DataContext.get().themeConfig?.alias.loginFirstToaster || 'Login first..!';

/**
 * The gate before everything that needs an account: true for a signed-in user; a guest is told so and led to
 * the sign-in. `if (!requireUser()) return;`
 */
export function requireUser({ toast, returnTo }: SignInRequest = {}): boolean {
  const { isUserAuthorized, navigationRef } = DataContext.get();
  if (isUserAuthorized) return true;
  Toast.showInfo(toast ?? loginFirstText());
  const kept = returnTo ? keepLastTempUrl(returnTo) : Promise.resolve();
  void kept.then(() => navigationRef.current?.navigate(RouteNames.LOGIN));
  return false;
}
