import type { Brightness } from './contract';

const filter = (value: string) => void (document.documentElement.style.filter = value);

/** Dims the page as a phone dims its screen, which is never quite black. */
export const brightness: Brightness = {
  set: async (level) => filter(level < 1 ? `brightness(${0.2 + 0.8 * level})` : ''),
  restore: async () => filter(''),
};
