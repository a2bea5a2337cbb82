import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, expect, it } from 'vitest';
import { Uploads } from './uploads';

const uploads = new Uploads(3000);
const server = createServer((request, response) => {
  const url = new URL(`http://demo${request.url}`);
  uploads.handle(request, response, url).catch((failure: { httpStatus: number }) => response.writeHead(failure.httpStatus).end());
}).listen(0);

afterEach(() => {
  uploads.reset();
  server.close();
});

it('drops the oldest files where there is no room for all', async () => {
  const at = (path: string) => `http://127.0.0.1:${(server.address() as AddressInfo).port}${path}`;
  const send = async (size: number) => {
    const { signedUrl, fileUrl } = uploads.sign('a.png', 'image/png');
    return { address: at(fileUrl), status: (await fetch(at(signedUrl), { method: 'PUT', body: 'x'.repeat(size) })).status };
  };
  const sent = [await send(1400), await send(1400), await send(1400)];
  expect(sent.map(({ status }) => status)).toEqual([200, 200, 200]);
  const kept = await Promise.all(sent.map(async ({ address }) => (await fetch(address)).status));
  expect(kept).toEqual([404, 200, 200]);
});
