/*
 * Checks which environment an address is taken to belong to, by the words in its host name.
 */
import { expect, it } from 'vitest';
import { environmentOf } from './environmentOf';

// With two matching words the earlier environment wins, so dev.stag is development. Paths are cut
// off first, and a last word such as .dev lacks the dot that must follow.
it.each([
  ['https://api.dev.example.com/v1/', 'development'],
  ['api-dev.example.com', 'development'],
  ['https://api-dev1.example.com/', 'development'],
  ['devapi.example.com', 'development'],
  ['https://api.qa2.example.com/v1/', 'qa'],
  ['apistag.example.com', 'staging'],
  ['dev.stag.example.com', 'development'],
  ['https://qa.stag.example.com/', 'qa'],
  ['staging.example.com', 'staging'],
  ['https://tv-stag.example.com/dev/', 'staging'],
  ['devotion.tv', 'production'],
  ['www.example.dev', 'production'],
  ['www.qatar.tv', 'production'],
  ['postage.example', 'production'],
  ['http://localhost:4000/api/', 'production'],
])('%s belongs to %s', (host, environment) => expect(environmentOf(host)).toBe(environment));
