import type { Clipboard } from './contract';

/** Browsers let a page copy during a press alone: nothing may be loaded before. */
export const clipboard: Clipboard = {
  copy: async (text) => navigator.clipboard.writeText(text),
};
