import { alarm } from '../base/alarm';
import { network } from '../platform/network';

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 30000;
/** After so long without a failure, the next one is a first one again. */
const CALM = 60000;

let pause = FIRST_PAUSE;
let failedAt = 0;

/**
 * Calls once: as soon as the device is connected again, or after a while, for a server may fail too. The while grows
 * with each failure. What calls it off comes back.
 */
export function whenReachable(retry: () => void): () => void {
  pause = Date.now() - failedAt > CALM ? FIRST_PAUSE : Math.min(pause * 2, LONGEST_PAUSE);
  failedAt = Date.now();

  let wasLost = false;
  const end = () => {
    endPause();
    unwatch();
  };
  const call = () => {
    end();
    retry();
  };
  const endPause = alarm.set(pause, call);
  const unwatch = network.watch((isConnected) => {
    if (isConnected && wasLost) call();
    wasLost ||= !isConnected;
  });
  return end;
}
