/*
 * Holds the two ways to a failure together: a row sends its words through failureOf and its number
 * through failureOfStatus, and both must give the same answer.
 */
import { expect, it } from 'vitest';
import { failureOf, failureOfStatus } from './failureOf';

// What was refused gets another address, and what is unreachable is waited for.
it.each([
  ['Response code: 403', 403, 'refused'],
  ['The operation couldn’t be completed: HTTP 410', 410, 'refused'],
  ['Source error: 404 Not Found', 404, 'gone'],
  ['A server error has occurred (503)', 503, 'unreachable'],
  ['The Internet connection appears to be offline.', 0, 'unreachable'],
  ['Unable to connect', undefined, 'unreachable'],
])('%s', (message, status, failure) => expect([failureOf(message), failureOfStatus(status)]).toEqual([failure, failure]));

// Neither a status number nor a network word matches here.
it('a film that no player knows is unplayable', () => expect(failureOf('Decoder failed: video/av01')).toBe('unplayable'));
