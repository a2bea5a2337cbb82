import type { Target } from '../../routes/navigation';
import { dataStore } from './dataStore';

/** Makes a route the only one of the stack. */
export function resetTo(target: Target) {
  const navigation = dataStore.navigationRef.current;
  if (navigation?.isReady()) navigation.reset({ index: 0, routes: [target] });
}
