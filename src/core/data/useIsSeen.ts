import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/**
 * Whether the screen around this is the one that shows. Screens under others stay mounted, and want news only when
 * they are seen again. Outside any screen it is true.
 */
export function useIsSeen(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (listener: () => void) => {
      const ends = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
      return () => ends.forEach((end) => end?.());
    },
    [navigation],
  );
  const isSeen = () => navigation?.isFocused() ?? true;
  return useSyncExternalStore(subscribe, isSeen, isSeen);
}
