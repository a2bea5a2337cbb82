import { eventBus } from '../../base/eventBus';
import { Toast } from '../../base/Toast';
import { dataOf } from '../../services/base/reply';
import { SDK } from '../../services/base/SDK';
import { stay } from '../../services/base/stay';
import type { UserRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { logout, removeExternalId } from '../../services/session/signOut';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedToken, storedUser } from '../../services/store/session';
import { dataStore } from './dataStore';
import { person } from './person';

interface Session {
  user: UserRecord | null;
  isUserAuthorized: boolean;
}

/** The stored session. Requests act as its user from here on, or as nobody when there is none. */
export async function getAuthData(): Promise<Session> {
  const { signal } = stay;
  const [user, token] = await Promise.all([storedUser(), storedToken()]);
  if (signal.aborted) return getAuthData();
  if (user) SDK.setAuthorization(token);
  else SDK.clearAuthorization();
  return { user, isUserAuthorized: Boolean(user) };
}

/** Reads the session again, and tells the app when it is gone. */
export async function checkAuthStatus() {
  const session = await getAuthData();
  dataStore.set(session);
  if (!session.user) eventBus.emit('LOGOUT');
}

export const setUser = async () => dataStore.set(await getAuthData());

/** Asks the back end who the signed-in user is by now, and whether this device may stay signed in. */
export async function refreshUserAuth() {
  const { signal } = stay;
  const client = new SDKFactory().create('user');
  const limits = dataOf(await client.getQualityMaxDevicesAndLimits());
  const restrictionEnabled = Boolean(limits?.restrictionEnabled);
  const user = signal.aborted ? undefined : await client.refreshUserAuth(restrictionEnabled);
  if (signal.aborted) return;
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
  // Nobody has answered: the next refusal asks again.
  if (!user && (await storedToken()) === token) asked = undefined;
}

/** What the viewer was writing waits for them; all else is as after any other sign-out. */
async function leave(reason: string) {
  Toast.showInfo(reason);
  person.expectBack();
  removeExternalId();
  await logout(false, { checkAuthStatus }, true);
}

const reported =
  <Told>(step: (told: Told) => Promise<void>) =>
  (told: Told) =>
    void step(told).catch((error) => console.error('The session could not be checked:', error));
eventBus.on('UNAUTHORIZED', reported(checkSession));
eventBus.on('SESSION_OVER', reported(leave));

/** The device follows the cities that the user chose elsewhere. */
export async function setCities(user?: UserRecord | null) {
  if (!dataStore.get().themeConfig?.citiesSelection) await NativeStorage.removeItem('cities');
  else if (user?.cities) await NativeStorage.setItem('cities', user.cities);
}
