import type { Brightness } from './contract';

/** A browser leaves the screen's brightness to the system. */
export const brightness: Brightness = { get: async () => 1, set: async () => undefined };
