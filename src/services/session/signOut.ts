import { attempt } from '../../base/attempt';
import { eventBus } from '../../base/eventBus';
import { Toast } from '../../base/Toast';
import { push } from '../../platform/push';
import { confirmed } from '../base/reply';
import { SDK } from '../base/SDK';
import { User } from '../clients/User';
import type { UserRecord } from '../records';
import { SDKFactory } from '../SDKFactory';
import { NativeStorage } from '../store/NativeStorage';
import { resetLastTempUrls } from '../store/resetLastTempUrls';
import type { StorageKey } from '../store/storageKeys';

/** What a user leaves on the device. */
const OWN: StorageKey[] = [
  'deviceId',
  'deleted-device',
  'user',
  'userId',
  'authorization',
  'username',
  'emailOrPhone',
  'languages',
  'languagePageShown',
  // Left behind, it would be written into the profile of whoever comes next.
  'switchers',
  'switcherPageShown',
  'cities',
  'agePopUp',
  'search',
  'searchedText',
];
const SINGLE_SIGN_ON: StorageKey[] = ['kc_access_token', 'kc_refresh_token', 'ssoLogin', 'ssoProvider', 'ssoEnabled'];

const userClient = () => new SDKFactory().create('user');

type Stored = [UserRecord | null, string | null, boolean | null, string | null, string | null];

/** What is stored of the customer's single sign-on would sign in whoever comes next. */
export const forgetSignOn = () => Promise.all(SINGLE_SIGN_ON.map(NativeStorage.removeItem));

/**
 * Makes the device nobody's. It never fails, and it waits for no network: the back end hears of it when there is a
 * connection, and `told` after a first try. A device that it doesn't hear of would count on for its user's limit. With
 * `skipSSO` the customer's single sign-on goes on knowing its user, who will come back.
 */
export async function endSession(skipSSO = false): Promise<{ told: Promise<unknown> }> {
  const [user, deviceId, ssoLogin, provider, ssoToken] = await NativeStorage.getItems<Stored>([
    'user',
    'deviceId',
    'ssoLogin',
    'ssoProvider',
    'kc_refresh_token',
  ]);
  const leavesSSO = !skipSSO && ssoLogin === true && provider === 'keycloak';
  // Both still go out in the user's name. No request after them does.
  const told = Promise.all([
    user?._id && deviceId && attempt('error while logging out', () => userClient().leaveDevice(user._id, deviceId)),
    leavesSSO && tellProvider(ssoToken),
  ]);
  User.userId = null;
  if (user?._id) removeExternalId();
  await Promise.all([forgetSignOn(), ...OWN.map(NativeStorage.removeItem)]);
  SDK.clearAuthorization();
  await resetLastTempUrls();
  return { told };
}

/** The sign-out that every screen offers. */
export async function logout(showToast = true, context?: { checkAuthStatus(): Promise<void> } | null, skipSSO = false): Promise<void> {
  await attempt('error while logging out', () => endSession(skipSSO));
  if (context) await attempt('error while logging out', () => context.checkAuthStatus());
  if (showToast) Toast.showInfo('User Logged Out Successfully');
  eventBus.emit('LOGOUT');
}

/** Notifications for the user no longer reach this installation. */
export function removeExternalId() {
  push.identify(null).catch((error) => console.error('error while removing external id', error));
}

/** The provider's session ends too. What is stored of it goes, whatever the provider says. */
export async function logoutKeycloakUser(ssoLogin: unknown): Promise<void> {
  if (ssoLogin !== true) return;
  const [provider, token] = await NativeStorage.getItems<[string | null, string | null]>(['ssoProvider', 'kc_refresh_token']);
  if (provider !== 'keycloak') return;
  await Promise.all([tellProvider(token), forgetSignOn()]);
}

const tellProvider = (token: string | null) =>
  attempt('Error during keycloak_user logout:', async () => confirmed(await userClient().logoutKeycloakDevices(token ?? '')));
