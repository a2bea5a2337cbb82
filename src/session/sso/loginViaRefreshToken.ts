import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { SDKFactory } from '../../services/SDKFactory';
import type { SessionContext, SignInNavigator } from '../Navigator';
import { enterBySignOn } from './enterBySignOn';

/** Signs in whom the customer's single sign-on knows by this token. True when it did. */
export async function loginViaRefreshToken(
  refreshToken: string,
  navigator: SignInNavigator | null | undefined,
  context: SessionContext,
): Promise<boolean> {
  const isIn = await enterBySignOn(new SDKFactory().create('user').LoginViaKeycloakRefreshToken(refreshToken), navigator, context);
  if (isIn && navigator) NavigationUtility.navigateToHome(navigator);
  return isIn;
}
