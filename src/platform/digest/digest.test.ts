import { createHash, webcrypto } from 'node:crypto';
import { expect, it, vi } from 'vitest';

vi.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: { SHA1: 'SHA-1', SHA256: 'SHA-256' },
  digest: (name: string, bytes: Uint8Array<ArrayBuffer>) => webcrypto.subtle.digest(name, bytes),
}));

// A store's purchase is found by it again, on whatever device.
it.each(['./index.ts', './index.web.ts'])('%s', async (file) => {
  const { sha256 } = (await import(file)) as typeof import('./index');
  expect(Buffer.from(await sha256('भ1'))).toEqual(createHash('sha256').update('भ1').digest());
});
