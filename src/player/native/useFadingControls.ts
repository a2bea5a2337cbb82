import { useCallback, useEffect, useRef, useState } from 'react';

/** Milliseconds without a touch after which the picture is left alone. */
const REST = 5000;

/** Whether the controls show. Playing, pausing and showing them gives them their whole time again; `stay` holds them. */
export function useFadingControls(isPaused: boolean, stay: boolean) {
  const [isShown, setIsShown] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const rest = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsShown(false), REST);
  }, []);

  useEffect(() => {
    rest();
    return () => clearTimeout(timer.current);
  }, [isPaused, isShown, rest]);

  const show = useCallback(() => {
    setIsShown(true);
    rest();
  }, [rest]);
  return { isShown: isShown || stay, show, toggle: () => setIsShown(!isShown) };
}
