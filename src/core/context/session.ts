import { eventBus } from '../../base/eventBus';
import { dataOf } from '../../services/base/reply';
import { SDK } from '../../services/base/SDK';
import type { UserRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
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

/** The device follows the cities that the user chose elsewhere. */
export async function setCities(user?: UserRecord | null) {
  if (!dataStore.get().themeConfig?.citiesSelection) await NativeStorage.removeItem('cities');
  else if (user?.cities) await NativeStorage.setItem('cities', user.cities);
}
