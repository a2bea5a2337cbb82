import type { FirstTouch } from './contract';

const hasTouched = () => navigator.userActivation?.hasBeenActive !== false;
/** Milliseconds between two looks: a touch in a page from elsewhere is no event of this one, but counts. */
const PAUSE = 250;

/** Safari lets a film sound only while somebody presses. Told a moment later to sound, the film would stand still. */
const wantsPress = () => navigator.vendor.startsWith('Apple');

function waitForPress(onPressed: () => void) {
  const end = new AbortController();
  const hear = (event: Event) => {
    // The one key that counts for nothing.
    if ((event as KeyboardEvent).key === 'Escape') return;
    end.abort();
    onPressed();
  };
  for (const name of ['click', 'keydown']) window.addEventListener(name, hear, { capture: true, signal: end.signal });
  return () => end.abort();
}

export const firstTouch = {
  wait(onTouched) {
    if (wantsPress()) return waitForPress(onTouched);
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
