import { useLayoutEffect, useRef, type RefObject } from 'react';

/**
 * What was drawn last, for what asks later than an effect can: a press, a gesture, the end of a request. What effects
 * call, and the listeners and timers that they set, is a `useEffectEvent`.
 */
export function useNewest<Value>(value: Value): RefObject<Value> {
  const newest = useRef(value);
  // Before any effect that might ask.
  useLayoutEffect(() => {
    newest.current = value;
  });
  return newest;
}
