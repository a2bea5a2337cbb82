import { RouteNames } from '../../base/RouteNames';
import { DataContext } from '../../core/context/DataContext';
import { upperRooms } from '../../core/context/upperRooms';
import { resetLastTempUrls } from '../../services/store/resetLastTempUrls';
import { fetchMissedChannels } from '../header/fetchMissedChannels';
import type { SidebarOption } from './sidebarOptions';

/** The params with which an entry opens its route. */
export const paramsOfOption = ({ route }: SidebarOption) =>
  route === RouteNames.THIRD_PARTY
    ? { slug: DataContext.get().themeConfig?.iframeScreenConfig?.iframeUrlAlias || 'thirdParty' }
    : undefined;

/** Carries out a press on an entry of the side menu. `close` takes the menu away before a page opens. */
export async function pressSidebarOption(
  option: SidebarOption,
  navigate: (name: string, params?: object) => void,
  close: () => void = () => undefined,
): Promise<void> {
  try {
    if (option.endsSession) {
      await upperRooms.logout();
      close();
      await DataContext.get().setUser();
      return;
    }
    // Whoever asks for the sign-in here wants no page of an earlier visit after it.
    if (option.route === RouteNames.LOGIN) await resetLastTempUrls();
    close();
    fetchMissedChannels();
    navigate(option.route, paramsOfOption(option));
  } catch (error) {
    console.error(option.endsSession ? 'error while logging out' : 'The menu entry could not be opened:', error);
  }
}
