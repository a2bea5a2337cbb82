import type { Brightness } from './contract';

let current = 1;

/** Dims the page as a phone dims its screen, which is never quite black. */
export const brightness: Brightness = {
  get: async () => current,
  async set(level) {
    current = level;
    document.documentElement.style.filter = level < 1 ? `brightness(${0.2 + 0.8 * level})` : '';
  },
};
