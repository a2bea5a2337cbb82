import type { Volume } from './contract';

/** A browser neither sets the system's volume nor tells of it. */
const unknown: Volume = { set: async () => undefined, watch: () => () => undefined };

export const volume: Volume = process.env.EXPO_PUBLIC_DEVICE ? require('./standIn').volume : unknown;
