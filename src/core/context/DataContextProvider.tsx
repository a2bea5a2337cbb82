import { useEffect, type ReactNode } from 'react';
import { eventBus } from '../../base/eventBus';
import { PlatformUtility } from '../../base/PlatformUtility';
import { audioSession } from '../../platform/audio';
import { launchAddress } from '../../platform/launchAddress';
import { secureStore } from '../../platform/secureStore';
import { storedUser } from '../../services/store/session';
import { dataStore } from './dataStore';
import { initializeSocket } from './deviceRoom';
import { getConfigData } from './getConfigData';
import { askForNotifications, configurePushNotifications } from './pushNotifications';
import { checkAuthStatus, refreshUserAuth } from './session';

async function noteDeepLink() {
  try {
    if (await launchAddress.read()) dataStore.set({ isAppOpenByDeepLink: true });
  } catch (error) {
    console.error('error while reading the launch address: ', error);
  }
}

/** Asking for permission in the first moments would come before the viewer has seen anything. */
const PUSH_DELAY = 10000;

const failed = (error: unknown) => console.error('error in the push notifications: ', error);

/** Signs in who comes from another page: single sign-on, and the page that the app stands in. */
export interface SignOn {
  initializeSSO(): Promise<void>;
  checkForUrlLogin(): Promise<void>;
}

/** In order, each step after the one before: a later one relies on what the earlier ones stored. */
async function start({ initializeSSO, checkForUrlLogin }: SignOn) {
  await getConfigData();
  if (PlatformUtility.isNative()) configurePushNotifications()?.catch(failed);
  await initializeSocket();
  if (PlatformUtility.isNative()) await audioSession.prepare();
  if (PlatformUtility.isWeb()) await initializeSSO();
  await checkForUrlLogin();
  await noteDeepLink();
  await refreshUserAuth();
  if (PlatformUtility.isNative()) setTimeout(() => askForNotifications().catch(failed), PUSH_DELAY);
}

/** Somebody has signed in or out in another tab of the browser, and means all of them. */
async function followOtherTab() {
  await checkAuthStatus();
  if (!dataStore.get().isUserAuthorized) return;
  eventBus.emit('LOGIN');
  await initializeSocket();
}

/** They have changed their profile there. Whoever has come in their place is known by their login. */
async function followProfile() {
  const user = await storedUser();
  if (user && user._id === dataStore.get().user?._id) dataStore.set({ user });
}

/** Keeps the application context alive. Mounted once, around everything that reads it. */
export function DataContextProvider({ signOn, children }: { signOn: SignOn; children: ReactNode }) {
  useEffect(() => {
    dataStore.mount();
    const stops = [
      eventBus.on('YOX_CONFIG', (record) => void getConfigData(record)),
      secureStore.watch('authorization', () => void followOtherTab()),
      secureStore.watch('user', () => void followProfile()),
    ];
    start(signOn).catch((error) => console.error('The start was not finished:', error));
    return () => {
      stops.forEach((stop) => stop());
      dataStore.unmount();
    };
  }, [signOn]);
  return children;
}
