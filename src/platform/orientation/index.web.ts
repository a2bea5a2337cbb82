/*
 * Works out the orientation from the window's sides and tells listeners when it changes; a square
 * window counts as portrait.
 */
import type { Orientation, OrientationControl } from './contract';

const current = (): Orientation => (window.innerWidth > window.innerHeight ? 'landscape' : 'portrait');

/** A browser turns with its window and is locked by nobody. */
export const orientation = {
  canLock: false,
  lock: async (_wanted: Orientation) => undefined,
  unlock: async () => undefined,
  current: async () => current(),
  watch(listener) {
    // Each watcher remembers what it last knew, since resize also fires when nothing has turned.
    let last = current();
    const changed = () => {
      const now = current();
      if (now !== last) listener((last = now));
    };
    window.addEventListener('resize', changed);
    return () => window.removeEventListener('resize', changed);
  },
} satisfies OrientationControl;
