import { useEffect, useEffectEvent } from 'react';
import { useIsSeen } from '../../../core/data/useIsSeen';
import { backKey } from '../../../platform/backKey';
import { useBackStep } from './useBackStep';

/**
 * For what has opened on a screen and is no `Window`: a phone's back key and a browser's way back close it first. Under
 * another screen it waits, and leaves both to that one.
 */
export function useClosedByBack(onBack: () => void, place?: Parameters<typeof useBackStep>[2]) {
  const goBack = useEffectEvent(onBack);
  const isSeen = useIsSeen();
  useBackStep(isSeen, onBack, place);
  useEffect(() => {
    if (!isSeen) return undefined;
    return backKey.listen(() => {
      goBack();
      return true;
    });
  }, [isSeen]);
}
