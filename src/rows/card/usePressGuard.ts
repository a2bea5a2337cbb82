import { useCallback, useRef } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';

const GUARD_TIME = 2000;

/** On a phone a second press within two seconds opens nothing: the first is still on its way. */
export function usePressGuard() {
  const guardedUntil = useRef(0);
  return useCallback((open: () => void) => {
    if (PlatformUtility.isNative() && Date.now() < guardedUntil.current) return;
    open();
    guardedUntil.current = Date.now() + GUARD_TIME;
  }, []);
}
