/*
 * Checks with tables of made-up requests how the server judges a connection: whether this machine
 * itself asks, and which address counts as the caller's. Both answers start from the socket's
 * address, and headers count only as far as that allows.
 */
import type { IncomingMessage } from 'node:http';
import { expect, it } from 'vitest';
import { callerOf } from './callerOf';
import { isFromHere } from './isFromHere';

it.each([
  ['a test on this machine', '127.0.0.1', 'localhost:4000', undefined, true],
  ['the app itself', '::1', '[::1]:4000', 'http://[::1]:4000', true],
  ['another page of this machine', '::ffff:127.0.0.1', '127.0.0.1:4000', 'http://localhost:9000', true],
  ['a strange page that is open here', '127.0.0.1', 'localhost:4000', 'https://evil.example', false],
  ['a page without an address', '127.0.0.1', 'localhost:4000', 'null', false],
  ['a page whose name leads here', '127.0.0.1', 'evil.example:4000', undefined, false],
  ['another machine', '192.168.0.7', 'localhost:4000', undefined, false],
  ['whom a server in front of it lets in', '127.0.0.1', 'localhost:4000', undefined, false, { 'x-forwarded-for': '203.0.113.9' }],
  ['whom a tunnel lets in', '::1', 'localhost:4000', undefined, false, { forwarded: 'for=203.0.113.9' }],
])('tells %s', (_who, remoteAddress, host, origin, expected, more?: object) => {
  // Only the socket's address and the headers are read, so a bare object will do.
  expect(isFromHere({ socket: { remoteAddress }, headers: { host, origin, ...more } } as IncomingMessage)).toBe(expected);
});

it.each([
  ['somebody who comes by themselves, whatever they say', '198.51.100.7', '203.0.113.9', '198.51.100.7'],
  ['whom a server in front has heard last', '127.0.0.1', '192.0.2.1, 203.0.113.9', '203.0.113.9'],
  ['a program of this machine', '::1', undefined, '::1'],
])('takes for the caller %s', (_who, remoteAddress, told, caller) => {
  // Without the header the list is empty text, and the socket's address stands.
  expect(callerOf({ socket: { remoteAddress }, headers: { 'x-forwarded-for': told } } as unknown as IncomingMessage)).toBe(caller);
});
