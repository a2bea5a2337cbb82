import { eventBus } from '../../base/eventBus';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { refreshChannels } from '../../core/data/channels';
import { resetTo } from '../../core/context/resetTo';
import { push } from '../../platform/push';
import { RouteNames } from '../../routes/RouteNames';
import { User } from '../../services/clients/User';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { isOnline } from './isOnline';

const FAILED = 'Something went wrong. Try again.';

/** Deletes the viewer's account and, once the back end has done so, everything of it on this device. */
export async function deleteAccount(): Promise<void> {
  const user = await storedUser();
  if (!user || !(await isOnline())) return;
  try {
    await new SDKFactory().create('user').deleteAccount({ delete: true, _id: user._id });
  } catch (error) {
    console.error('error while deleting user account', error);
    Toast.showWarning(FAILED);
    return;
  }
  const { checkAuthStatus, miniPlayer, setIsPlaying, setMiniPlayer, showHideMiniPlayer, themeConfig } = DataContext.get();
  User.userId = null;
  await NativeStorage.cleanDB();
  push.identify(null).catch((error) => console.error('error while removing external id', error));
  // Tells everybody that the session is over.
  await checkAuthStatus();
  Toast.showInfo(themeConfig?.alias.userDeletedSuccessfully || 'User has been deleted successfully');
  showHideMiniPlayer(false);
  setIsPlaying(false);
  setMiniPlayer({ ...miniPlayer, show: false });
  // The channels followed the account's choices. Home does without their answer where it fails.
  await refreshChannels();
  eventBus.emit('LOGOUT');
  resetTo({ name: RouteNames.HOME });
}
