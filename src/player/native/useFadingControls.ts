import { useCallback, useEffect, useRef, useState } from 'react';

/** Milliseconds without a touch after which the picture is left alone. */
const REST = 5000;
/** The mouse and the focus that come with a press show the controls already: it must not hide them again. */
const ONE_PRESS = 500;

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

  const shownAt = useRef(0);
  const show = () => {
    if (!isShown) shownAt.current = Date.now();
    setIsShown(true);
    rest();
  };
  const toggle = () => (isShown && Date.now() - shownAt.current > ONE_PRESS ? setIsShown(false) : show());
  return { isShown: isShown || stay, show, toggle };
}
