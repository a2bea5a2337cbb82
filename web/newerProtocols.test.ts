/*
 * Offers HTTP/2 with a POST of 200000 letters to a real server on this computer, and expects the
 * ordinary handler to answer with method, address and full length.
 */
import { createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { expect, it } from 'vitest';
import { declineNewerProtocols } from './newerProtocols';

it('answers who offers a newer protocol, body and all', async () => {
  const server = createServer(async (asked, response) => response.end(`${asked.method} ${asked.url} ${(await text(asked)).length}`));
  server.on('upgrade', () => 'as whoever has web sockets listens');
  declineNewerProtocols(server);
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  const offer = { Connection: 'Upgrade, HTTP2-Settings', Upgrade: 'h2c', 'HTTP2-Settings': 'AAMAAABk' };
  const answer = await new Promise((resolve, reject) => {
    // So long a body does not come in one read: what arrives with the headers and what follows
    // must be joined again without loss.
    request({ port, host: '127.0.0.1', method: 'POST', path: '/a?b', headers: { ...offer, 'Content-Length': 200000 } }, (reply) =>
      resolve(text(reply)),
    )
      .on('error', reject)
      .end('x'.repeat(200000));
  });
  expect(answer).toBe('POST /a?b 200000');
  server.close().closeAllConnections();
});
