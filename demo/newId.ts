import { randomBytes } from 'node:crypto';

/** 24 hex digits, as every record of the back end has them. */
export function newId(): string {
  return randomBytes(12).toString('hex');
}
