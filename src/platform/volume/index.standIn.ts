import type { Volume } from './contract';

/**
 * The phone's volume lies in the page's session storage as "vantor:volume". The event "vantor:volume", with
 * the level as its detail, is a press on the phone's volume keys.
 */
const NAME = 'vantor:volume';

export const volume: Volume = {
  set: async (level) => sessionStorage.setItem(NAME, String(level)),
  watch(listener) {
    const hear = (event: Event) => listener((event as CustomEvent<number>).detail);
    window.addEventListener(NAME, hear);
    return () => window.removeEventListener(NAME, hear);
  },
};
