import type { Volume } from './contract';

/** A browser neither sets the system's volume nor tells of it. */
export const volume: Volume = { set: async () => undefined, watch: () => () => undefined };
