import { createHash } from 'node:crypto';

/** The same 24 hex digits for the same name, so that addresses stay good from one start to the next. */
export function idOf(name: string): string {
  return createHash('sha1').update(name).digest('hex').slice(0, 24);
}
