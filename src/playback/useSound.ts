import { useCallback, useEffect, useState } from 'react';
import { useNewest } from '../base/useNewest';
import { useAppNavigation } from '../routes/navigation';
import { sound } from './sound';

/**
 * For a player on a screen: says when it can be heard. `stop` is called when something else begins, the screen is left
 * or the viewer is signed out. A screen that is left stays mounted under the next one, where nobody should hear it.
 */
export function useSound(stop: () => void): (isHeard: boolean) => void {
  const navigation = useAppNavigation();
  const latest = useNewest(stop);
  const [player] = useState(() => ({ stop: () => latest.current() }));
  useEffect(() => {
    const unsubscribe = navigation.addListener('blur', () => {
      sound.end(player);
      player.stop();
    });
    return () => {
      unsubscribe();
      sound.end(player);
    };
  }, [navigation, player]);
  return useCallback((isHeard) => (isHeard ? sound.begin(player) : sound.end(player)), [player]);
}
