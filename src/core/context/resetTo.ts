import { dataStore } from './dataStore';

/** Makes a route the only one of the stack. Nothing happens for a name without a screen. */
export function resetTo(name: string, params?: Record<string, string>) {
  const navigation = dataStore.navigationRef.current;
  if (!navigation?.isReady() || !navigation.getRootState()?.routeNames.includes(name)) return;
  navigation.reset({ index: 0, routes: [{ name, params }] });
}
