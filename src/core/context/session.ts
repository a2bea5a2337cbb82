import { eventBus } from '../../base/eventBus';
import { Toast } from '../../base/Toast';
import { dataOf } from '../../services/base/reply';
import { SDK } from '../../services/base/SDK';
import type { UserRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { logout } from '../../services/session/signOut';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedToken, storedUser } from '../../services/store/session';
import { dataStore } from './dataStore';

/** The stored session. Requests act as its user from here on, or as nobody when there is none. */
export async function getAuthData() {
  const [user, token] = await Promise.all([storedUser(), storedToken()]);
  if (user) SDK.setAuthorization(token);
  else SDK.clearAuthorization();
  return { user, isUserAuthorized: Boolean(user) };
}

/** Reads the session again, and tells the app when it is gone. */
export async function checkAuthStatus() {
  const session = await getAuthData();
  if (!session.user) eventBus.emit('LOGOUT');
  dataStore.set(session);
}

export async function setUser() {
  const user = await storedUser();
  dataStore.set({ user, isUserAuthorized: Boolean(user) });
}

/** Asks the back end who the signed-in user is by now, and whether this device may stay signed in. */
export async function refreshUserAuth() {
  const client = new SDKFactory().create('user');
  const limits = dataOf(await client.getQualityMaxDevicesAndLimits());
  const restrictionEnabled = Boolean(limits?.restrictionEnabled);
  const user = await client.refreshUserAuth(restrictionEnabled);
  await Promise.all([setCities(user), setUser()]);
  dataStore.set({ restrictionEnabled });
}

/** The login that was last asked about. One that still lives is not asked about again for every refusal. */
let asked: string | undefined;

/** A refusal may concern one thing only. Whether the session itself is over, the back end says when it is asked. */
async function checkSession() {
  const token = await storedToken();
  if (!token || token === asked) return;
  asked = token;
  const user = await new SDKFactory().create('user').refreshUserAuth(true);
  if (await storedUser()) {
    // Nobody has answered: the next refusal asks again.
    if (!user) asked = undefined;
    return;
  }
  await logout(false, { checkAuthStatus }, true);
  // The other way out has said so already.
  if (user !== null) Toast.showInfo('Your session has ended. Please sign in again.');
}
eventBus.on('UNAUTHORIZED', () => void checkSession().catch((error) => console.error('The session could not be checked:', error)));

/** The device follows the cities that the user chose elsewhere. */
export async function setCities(user?: UserRecord | null) {
  if (!dataStore.get().themeConfig?.citiesSelection) await NativeStorage.removeItem('cities');
  else if (user?.cities) await NativeStorage.setItem('cities', user.cities);
}
