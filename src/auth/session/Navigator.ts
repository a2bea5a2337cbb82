import { RouteNames, type RouteName } from '../../base/RouteNames';
import type { DataContextValue } from '../../core/context/DataContext';

type Navigate = (name: string, params?: object) => void;

/** How a sign-in moves the viewer on: the calling screen's navigation. */
export interface SignInNavigator {
  navigate: Navigate;
  replace?: Navigate;
  reset?(state: { index: number; routes: { name: string; params?: object }[] }): void;
  goBack?(): void;
  canGoBack?(): boolean;
}

/** Callers outside the sign-in screens may have no more than a way to open a route. */
export type Way = SignInNavigator | Navigate | null | undefined;

/** What the operations need of the application context. */
export type SessionContext = Pick<
  DataContextValue,
  'checkAuthStatus' | 'initializeSocket' | 'refreshUserAuth' | 'configuration'
>;

export function openRoute(way: Way, name: RouteName, params?: object, inPlace = false) {
  if (typeof way === 'function') way(name, params);
  else if (inPlace && way?.replace) way.replace(name, params);
  else way?.navigate(name, params);
}

export const openDevices = (way: Way, inPlace = false) =>
  openRoute(way, RouteNames.DEVICES_LIST, { pending: true }, inPlace);
