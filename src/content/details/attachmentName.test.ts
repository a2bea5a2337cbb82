/*
 * Checks the shown name and the kept name of an attachment side by side, and its extension.
 */
import { expect, it } from 'vitest';
import { attachmentName, extensionOf, safeFileName } from './attachmentName';

// For the second address, decoding gives "../configuration"; the slash becomes "_" and the leading
// dots go, which leaves "_configuration".
it.each([
  ['https://files.example/a/Recipe%20book.pdf?sign=/x.exe', 'Recipe%20book.pdf', 'Recipe book.pdf'],
  ['https://files.example/a/%2e%2e%2Fconfiguration', '%2e%2e%2Fconfiguration', '_configuration'],
  ['https://files.example/a/..', '..', 'attachment'],
  ['https://files.example/a/100%.pdf', '100%.pdf', '100_.pdf'],
  ['https://files.example/a/पाठ.pdf#page=2', 'पाठ.pdf', 'पाठ.pdf'],
])('%s', (url, shown, kept) => {
  expect([attachmentName(url), safeFileName(url)]).toEqual([shown, kept]);
});

it('tells kinds apart by letter case, as the name has it', () => expect(extensionOf('https://a.example/B.PDF?x=1')).toBe('PDF'));
