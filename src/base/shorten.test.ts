/*
 * Lengths are counted in letters as a reader sees them, so a flag or a joined family is one.
 */
import { expect, it } from 'vitest';
import { shorten, shortenName } from './shorten';

// At 15 the cut is "The keeper of t"; its last space, at 13, lies beyond 70% of it (10.5), so the
// broken word goes.
it.each([
  ['short', 10, 'short'],
  ['The keeper of the lighthouse', 17, 'The keeper of the...'],
  ['The keeper of the lighthouse', 15, 'The keeper of...'],
  ['https://a-long-address.example/', 12, 'https://a-lo...'],
  ['Tea 👩‍👩‍👧 time', 5, 'Tea 👩‍👩‍👧...'],
  ['🇮🇳🇮🇳🇮🇳', 2, '🇮🇳🇮🇳...'],
  ['नमस्ते', 2, 'नम...'],
  [undefined, 5, ''],
])('%s in %i letters is %s', (text, most, short) => expect(shorten(text, most)).toBe(short));

// "Crane Country" has 13 letters, within 12 plus 3 for the dots, so it stays whole.
it.each([
  ['Crane Country', 'Crane Country'],
  ['Small Green Worlds', 'Small Green...'],
])('the name %s keeps to 12 letters as %s', (name, short) => expect(shortenName(name, 12)).toBe(short));
