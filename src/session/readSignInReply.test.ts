/*
 * Hands hand-made replies to `readSignInReply` and compares the whole outcome with the expected
 * one. No request is sent, so a row shows only how a body, its code and an HTTP status are weighed
 * against each other.
 */
import { expect, it } from 'vitest';
import type { SignInReply } from '../services/records';
import { readSignInReply } from './readSignInReply';

/**
 * The two shapes differ in `status`: an object in a bare body, a number in an HTTP failure. That
 * type is what `readSignInReply` goes by to find the body.
 */
const envelope = (code: number, message: string, data: object | null = null) => ({ status: { code, message }, data }) as SignInReply;
const http = (status: number, data: unknown) => ({ status, statusText: '', headers: {}, data }) as SignInReply;
const asha = { _id: 'a1', token: 't' };
const account = { userId: 'a1', username: 'asha@example.com' };
const unknown = { kind: 'failed', message: 'Unknown Error' };

// The third column is `accepted`; undefined leaves the default of [200] in force. So 201 with a
// user is refused with the message "Created" at first, and signs in once [200, 201] is passed.
it.each([
  ['a user', envelope(200, 'OK', asha), undefined, { kind: 'signedIn', user: asha }],
  ['a user under a code for another kind of sign-in', envelope(201, 'Created', asha), undefined, { kind: 'refused', message: 'Created' }],
  ['the same, where that code counts', envelope(201, 'Created', asha), [200, 201], { kind: 'signedIn', user: asha }],
  [
    'a user whose id is a number',
    envelope(200, 'OK', { _id: 5, token: 't' }),
    undefined,
    { kind: 'signedIn', user: { _id: '5', token: 't' } },
  ],
  ['a user whose id is none', envelope(200, 'OK', { _id: {}, token: 't' }), undefined, unknown],
  ['success without a user', envelope(200, 'OK', {}), undefined, unknown],
  [
    'the device limit',
    envelope(400, 'DEVICES_LIMIT_REACHED', account),
    undefined,
    { kind: 'heldUp', reason: 'DEVICES_LIMIT_REACHED', account },
  ],
  [
    'the same as an HTTP status',
    http(400, envelope(400, 'DEVICE_NOT_SUPPORTED', account)),
    undefined,
    { kind: 'heldUp', reason: 'DEVICE_NOT_SUPPORTED', account },
  ],
  [
    'a wrong password',
    envelope(400, 'Invalid username or password'),
    undefined,
    { kind: 'refused', message: 'Invalid username or password' },
  ],
  ['too many tries', http(429, envelope(429, 'Wait a minute')), undefined, { kind: 'failed', message: 'Wait a minute', isTooOften: true }],
  ['a back end in trouble', http(502, '<html>Bad gateway</html>'), undefined, unknown],
  ['no answer', undefined, undefined, unknown],
  ['nothing that could be sent', [] as unknown as SignInReply, undefined, unknown],
])('reads %s', (_name, reply, accepted, outcome) => {
  // `toEqual` compares all that is set, so a stray `isTooOften: true` on a code other than 429
  // would fail its row.
  expect(readSignInReply(reply, accepted)).toEqual(outcome);
});
