import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { attempt } from '../base/attempt';
import { PlatformUtility } from '../base/PlatformUtility';
import { orientation } from '../platform/orientation';
import type { Orientation } from '../platform/orientation/contract';
import { systemBars } from '../platform/statusBar';

/** The screen has to be there before it can be turned. */
const TURN_AFTER = 100;

const turn = (to: Orientation) => void attempt('The screen could not be turned:', () => orientation.lock(to));

/** How the phone lies, and whether its bars leave the whole screen to a film. Where nothing turns these do nothing. */
export const pose = {
  turn,
  setImmersive(on: boolean) {
    if (PlatformUtility.isAndroid()) void attempt('The system bars did not change:', () => systemBars.setImmersive(on));
  },
  /** For a film that opens now: the player then need not turn over once it is there. */
  lieDown() {
    turn('landscape');
    pose.setImmersive(true);
  },
  standUp() {
    turn('portrait');
    pose.setImmersive(false);
  },
};

/**
 * Gives the whole screen to a film while it is in view, and turns the phone for it. Nothing is wanted between two films:
 * the phone then stays as it is. False until it lies as wanted; true where nothing turns.
 */
export function usePose(wanted: Orientation | undefined): boolean {
  const isFocused = useIsFocused();
  const [now, setNow] = useState<Orientation>();

  useEffect(() => {
    if (!isFocused) return;
    const unwatch = orientation.watch(setNow);
    orientation.current().then(setNow, () => setNow(undefined));
    pose.setImmersive(true);
    return () => {
      unwatch();
      pose.standUp();
    };
  }, [isFocused]);

  useEffect(() => {
    if (!isFocused || !wanted) return;
    const timer = setTimeout(() => turn(wanted), TURN_AFTER);
    return () => clearTimeout(timer);
  }, [isFocused, wanted]);
  return !orientation.canLock || now === wanted;
}
