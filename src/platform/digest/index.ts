/*
 * Hashes the text's UTF-8 bytes with expo-crypto, as a byte array.
 */
import { CryptoDigestAlgorithm, digest } from 'expo-crypto';
import type { Sha256 } from './contract';

export const sha256: Sha256 = async (text) => new Uint8Array(await digest(CryptoDigestAlgorithm.SHA256, new TextEncoder().encode(text)));
