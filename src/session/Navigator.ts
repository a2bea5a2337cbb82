import type { DataContextValue } from '../core/context/DataContext';
import { openedNavigation } from '../core/context/openedNavigation';
import { open, type Go, type Target } from '../routes/navigation';

/** How a sign-in moves the viewer on: the calling screen's navigation. */
export interface SignInNavigator {
  navigate: Go;
  replace?: Go;
  reset?(state: { index: number; routes: Target[] }): void;
  goBack?(): void;
  canGoBack?(): boolean;
  /** Whether the screen still shows. */
  isFocused?(): boolean;
}

/** What the operations need of the application context. */
export type SessionContext = Pick<DataContextValue, 'checkAuthStatus' | 'initializeSocket' | 'refreshUserAuth' | 'configuration'>;

export function openRoute(navigator: SignInNavigator | null | undefined, target: Target, inPlace = false) {
  open({ navigate: (inPlace && navigator?.replace) || navigator?.navigate }, target);
}

export const openDevices = (navigator: SignInNavigator | null | undefined, inPlace = false) =>
  openRoute(navigator, { name: 'devices-list', params: { pending: true } }, inPlace);

/** For a sign-in that no screen has asked for. */
export const openedApp = async () => (await openedNavigation()) as unknown as SignInNavigator;
