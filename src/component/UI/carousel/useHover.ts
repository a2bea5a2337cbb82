import { useEffect, useRef } from 'react';

/** While a page is scrolled, its rows pass below a resting mouse. That is no visit. */
const VISIT = 120;

/** Tells when the mouse stays over an element, and when it has left. */
export function useHover(tell: (isOver: boolean) => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isOver = useRef(false);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    onPointerEnter() {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        isOver.current = true;
        tell(true);
      }, VISIT);
    },
    onPointerLeave() {
      clearTimeout(timer.current);
      if (isOver.current) tell(false);
      isOver.current = false;
    },
  };
}
