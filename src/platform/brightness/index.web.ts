import type { Brightness } from './contract';

/** A browser leaves the screen's brightness to the system. */
export const brightness: Brightness = { set: async () => undefined, restore: async () => undefined };
