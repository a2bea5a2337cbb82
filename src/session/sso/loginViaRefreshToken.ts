import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { dataOf } from '../../services/base/reply';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';
import { enterSession } from '../enterSession';
import type { SessionContext, SignInNavigator } from '../Navigator';
import { readSignInReply } from '../readSignInReply';
import { refuseSignIn } from '../refuseSignIn';

/** Signs in whom the customer's single sign-on knows by this token. True when it did. */
export async function loginViaRefreshToken(
  refreshToken: string,
  navigator: SignInNavigator | null | undefined,
  context: SessionContext,
): Promise<boolean> {
  const data = dataOf(await new SDKFactory().create('user').LoginViaKeycloakRefreshToken(refreshToken));
  if (!data) throw new Error('The sign-on was not accepted.');
  const outcome = readSignInReply(data.user, [200, 201]);
  if (outcome.kind === 'signedIn') await enterSession(outcome.user, context);
  else await refuseSignIn(outcome, { navigator, context });
  // After the refusal, which forgets what another sign-in has left: this one goes on with it later.
  await Promise.all([
    NativeStorage.setItem('kc_refresh_token', data.refresh_token),
    NativeStorage.setItem('ssoProvider', 'keycloak'),
    NativeStorage.setItem('ssoLogin', true),
  ]);
  if (outcome.kind !== 'signedIn') return false;
  await NativeStorage.removeItem('deleted-device');
  if (navigator) NavigationUtility.navigateToHome(navigator);
  return true;
}
