import { useDeferredValue } from 'react';

/**
 * Whether to draw something large that is ready. It follows a moment later, in pieces between which the device answers
 * presses: drawn at once, a whole page would hold up a slow phone for half a second.
 */
export const useInPieces = (isReady: boolean): boolean => useDeferredValue(isReady) && isReady;
