import { eventBus } from '../../base/eventBus';
import { platformName } from '../../platform/target';
import { stay } from '../../services/base/stay';
import { logout } from '../../services/session/signOut';
import { SocketUtility } from '../../services/socket/SocketUtility';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { generateRandomString } from '../utilities/generateRandomString';
import { dataStore } from './dataStore';
import { resetTo } from './resetTo';
import { checkAuthStatus, refreshUserAuth } from './session';

/** The login of this device that the back end can end from afar. */
let device = '';

/** When a visit began with a stored login; 0 for one that was made in this visit. */
let resumedAt: number | undefined;
const ANSWER = 5000;

/** Joins the room in which the back end tells this device that it was signed out elsewhere. */
export async function initializeSocket(userId = '') {
  const { signal } = stay;
  try {
    const id = userId || (await storedUser())?._id || (await NativeStorage.getItem<string>('userId')) || dataStore.get().user?._id;
    const ownDevice = (await NativeStorage.getItem<string>('deviceId')) ?? '';
    if (!id || signal.aborted) return;
    resumedAt ??= Date.now();
    device = ownDevice;
    SocketUtility.initializeSocket();
    SocketUtility.emit('join_room', {
      deviceId: device,
      userId: id,
      appId: dataStore.get().configuration?._id,
      source: platformName,
      sourceId: generateRandomString(24),
    });
    // The same handler each time, so a second sign-in does not make a second sign-out.
    SocketUtility.on('logout_request_received', signOutHere);
  } catch (error) {
    console.error('error while initializing socket: ', error);
  }
}

async function signOutHere({ deviceId }: { deviceId?: string } = {}) {
  if (!device || deviceId !== device) return;
  device = '';
  // A login that was over before the app opened: whoever came by the link of a film wants to see that film.
  const wasOver = Date.now() - (resumedAt ?? 0) < ANSWER;
  if (!wasOver) resetTo({ name: 'home' });
  // Whoever signs a device out from afar wants it to be out, of the customer's single sign-on too.
  await logout(true);
  await refreshUserAuth();
  await checkAuthStatus();
}

eventBus.on('LOGIN', () => {
  resumedAt = 0;
});

// A connection that comes back must not join the room of a login that is over.
eventBus.on('LOGOUT', () => {
  device = '';
  SocketUtility.forget('join_room');
});
