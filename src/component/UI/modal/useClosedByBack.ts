import { useEffect, useEffectEvent } from 'react';
import { backKey } from '../../../platform/backKey';
import { useBackStep } from './useBackStep';

/** For what has opened on a screen and is no `Window`: a phone's back key and a browser's way back close it first. */
export function useClosedByBack(onBack: () => void, place?: Parameters<typeof useBackStep>[2]) {
  const goBack = useEffectEvent(onBack);
  useBackStep(true, onBack, place);
  useEffect(
    () =>
      backKey.listen(() => {
        goBack();
        return true;
      }),
    [],
  );
}
