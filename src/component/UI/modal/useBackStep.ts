import { useEffect, useEffectEvent } from 'react';
import { pageHistory } from '../../../platform/pageHistory';

/**
 * The browser's way back closes what has opened over the page, as a phone's back key does. `place` is how the address
 * names it meanwhile, where it does.
 */
export function useBackStep(isOpen: boolean, onBack: () => void, place?: readonly [name: string, value: string | number]) {
  const goBack = useEffectEvent(onBack);
  const [name, value] = place ?? [];
  useEffect(() => {
    if (!isOpen) return undefined;
    return pageHistory.cover(() => goBack(), name === undefined ? undefined : [name, value!]);
  }, [isOpen, name, value]);
}
