import type { AppUpdate } from './contract';

/** A browser always has the newest version. */
export const appUpdate: AppUpdate = { isAvailable: async () => false, start: async () => undefined };
