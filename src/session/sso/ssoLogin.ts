import { Toast } from '../../base/Toast';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';
import type { SessionContext, SignInNavigator } from '../Navigator';
import { enterBySignOn } from './enterBySignOn';

/**
 * Signs in whom the customer's single sign-on has sent back with a code. Only the device that began the sign-on can
 * answer for it, and once.
 */
export async function ssoLogin(code: string, context: SessionContext, navigator: SignInNavigator | null | undefined): Promise<boolean> {
  try {
    const verifier = (await NativeStorage.getItem<string>('code_verifier')) ?? '';
    return await enterBySignOn(new SDKFactory().create('user').LoginViaKeycloakCode(code, verifier), navigator, context);
  } catch (error) {
    console.error('error while signing in with a code: ', (error as Error).message);
    Toast.showWarning('Unable to Login via SSO, Please Login via Credentials');
    return false;
  } finally {
    await NativeStorage.removeItem('code_verifier');
  }
}
