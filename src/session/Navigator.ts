import { DataContext, type DataContextValue } from '../core/context/DataContext';
import { open, type Go, type Target } from '../routes/navigation';

/** How a sign-in moves the viewer on: the calling screen's navigation. */
export interface SignInNavigator {
  navigate: Go;
  replace?: Go;
  reset?(state: { index: number; routes: Target[] }): void;
  goBack?(): void;
  canGoBack?(): boolean;
}

/** What the operations need of the application context. */
export type SessionContext = Pick<
  DataContextValue,
  'checkAuthStatus' | 'initializeSocket' | 'refreshUserAuth' | 'configuration'
>;

export function openRoute(navigator: SignInNavigator | null | undefined, target: Target, inPlace = false) {
  open({ navigate: (inPlace && navigator?.replace) || navigator?.navigate }, target);
}

export const openDevices = (navigator: SignInNavigator | null | undefined, inPlace = false) =>
  openRoute(navigator, { name: 'devices-list', params: { pending: true } }, inPlace);

const LOOK_AGAIN = 100;

/** The app's own navigation, once there is a page to leave: a sign-in may come before the first one has been drawn. */
export async function openedApp(): Promise<SignInNavigator> {
  const { navigationRef } = DataContext.get();
  while (!navigationRef.current?.isReady()) await new Promise((resolve) => setTimeout(resolve, LOOK_AGAIN));
  return navigationRef.current as unknown as SignInNavigator;
}
