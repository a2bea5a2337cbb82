import { outsideAddress } from '../../base/outsideAddress';
import { Toast } from '../../base/Toast';
import { hostPage } from '../../platform/hostPage';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';

/**
 * Leaves the app for the customer's single sign-on; false when that can't start. Its user comes back through the page
 * that embeds the app. `inPlace` where no viewer has pressed anything: the way back would lead there again, and on.
 */
export async function keycloakLogin(inPlace = false): Promise<boolean> {
  try {
    const { status, authUrl, codeVerifier } = await new SDKFactory().create('yox').getKeycloakAuthUrl();
    await NativeStorage.setItem('code_verifier', codeVerifier);
    const address = outsideAddress(authUrl);
    if (!status || !address) throw new Error('There is no address for it.');
    // By these two the answer is known again.
    await NativeStorage.setItem('sign_on_state', new URL(address).searchParams.get('state'));
    hostPage.leaveFor(address, inPlace);
    return true;
  } catch (error) {
    console.error('single sign-on can not start: ', error);
    Toast.showWarning('Something Went Wrong');
    return false;
  }
}
