import type { Headphones } from './contract';

/** The window's event "vantor:headphones" pulls them out. */
export const headphones: Headphones = { onRemoved: (listener) => window.addEventListener('vantor:headphones', listener) };
