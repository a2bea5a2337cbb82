/*
 * Answers with an empty list, as a browser needs no hashes.
 */
import type { AppSignature } from './contract';

export const appSignature = { read: async () => [] } satisfies AppSignature;
