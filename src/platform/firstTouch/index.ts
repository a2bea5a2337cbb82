import type { FirstTouch } from './contract';

/** A phone's app may sound as it likes. */
export const firstTouch = {
  wait(onTouched) {
    onTouched();
    return () => undefined;
  },
} satisfies FirstTouch;
