import {
  findFocusedRoute,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { AppConstants } from '../base/AppConstants';
import { fromAddress, toAddress } from './addressParams';
import type { Target } from './navigation';
import { plainAddress } from './plainAddress';
import { RouteNames } from './RouteNames';
import type { RouteParams, ScreenName } from './RouteParams';
import { ROUTES } from './routes';

type State = NavigationState | PartialState<NavigationState>;
type Params = Readonly<Record<string, unknown>> | undefined;

const PATHS = Object.entries(ROUTES).flatMap(([name, { path }]) => (path === undefined ? [] : [[name, path] as const]));

/** Addresses that others may send a visitor to and that open no screen: the app stays where it is. */
const WITHOUT_SCREEN = [RouteNames.LOGIN1, RouteNames.AUTH_CALLBACK];

const routeOf = (name: string) => (Object.hasOwn(ROUTES, name) ? ROUTES[name as ScreenName] : undefined);

function mapParams(state: State, change: (name: string, params: Params) => object | undefined) {
  const routes = state.routes.map((route) => ({ ...route, params: change(route.name, route.params as Params) }));
  return { ...state, routes } as PartialState<NavigationState>;
}

/** Addresses and routes, both ways: a link opens its route, and the browser shows the focused route's. */
export const linkingConfig = {
  prefixes: [`https://${AppConstants.defaultDomain}`],
  enabled: true,
  config: {
    screens: Object.fromEntries([...PATHS, ...WITHOUT_SCREEN.map((name) => [name, name])]) as Record<string, string>,
  },

  getPathFromState(state, options) {
    const plain = mapParams(state, (name, params) => {
      const route = routeOf(name);
      return route && toAddress(params, route.params, route.path ?? '');
    });
    return getPathFromState(plain, options);
  },

  getStateFromPath(path, options) {
    const state = getStateFromPath(plainAddress(path), options);
    return state && mapParams(state, (name, params) => fromAddress(params, routeOf(name)?.params ?? {}));
  },
} satisfies LinkingOptions<RouteParams>;

/** The address of a route, below the app's domain. */
export const addressOf = ({ name, params }: Target) =>
  linkingConfig.getPathFromState({ index: 0, routes: [{ name, params }] }, linkingConfig.config);

/** "https://www.Example.com/a" and "example.com" are one host. */
const hostOf = (address: string) =>
  address
    .replace(/^(https?:)?\/\//i, '')
    .replace(/^www\./i, '')
    .split(/[/?#]/)[0]!
    .toLowerCase();

/**
 * What an address means to this app: one of its own routes, however the link came here (by a notification, a push
 * message, a customer's page), or nothing when it leads elsewhere.
 */
export function readAddress(address: string, appUrl = ''): Target | undefined {
  const isOwn = address.startsWith('/') && !address.startsWith('//');
  if (!isOwn && (!appUrl || hostOf(address) !== hostOf(appUrl))) return undefined;
  const path = isOwn ? address : address.replace(/^(https?:)?\/\//i, '').replace(/^[^/?#]*/, '');
  const state = linkingConfig.getStateFromPath(path.split('#')[0] || '/', linkingConfig.config);
  const focused = state && findFocusedRoute(state);
  return focused && routeOf(focused.name) && ({ name: focused.name, params: focused.params } as Target);
}
