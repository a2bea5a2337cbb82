import * as ScreenOrientation from 'expo-screen-orientation';
import type { Orientation, OrientationControl } from './contract';

const LOCKS = {
  portrait: ScreenOrientation.OrientationLock.PORTRAIT_UP,
  landscape: ScreenOrientation.OrientationLock.LANDSCAPE,
};

const LANDSCAPE = new Set([
  ScreenOrientation.Orientation.LANDSCAPE_LEFT,
  ScreenOrientation.Orientation.LANDSCAPE_RIGHT,
]);

export const orientation = {
  lock: (wanted: Orientation) => ScreenOrientation.lockAsync(LOCKS[wanted]),
  unlock: () => ScreenOrientation.unlockAsync(),
  watch(listener) {
    const subscription = ScreenOrientation.addOrientationChangeListener(({ orientationInfo }) =>
      listener(LANDSCAPE.has(orientationInfo.orientation) ? 'landscape' : 'portrait'),
    );
    return () => subscription.remove();
  },
} satisfies OrientationControl;
