import type { FirstTouch } from './contract';

const hasTouched = () => navigator.userActivation?.hasBeenActive !== false;
/** Milliseconds between two looks: a touch in a page from elsewhere is no event of this one, but counts. */
const PAUSE = 250;

export const firstTouch = {
  wait(onTouched) {
    const look = () => {
      if (!hasTouched()) return;
      clearInterval(timer);
      onTouched();
    };
    const timer = setInterval(look, PAUSE);
    look();
    return () => clearInterval(timer);
  },
} satisfies FirstTouch;
