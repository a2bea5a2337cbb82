/*
 * Reports the browser's own online flag: watch() gives it at once, then passes on the window's
 * online and offline events.
 */
import type { Network } from './contract';

export const network = {
  isConnected: async () => navigator.onLine,
  watch(listener) {
    // Kept by name, as removal needs the same functions.
    const online = () => listener(true);
    const offline = () => listener(false);
    window.addEventListener('online', online);
    window.addEventListener('offline', offline);
    listener(navigator.onLine);
    return () => {
      window.removeEventListener('online', online);
      window.removeEventListener('offline', offline);
    };
  },
} satisfies Network;
