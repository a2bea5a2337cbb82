/*
 * Fetches the hashes on Android; elsewhere it returns an empty list without importing the library.
 */
import { Platform } from 'react-native';
import type { AppSignature } from './contract';

export const appSignature = {
  async read() {
    if (Platform.OS !== 'android') return [];
    const { getHash } = await import('react-native-otp-verify');
    return getHash();
  },
} satisfies AppSignature;
