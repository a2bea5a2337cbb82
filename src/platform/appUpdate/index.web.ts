import type { AppUpdate } from './contract';

/** A browser always has the newest version. */
const none: AppUpdate = { isAvailable: async () => false, start: async () => undefined };

export const appUpdate: AppUpdate = process.env.EXPO_PUBLIC_DEVICE ? require('./standIn').appUpdate : none;
