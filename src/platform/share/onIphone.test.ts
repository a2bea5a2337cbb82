/*
 * Runs the iPhone rule over a table in which each row holds a case's name, what is shared, and
 * what the sheet should be given.
 */
import { expect, test } from 'vitest';
import { onIphone } from './onIphone';

const url = 'https://lumen.example/content/a';

test.each([
  ['a link arrives once', { message: url, url }, { url }],
  ['words go with their link', { message: 'Look', url }, { message: 'Look', url }],
  ['words are no link', { message: 'I won 8 of 10', url: 'I won 8 of 10' }, { message: 'I won 8 of 10' }],
  ['there may be no link', { message: 'Look' }, { message: 'Look' }],
])('on an iPhone %s', (_case, shared, given) => expect(onIphone(shared)).toEqual(given));
