/*
 * Copies through expo-clipboard, which is loaded only when first needed.
 */
import type { Clipboard } from './contract';

export const clipboard: Clipboard = {
  async copy(text) {
    const { setStringAsync } = await import('expo-clipboard');
    await setStringAsync(text);
  },
};
