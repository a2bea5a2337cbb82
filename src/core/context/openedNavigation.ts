import { pause } from '../../base/pause';
import { dataStore } from './dataStore';

const LOOK_AGAIN = 50;

/** The app's own navigation, once there is a page to leave: a link or a sign-in may come before the first one has been drawn. */
export async function openedNavigation() {
  const { navigationRef } = dataStore;
  while (!navigationRef.current?.isReady()) await pause(LOOK_AGAIN);
  return navigationRef.current;
}
