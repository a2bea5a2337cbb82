/*
 * Gives words, numbers and texts from outside to three small helpers and checks that each remains
 * plain data.
 */
import { runInNewContext } from 'node:vm';
import { expect, it } from 'vitest';
import { memberOf } from './memberOf';
import { pickVariant } from './pickVariant';
import { scriptLiteral } from './scriptLiteral';

it('a word from outside finds what a table holds, and nothing that every object has', () => {
  const table = { home: 1 };
  // A bare `table[word]` would find "constructor" and "__proto__" through the prototype; only own
  // keys count.
  expect(['home', 'constructor', '__proto__', 'away'].map((word) => memberOf<unknown>(table, word))).toEqual([
    1,
    undefined,
    undefined,
    undefined,
  ]);
});

it('a look is picked by its number, and any other number takes the usual one', () => {
  // `undefined` becomes index -1, which the list doesn't have, so it ends at the fallback just as
  // 2 does.
  expect([0, 1, 2, undefined].map((number) => pickVariant(['round', 'square'], number, 'plain'))).toEqual([
    'round',
    'square',
    'plain',
    'plain',
  ]);
});

it.each(['</script><script>harm()</script>', '<!--<script>', 'two\u2028lines', `"'\`\\`, undefined])(
  '%j stays a value in a script',
  (text) => {
    const script = scriptLiteral({ text });
    expect(script).not.toMatch(/[<\u2028\u2029]/);
    // The parentheses make the braces an object instead of a block. For `undefined`, JSON drops
    // the key, so `({}).text` gives undefined again.
    expect(runInNewContext(`(${script}).text`)).toBe(text);
  },
);
