import { network } from '../../platform/network';

/** Calls back after a pause, or when the connection is there again if that is later. Returns the operation that ends it. */
export function whenBack(pause: number, again: () => void) {
  let end: (() => void) | undefined;
  const timer = setTimeout(() => {
    end = network.watch((connected) => connected && again());
  }, pause);
  return () => {
    clearTimeout(timer);
    end?.();
  };
}
