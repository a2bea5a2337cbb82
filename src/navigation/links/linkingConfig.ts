/*
 * Turns navigation state into addresses and back for the container. The library does the
 * conversion itself; a step on each side adapts the params by the route's row in `MAIN_SCREENS`.
 * Before writing they are cut down to what an address can carry, and after reading they get their
 * declared types.
 */
import {
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import { AppConstants } from '../../base/AppConstants';
import { RouteNames } from '../../base/RouteNames';
import { MAIN_SCREENS } from '../routes';
import { fromAddress, toAddress } from './addressParams';
import { olderAddress } from './olderAddress';

type State = NavigationState | PartialState<NavigationState>;

const rows = new Map(MAIN_SCREENS.map((row) => [row.name, row]));

/** Addresses that others may send a visitor to and that open no screen: the app stays where it is. */
const WITHOUT_SCREEN = [RouteNames.LOGIN1, RouteNames.AUTH_CALLBACK];

/**
 * Copies the state and its routes, since the one passed in may be in use by the container. Only
 * the top level is mapped; nested states stay as they are.
 */
function mapParams(state: State, change: (name: string, params: object | undefined) => object | undefined) {
  const routes = state.routes.map((route) => ({ ...route, params: change(route.name, route.params) }));
  return { ...state, routes } as PartialState<NavigationState>;
}

/** Addresses and routes, both ways: a link opens its route, and the browser shows the focused route's. */
export const linkingConfig = {
  prefixes: [`https://${AppConstants.defaultDomain}`],
  enabled: true,
  config: {
    screens: Object.fromEntries([
      ...MAIN_SCREENS.flatMap(({ name, path }) => (path === undefined ? [] : [[name, path]])),
      ...WITHOUT_SCREEN.map((name) => [name, name]),
    ]) as Record<string, string>,
  },

  getPathFromState(state, options) {
    const plain = mapParams(state, (name, params) => {
      // A name without a row loses its params. For "content", an empty title before a kept id
      // becomes "-", which gives "/content/-/v-1-2".
      const row = rows.get(name);
      return row && toAddress(params as Record<string, unknown>, row.params, row.path ?? '');
    });
    return getPathFromState(plain, options);
  },

  getStateFromPath(path, options) {
    const state = getStateFromPath(olderAddress(path, MAIN_SCREENS), options);
    // No match gives undefined, which is passed on as it is.
    return state && mapParams(state, (name, params) => {
      const row = rows.get(name);
      return row && fromAddress(params as Record<string, unknown>, row.params);
    });
  },
} satisfies LinkingOptions<ParamListBase>;
