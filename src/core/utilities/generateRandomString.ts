import { randomBytes } from '../../platform/random';

const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
/** Bytes from here on are dropped: they would make the first characters likelier than the rest. */
const LIMIT = 256 - (256 % CHARACTERS.length);

/** Letters and digits that nobody can guess. */
export function generateRandomString(length: number): string {
  let text = '';
  while (text.length < length) {
    for (const byte of randomBytes(length - text.length)) if (byte < LIMIT) text += CHARACTERS[byte % CHARACTERS.length];
  }
  return text;
}
