import type { AudioSession } from './contract';

/** A browser needs no preparation. */
export const audioSession = { prepare: async () => undefined } satisfies AudioSession;
