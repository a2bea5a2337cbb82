import type { Brightness } from './contract';

/** A browser leaves the screen's brightness to the system. */
const fixed: Brightness = { get: async () => 1, set: async () => undefined };

export const brightness: Brightness = process.env.EXPO_PUBLIC_DEVICE ? require('./standIn').brightness : fixed;
