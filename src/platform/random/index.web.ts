/*
 * Fills a new array from the browser's crypto, which throws above 65,536 bytes.
 */
import type { RandomBytes } from './contract';

export const randomBytes: RandomBytes = (count) => crypto.getRandomValues(new Uint8Array(count));
