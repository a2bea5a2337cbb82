/*
 * Runs `describe` with nothing mocked, first at the lengths where a cut begins and then on the
 * split into links and words, so the results also rest on `shorten` and the address pattern.
 */
import { expect, it } from 'vitest';
import { describe } from './describe';

const words = (length: number) => 'a'.repeat(length);

it.each([
  ['a phone shows 349 characters whole', words(349), true, undefined, 349, false],
  ['and cuts 350', words(350), true, undefined, 300, true],
  ['a desktop shows 899 whole', words(899), false, undefined, 899, false],
  ['and cuts 900', words(900), false, undefined, 800, true],
  ['a length of the caller’s own, on a phone', words(135), true, 135, 85, true],
  ['and on a desktop', words(135), false, 135, 35, true],
])('%s', (_name, text, isNarrow, maxLength, shown, isLong) => {
  // The text has no spaces, so the lengths are exact: 350 on a phone leaves 350 - 50 = 300, and a
  // `maxLength` of 135 on a desktop leaves 135 - 100 = 35.
  const cut = describe(text, isNarrow, false, maxLength);
  expect([cut.text.length, cut.isLong]).toEqual([shown, isLong]);
  expect(describe(text, isNarrow, true, maxLength).text).toHaveLength(text.length);
});

it('runs lines together and finds the links that can be opened', () => {
  expect(describe('see example.com or\nhttps://example.com/a now', true).parts).toEqual([
    { text: 'See example.com or ' },
    { text: 'https://example.com/a', link: true },
    { text: ' now ' },
  ]);
  // An empty end still leaves a part of one space behind the link.
  for (const address of ['https://example.com', 'https://example.photography', 'https://example.com/Heat_(film)'])
    for (const end of ['', '.', ',”'])
      expect(describe(address + end, true).parts).toEqual([{ text: address, link: true }, { text: `${end} ` }]);
  expect(describe(undefined, true).text).toBe('');
});
