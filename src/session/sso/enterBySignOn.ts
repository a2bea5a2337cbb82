import { dataOf } from '../../services/base/reply';
import type { SsoReply } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { beginSignIn } from '../beginSignIn';
import { enterSession } from '../enterSession';
import type { SessionContext, SignInNavigator } from '../Navigator';
import { readSignInReply } from '../readSignInReply';
import { refuseSignIn } from '../refuseSignIn';

/** Goes on with whom the customer's single sign-on has confirmed. True when they are in; it fails when it knows nobody. */
export async function enterBySignOn(
  asked: Promise<SsoReply>,
  navigator: SignInNavigator | null | undefined,
  context: SessionContext,
): Promise<boolean> {
  const take = beginSignIn(navigator);
  const data = dataOf(await asked);
  if (!data) throw new Error('The sign-on was not accepted.');
  const outcome = take(readSignInReply(data.user, [200, 201]));
  if (outcome.kind !== 'signedIn') {
    await refuseSignIn(outcome, { navigator, context, signOnToken: data.refresh_token });
    return false;
  }
  // Whoever leaves for this user takes their own sign-on along, and not this one.
  await NativeStorage.removeItem('ssoLogin');
  // It belongs to its user, and goes with them.
  if (!(await enterSession(outcome.user, context))) return false;
  await Promise.all([
    NativeStorage.setItem('kc_refresh_token', data.refresh_token),
    NativeStorage.setItem('ssoProvider', 'keycloak'),
    NativeStorage.setItem('ssoLogin', true),
    NativeStorage.removeItem('deleted-device'),
  ]);
  return true;
}
