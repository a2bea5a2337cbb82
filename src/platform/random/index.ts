/*
 * Takes bytes from expo-crypto, but answers a count of 0 itself.
 */
import { getRandomBytes } from 'expo-crypto';
import type { RandomBytes } from './contract';

export const randomBytes: RandomBytes = (count) => (count ? getRandomBytes(count) : new Uint8Array());
