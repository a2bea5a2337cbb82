import { eventBus } from '../base/eventBus';
import { pause } from '../base/pause';
import { push } from '../platform/push';
import { platformName } from '../platform/target';
import { stay } from '../services/base/stay';
import { User } from '../services/clients/User';
import type { UserRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { endSession } from '../services/session/signOut';
import { NativeStorage } from '../services/store/NativeStorage';
import { storedUser } from '../services/store/session';
import { LoginProcessHandler } from './LoginProcessHandler';
import type { SessionContext } from './Navigator';
import { pendingSignIn } from './pendingSignIn';

/** So long a sign-in waits for what the user chose elsewhere: home, and its question for languages, follow that. */
const PATIENCE = 3000;

/**
 * The one way into a session: from here on the device, its requests and its notifications belong to the user.
 * Everything that follows on the back end goes on behind the viewer's back. False when they have gone again, or somebody
 * else has come, before it was done.
 */
export async function enterSession(user: UserRecord, context?: SessionContext | null): Promise<boolean> {
  await leaveEarlierSession(user);
  await User.saveAuthDetails(user);
  const { signal } = stay;
  User.userId = user._id;
  await Promise.all([NativeStorage.setItem('userId', user._id), NativeStorage.removeItem('emailOrPhone'), pendingSignIn.drop()]);
  setExternalId(user._id);
  savePlatformAndCountry(user);
  await takeOverChoices(user);
  if (signal.aborted) return false;
  await context?.checkAuthStatus();
  eventBus.emit('LOGIN');
  if (!context) return true;
  await context.initializeSocket(user._id);
  context.refreshUserAuth().catch((error) => console.error('error while refreshing the user: ', error));
  return true;
}

/** A login that stayed behind would go on being valid, and count for its owner's devices. */
async function leaveEarlierSession(user: UserRecord) {
  const [before, deviceId] = await Promise.all([storedUser(), NativeStorage.getItem<string>('deviceId')]);
  if (!before) return;
  if (before._id !== user._id) {
    await endSession();
    eventBus.emit('LOGOUT');
  } else if (deviceId && user.deviceId && deviceId !== user.deviceId) {
    void new SDKFactory().create('user').leaveDevice(user._id, deviceId);
  }
}

async function takeOverChoices(user: UserRecord) {
  const { signal } = stay;
  let hasGoneOn = false;
  const taken = LoginProcessHandler.handleProcessAfterLogin(user).then((hasChanged) => {
    // Rows and channels follow the device's choices.
    if (hasChanged && hasGoneOn && !signal.aborted) eventBus.emit('LOGIN');
  });
  await Promise.race([taken, pause(PATIENCE)]);
  hasGoneOn = true;
}

/** Notifications for the user reach this installation. */
export function setExternalId(userId: string) {
  push.identify(userId).catch((error) => console.error('error while setting external id', error));
}

/** The back end learns on which platforms the user watches, and where a new one comes from. */
export function savePlatformAndCountry(user: UserRecord | null | undefined) {
  if (!user) return;
  const client = new SDKFactory().create('user');
  const platforms = user.platforms ?? [];
  if (!platforms.includes(platformName)) {
    void client.updateUserField(user._id, 'platforms', { platforms: [...platforms, platformName] });
  }
  if (!user.country) {
    const { signal } = stay;
    new SDKFactory()
      .create('location-currency')
      .getCountryName()
      .then((country) => (country && !signal.aborted ? client.updateUserField(user._id, 'country', { country }) : undefined))
      .catch((error) => console.error('error while saving platform: ', error));
  }
}
