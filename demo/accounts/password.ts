/*
 * Hashes a password with scrypt as hex "salt:key", and checks one by deriving the key again with
 * that salt.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

export function hashPassword(password: string): string {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${scryptSync(password, salt, 32).toString('hex')}`;
}

export function isPassword(password: string, hash: string): boolean {
  const [salt, key] = hash.split(':').map((part) => Buffer.from(part, 'hex'));
  // Both lengths must stay 32, as timingSafeEqual throws on unequal ones.
  return Boolean(salt && key) && timingSafeEqual(scryptSync(password, salt!, 32), key!);
}
