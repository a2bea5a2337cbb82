/*
 * Drives uploads through a real HTTP server on a free local port, mostly with fetch, so that
 * status codes, headers and bodies are checked as a client gets them. The server looks up the
 * shared `uploads` variable at each request, which lets a test put in an instance with other
 * limits. Every test signs its own addresses, and a reset after each clears what it stored.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Readable } from 'node:stream';
import { afterAll, afterEach, expect, it } from 'vitest';
import { Uploads } from './uploads';

let uploads = new Uploads();
const server = createServer((request, response) => {
  const url = new URL(`http://demo${request.url}`);
  // What handle throws before it replies carries its status in httpStatus, and here that becomes a
  // reply without a body.
  uploads.handle(request, response, url).catch((failure: { httpStatus: number }) => response.writeHead(failure.httpStatus).end());
}).listen(0);

const at = (path: string) => `http://127.0.0.1:${(server.address() as AddressInfo).port}${path}`;

afterEach(() => uploads.reset());
// Fetch keeps connections open for reuse, and these would otherwise outlive the tests.
afterAll(() => server.close().closeAllConnections());

it('takes one file at an address, from whoever was given it', async () => {
  const { signedUrl, fileUrl } = uploads.sign('a.svg', 'image/svg+xml');
  const put = async (path: string) => (await fetch(at(path), { method: 'PUT', body: '0123456789' })).status;
  // The order matters: the two refused attempts, without a signature and with an empty one, must
  // leave the address usable for the third, and the fourth shows that it works once.
  expect([await put(fileUrl), await put(`${fileUrl}?signature=`), await put(signedUrl), await put(signedUrl)]).toEqual([
    403, 403, 200, 403,
  ]);
  // A drawing may hold scripts.
  expect((await fetch(at(fileUrl))).headers.get('content-security-policy')).toBe('sandbox');
});

it('keeps no picture that turns out too large on its way', async () => {
  const { signedUrl, fileUrl } = uploads.sign('a.png', 'image/png');
  // Eleven chunks of 1 MB without a Content-Length header get past the check made up front, so the
  // limit of 10 MB has to be noticed while the bytes flow.
  const request = Object.assign(Readable.from(Array(11).fill(Buffer.alloc(1024 * 1024))), { method: 'PUT', headers: {} });
  const sent = uploads.handle(request as never, {} as never, new URL(at(signedUrl)));
  await expect(sent).rejects.toMatchObject({ httpStatus: 413 });
  expect((await fetch(at(fileUrl))).status).toBe(404);
});

it.each([
  ['bytes=2-4', 206, '234', 'bytes 2-4/10'],
  ['bytes=8-', 206, '89', 'bytes 8-9/10'],
  ['bytes=8-100', 206, '89', 'bytes 8-9/10'],
  ['bytes=-3', 206, '789', 'bytes 7-9/10'],
  ['bytes=10-', 416, '', 'bytes */10'],
  ['letters=1-2', 200, '0123456789', null],
])('sends of a file what a player asks for with %s', async (range, status, text, sent) => {
  const { signedUrl, fileUrl } = uploads.sign('a.mp4', 'video/mp4');
  await fetch(at(signedUrl), { method: 'PUT', body: '0123456789' });
  const reply = await fetch(at(fileUrl), { headers: { range } });
  expect([reply.status, await reply.text(), reply.headers.get('content-range')]).toEqual([status, text, sent]);
  const known = { 'if-none-match': String(reply.headers.get('etag')) };
  // The tag that came with a partial or refused reply is that of the whole file, so it counts here
  // too.
  expect((await fetch(at(fileUrl), { headers: known })).status).toBe(304);
});

it('drops the oldest files where there is no room for all', async () => {
  // Two files of 1400 bytes make 2800 and fit. The third would bring 4200, so the first goes and
  // 2800 remain.
  uploads = new Uploads(3000);
  const send = async (size: number) => {
    const { signedUrl, fileUrl } = uploads.sign('a.png', 'image/png');
    return { address: at(fileUrl), status: (await fetch(at(signedUrl), { method: 'PUT', body: 'x'.repeat(size) })).status };
  };
  const sent = [await send(1400), await send(1400), await send(1400)];
  expect(sent.map(({ status }) => status)).toEqual([200, 200, 200]);
  const kept = await Promise.all(sent.map(async ({ address }) => (await fetch(address)).status));
  expect(kept).toEqual([404, 200, 200]);
});
