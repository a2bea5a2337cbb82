import { RouteNames } from '../../base/RouteNames';
import { Toast } from '../../base/Toast';
import { AuthUtility } from '../../auth/AuthUtility';
import { DataContext } from '../../core/context/DataContext';
import { network } from '../../platform/network';

/** Signs the viewer out, who then finds the sign-in, or stays where the menu still offers something to choose. */
export async function logout(navigate: (route: string) => void): Promise<void> {
  if (!(await network.isConnected())) {
    Toast.showWarning('You are not connected to internet');
    return;
  }
  const { checkAuthStatus, miniPlayer, setIsPlaying, setMiniPlayer, showHideMiniPlayer, themeConfig } = DataContext.get();
  setMiniPlayer({ ...miniPlayer, show: false });
  showHideMiniPlayer(false);
  setIsPlaying(false);
  await AuthUtility.logout();
  await checkAuthStatus();
  if (!themeConfig?.screens?.languages) navigate(RouteNames.LOGIN);
}
