import { Toast } from '../../base/Toast';
import type { SignOnAnswer } from '../../platform/hostPage/contract';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import type { SessionContext, SignInNavigator } from '../Navigator';
import { enterBySignOn } from './enterBySignOn';

/** What the sign-on began with that this answers. Somebody's link may carry their own code, to make others go on as them. */
async function takeVerifier(state: string): Promise<string | undefined> {
  const [verifier, begun] = await NativeStorage.getItems<[string | null, string | null]>(['code_verifier', 'sign_on_state']);
  if (!verifier || state !== begun) return undefined;
  await Promise.all([NativeStorage.removeItem('code_verifier'), NativeStorage.removeItem('sign_on_state')]);
  return verifier;
}

/**
 * Signs in whom the customer's single sign-on has sent back with a code. Only the browser that began the sign-on can answer
 * for it, and once.
 */
export async function ssoLogin(
  { code, state }: SignOnAnswer,
  context: SessionContext,
  navigator: SignInNavigator | null | undefined,
): Promise<boolean> {
  try {
    const verifier = await takeVerifier(state);
    // Whoever is signed in has followed a link, and asked for nothing.
    if (!verifier && (await storedUser())) return false;
    if (!verifier) throw new Error('This browser has not begun the sign-on.');
    return await enterBySignOn(new SDKFactory().create('user').LoginViaKeycloakCode(code, verifier), navigator, context);
  } catch (error) {
    console.error('error while signing in with a code: ', (error as Error).message);
    Toast.showWarning('Unable to Login via SSO, Please Login via Credentials');
    return false;
  }
}
