/*
 * Finishes a sign-in that was kept waiting, and makes room for it after a purchase.
 * `loginAfterPackagePurchased` checks the package's limits, has a device signed out where needed
 * and then calls `loginPendingUser`. That one tries the typed password first, then the social
 * record, then the single sign-on token, all left by `pendingSignIn`. The exported functions log
 * their errors and resolve all the same, so a caller can't tell from them whether anybody got in.
 */
import { Toast } from '../base/Toast';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { platformName } from '../platform/target';
import { RouteNames } from '../routes/RouteNames';
import { dataOf } from '../services/base/reply';
import { SDKFactory } from '../services/SDKFactory';
import { NativeStorage } from '../services/store/NativeStorage';
import { currentUserId, storedUser } from '../services/store/session';
import { openRoute, type SessionContext, type SignInNavigator } from './Navigator';
import { pendingSignIn } from './pendingSignIn';
import { signDeviceOut } from './signDeviceOut';
import { loginUser, socialAuthLoginHandler, type SocialRecord } from './signIn';

type Context = SessionContext | null;

/** The customer's single sign-on still knows whoever came from it. True when that was the way. */
async function resumeSignOn(navigator: SignInNavigator | null | undefined, context: Context | undefined): Promise<boolean> {
  // The token alone is not enough: without a context this way is skipped and the caller goes on as
  // if there were none.
  const token = (await pendingSignIn.read())?.signOnToken;
  if (!token || !context) return false;
  const { loginViaRefreshToken } = await import('./sso/loginViaRefreshToken');
  await loginViaRefreshToken(token, navigator, context);
  return true;
}

/** Takes up the sign-in that waited for a device to go, without asking for anything again. */
export async function loginPendingUser(navigator?: SignInNavigator | null, context?: Context): Promise<void> {
  const leave = () => navigator && NavigationUtility.navigateToHome(navigator);
  try {
    const pending = await pendingSignIn.read();
    // Taking the password also wipes it from memory, so it serves for one try and has to be kept
    // again if that try should be repeatable.
    const password = pending?.username && pendingSignIn.takePassword(pending.username);
    if (password) {
      const { kind } = await loginUser(pending.username, password, { navigator, context, leave });
      // Only a decision by the back end ends the wait: a refusal drops the record, whereas a
      // failure puts the record and the password back together.
      if (kind === 'signedIn') await NativeStorage.removeItem('deleted-device');
      else if (kind === 'refused') await pendingSignIn.drop();
      // Without an answer it goes on waiting.
      else if (kind === 'failed') await pendingSignIn.keep(pending, pending.emailInput, password);
      // `leave` was handed to `loginUser`; going on from here would try the other ways as well and
      // call it a second time.
      return;
    }
    const social = await NativeStorage.getItem<SocialRecord>('tempSocialUser');
    if (social) {
      await socialAuthLoginHandler(social, navigator, context);
      await NativeStorage.removeItem('deleted-device');
    } else if (await resumeSignOn(navigator, context)) return;
    else console.log('unable to login the pending user or not sufficient information to logged in user ');
    leave();
  } catch (error) {
    console.error('error while logging in the pending user: ', error);
  }
}

/** Signs out the first device of the account, this one only when forced to. */
export async function logOutAnotherDevice(_context?: Context, force = false, navigator?: SignInNavigator | null) {
  try {
    // Without a user id there is no account whose devices could be listed, so nothing is signed
    // out.
    const userId = await currentUserId();
    if (!userId) return;
    const [devices, own] = await Promise.all([
      new SDKFactory().create('user').getDevicesByUserId(userId),
      NativeStorage.getItem<string>('deviceId'),
    ]);
    const [first] = devices;
    // Only the first entry counts. If it is this device and `force` is false, nobody is signed
    // out, even when others follow in the list.
    if (!first) openRoute(navigator, { name: RouteNames.HOME });
    else if (force || first._id !== own) await signDeviceOut(userId, first._id);
  } catch (error) {
    console.error('error while logging out another device: ', error);
  }
}

/** After a purchase the account may let this device in, or must let another go. */
export async function loginAfterPackagePurchased(context?: Context, navigator?: SignInNavigator | null) {
  try {
    // If any of the three fails, the catch below ends it, and neither a sign-out nor a sign-in is
    // tried.
    const [user, limits, universal] = await Promise.all([
      storedUser(),
      new SDKFactory().create('user').getQualityMaxDevicesAndLimits().then(dataOf),
      new SDKFactory().create('packages').getUniversalPackages(),
    ]);
    // A package without `platforms` sets no bounds here. This check comes before the one for a
    // signed-in user, so it applies to them too, and its return keeps the pending sign-in from
    // being taken up.
    if (limits?.platforms && !limits.platforms.includes(platformName)) {
      Toast.showWarning('Device not supported. Logging out the user.');
      await logOutAnotherDevice(context, true, navigator);
      return;
    }
    if (user) return;
    // Awaited, so that the sign-out is over before the login asks for its place. An error in it is
    // only logged there, and the login is tried regardless.
    if (limits?.maxDevices === 1 && universal?.length) await logOutAnotherDevice(context, false);
    await loginPendingUser(navigator, context);
  } catch (error) {
    console.error('error inside loginAfterPackagePurchased : ', error);
  }
}
