import type { IncomingMessage, ServerResponse } from 'node:http';
import { expect, it } from 'vitest';
import { pack, sendPacked } from './packed';

it.each([
  // Whoever has the page already gets no second copy of it.
  [200, true, 304],
  [200, false, 200],
  // A browser would show the page that it has, under an address that has none, and a search engine keep it.
  [404, true, 404],
  [500, true, 500],
])('an answer of %i to somebody who has it (%s) is sent as %i', async (status, isKnown, sentAs) => {
  const packed = await pack(Buffer.from('a page'), 'identity');
  const headers = isKnown ? { 'if-none-match': packed.etag } : {};
  const sent: unknown[] = [];
  const response = {
    setHeader: () => response,
    writeHead: (code: number) => (sent.push(code), response),
    end: (body?: Buffer) => sent.push(body?.toString()),
  };
  sendPacked({ method: 'GET', headers } as unknown as IncomingMessage, response as unknown as ServerResponse, packed, {}, status);
  expect(sent).toEqual([sentAs, sentAs === 304 ? undefined : 'a page']);
});

it.each(['br', 'gzip', 'identity'] as const)('keeps no more than the text itself when it is packed as %s', async (encoding) => {
  const { body } = await pack(Buffer.from('a page'), encoding);
  expect(body.buffer.byteLength).toBe(body.length);
});
