/*
 * Fulfils the contract with calls that do nothing, so that shared code needs no check for the
 * browser. `wrap` and `TouchBoundary` leave what is drawn as it is.
 */
import { Fragment } from 'react';
import type { ErrorReports } from './contract';

/** Errors are reported from phones only. */
export const errorReports: ErrorReports = {
  start: () => undefined,
  setUser: () => undefined,
  setTag: () => undefined,
  wrap: (root) => root,
  TouchBoundary: Fragment,
  watchNavigation: () => undefined,
  setCrashCollection: async () => undefined,
};
