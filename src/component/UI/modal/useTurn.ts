/*
 * Lets a window show on iOS only after those before it have gone; elsewhere it shows as soon as it
 * is wanted.
 */
import { useEffect, useRef, useState } from 'react';
import { windowLeaves, windowsGone } from '../../../base/leavingWindows';
import { PlatformUtility } from '../../../base/PlatformUtility';

const WAITS = PlatformUtility.isIOS();

/** Whether a window may show by now. `onGone` is to hear when it has closed. */
export function useTurn(isWanted: boolean): [isShown: boolean, onGone: () => void] {
  const [hasTurn, setHasTurn] = useState(!WAITS);
  const end = useRef<() => void>(undefined);
  useEffect(() => {
    if (!WAITS || !isWanted) return undefined;
    let state: 'waiting' | 'shown' | 'over' = 'waiting';
    void windowsGone().then(() => {
      if (state === 'over') return;
      state = 'shown';
      setHasTurn(true);
    });
    return () => {
      // Only a window that was shown has a leaving to announce. One still waiting just ends, so
      // nobody waits for it.
      if (state === 'shown') end.current = windowLeaves();
      state = 'over';
      setHasTurn(false);
    };
  }, [isWanted]);
  // `isWanted` hides the window in this very draw, before the effect's cleanup runs.
  return [isWanted && hasTurn, () => end.current?.()];
}
