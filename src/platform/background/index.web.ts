import type { Background } from './contract';

export const background = {
  watch(listener) {
    const hear = () => {
      if (document.visibilityState === 'hidden') listener();
    };
    // Before others forget what a last request needs: of a closing tab nothing later gets through.
    document.addEventListener('visibilitychange', hear, { capture: true });
    return () => document.removeEventListener('visibilitychange', hear, { capture: true });
  },
} satisfies Background;
