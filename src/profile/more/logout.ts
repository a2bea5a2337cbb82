import { DataContext } from '../../core/context/DataContext';
import { upperRooms } from '../../core/context/upperRooms';
import type { Go } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';

/**
 * Signs the viewer out, with or without a connection: a phone may have to change hands anywhere. They then find the
 * sign-in, or stay where the menu still offers something to choose.
 */
export async function logout(navigate: Go): Promise<void> {
  const { checkAuthStatus, miniPlayer, setIsPlaying, setMiniPlayer, showHideMiniPlayer, themeConfig } = DataContext.get();
  setMiniPlayer({ ...miniPlayer, show: false });
  showHideMiniPlayer(false);
  setIsPlaying(false);
  await upperRooms.logout();
  await checkAuthStatus();
  if (!themeConfig?.screens?.languages) navigate(RouteNames.LOGIN);
}
