import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { orientation } from '../../platform/orientation';
import type { Orientation } from '../../platform/orientation/contract';
import { systemBars } from '../../platform/statusBar';

/** The screen has to be there before it can be turned. */
const TURN_AFTER = 100;

export const turn = (to: Orientation) =>
  void orientation.lock(to).catch((error: unknown) => console.error('The screen could not be turned:', error));

function setImmersive(on: boolean) {
  if (PlatformUtility.isAndroid()) systemBars.setImmersive(on);
}

/** Lays the phone down while the screen is in view, however it is left. False until it lies; true where nothing turns. */
export function useLandscape(): boolean {
  const isFocused = useIsFocused();
  const [isLandscape, setIsLandscape] = useState(!orientation.canLock);

  useEffect(() => {
    if (!isFocused) return;
    const follow = (now: Orientation) => setIsLandscape(!orientation.canLock || now === 'landscape');
    const unwatch = orientation.watch(follow);
    orientation.current().then(follow, () => setIsLandscape(true));
    const timer = setTimeout(() => turn('landscape'), TURN_AFTER);
    setImmersive(true);
    return () => {
      unwatch();
      clearTimeout(timer);
      turn('portrait');
      setImmersive(false);
    };
  }, [isFocused]);
  return isLandscape;
}
