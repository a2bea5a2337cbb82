import { DataContext } from '../../core/context/DataContext';
import type { AppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { logout } from '../../services/session/signOut';
import { resetLastTempUrls } from '../../services/store/resetLastTempUrls';
import { openSection } from '../header/openSection';
import type { SidebarOption } from './sidebarOptions';

/** Carries out a press on an entry of the side menu. `close` takes the menu away before a page opens. */
export async function pressSidebarOption(
  { target, endsSession }: SidebarOption,
  navigation: AppNavigation,
  close: () => void = () => undefined,
): Promise<void> {
  try {
    if (endsSession) {
      await logout();
      close();
      await DataContext.get().setUser();
      return;
    }
    // Whoever asks for the sign-in here wants no page of an earlier visit after it.
    if (target.name === RouteNames.LOGIN) await resetLastTempUrls();
    close();
    openSection(navigation, target);
  } catch (error) {
    console.error(endsSession ? 'error while logging out' : 'The menu entry could not be opened:', error);
  }
}
