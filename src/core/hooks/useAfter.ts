import { startTransition, useEffect, useState } from 'react';

/**
 * Turns true as soon as what `isDrawn` speaks of can be seen. What belongs below it is drawn then, in pieces: on a slow phone
 * nobody waits for a whole page in order to see its beginning.
 */
export function useAfter(isDrawn: boolean): boolean {
  const [isNext, setIsNext] = useState(false);
  useEffect(() => {
    if (isDrawn) startTransition(() => setIsNext(true));
  }, [isDrawn]);
  return isNext;
}
