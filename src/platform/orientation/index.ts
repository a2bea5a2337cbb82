/*
 * Turns and watches a phone's screen through expo-screen-orientation, translating between the
 * library's finer orientations and the app's two.
 */
import * as ScreenOrientation from 'expo-screen-orientation';
import type { Orientation, OrientationControl } from './contract';

/**
 * Landscape allows either side, portrait only the upright one.
 */
const LOCKS = {
  portrait: ScreenOrientation.OrientationLock.PORTRAIT_UP,
  landscape: ScreenOrientation.OrientationLock.LANDSCAPE,
};

const LANDSCAPE = new Set([ScreenOrientation.Orientation.LANDSCAPE_LEFT, ScreenOrientation.Orientation.LANDSCAPE_RIGHT]);

/**
 * Whatever isn't one of the two landscape values counts as portrait, an unknown orientation too.
 */
const toOrientation = (found: ScreenOrientation.Orientation): Orientation => (LANDSCAPE.has(found) ? 'landscape' : 'portrait');

export const orientation = {
  canLock: true,
  lock: (wanted: Orientation) => ScreenOrientation.lockAsync(LOCKS[wanted]),
  unlock: () => ScreenOrientation.unlockAsync(),
  current: async () => toOrientation(await ScreenOrientation.getOrientationAsync()),
  watch(listener) {
    const subscription = ScreenOrientation.addOrientationChangeListener(({ orientationInfo }) =>
      listener(toOrientation(orientationInfo.orientation)),
    );
    return () => subscription.remove();
  },
} satisfies OrientationControl;
