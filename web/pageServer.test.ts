import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { createPageServer } from './pageServer';

const folder = mkdtempSync(join(tmpdir(), 'vantor-pages-'));
const build = join(folder, 'build');
/** What the back end says to every question; nothing at all when it is down. */
let answer: unknown;
let asked = 0;
const backEnd = createServer((_, response) => {
  asked += 1;
  if (answer === undefined) response.writeHead(503).end();
  else response.end(JSON.stringify({ data: answer }));
});
const portOf = (server: typeof backEnd) => (server.address() as AddressInfo).port;
let server: typeof backEnd;

beforeAll(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  mkdirSync(build);
  writeFileSync(join(build, 'index.html'), '<html><head><title>App</title></head><body><div id="root"></div></body></html>');
  writeFileSync(join(build, 'app.js'), 'run()');
  writeFileSync(join(folder, 'secret.txt'), 'secret');
  await new Promise<void>((resolve) => backEnd.listen(0, '127.0.0.1', resolve));
  const page = createPageServer({ build, api: `http://127.0.0.1:${portOf(backEnd)}/` });
  server = createServer((...exchange) => void page(...exchange));
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
});

afterAll(() => {
  for (const each of [server, backEnd]) each.close().closeAllConnections();
  rmSync(folder, { recursive: true });
});

/** As it is written: a browser's own client would tidy the address. */
const get = (path: string, host = 'lumen.example') =>
  new Promise<{ status?: number; headers: NodeJS.Dict<string | string[]>; text: string }>((resolve, reject) => {
    request({ port: portOf(server), host: '127.0.0.1', path, headers: { host } }, (reply) => {
      let text = '';
      reply.on('data', (part) => (text += part));
      reply.on('end', () => resolve({ status: reply.statusCode, headers: reply.headers, text }));
    })
      .on('error', reject)
      .end();
  });

it.each(['/../secret.txt', '/..%2fsecret.txt', '/%2e%2e/secret.txt', '/..%5csecret.txt', '/app.js%00', '/%', '/a/%ff'])(
  'answers %s with the app',
  async (path) => {
    const { status, text } = await get(path);
    expect([status, text]).toEqual([200, expect.stringContaining('<div id="root">')]);
  },
);

it('leads nobody to another host', async () => {
  for (const path of ['//evil.example/a?b', '/\\evil.example/a?b', '///evil.example/a?b']) {
    const { status, headers } = await get(path);
    expect([status, headers.location]).toEqual([308, '/evil.example/a?b']);
  }
  for (const host of ['lumen.example/path', 'a b', '"><script>', 'a,b']) expect((await get('/sitemap.xml', host)).status).toBe(400);
});

it('lets no browser guess what a file is', async () => {
  expect((await get('/app.js')).headers).toMatchObject({ 'x-content-type-options': 'nosniff', 'content-type': expect.stringContaining('javascript') });
});

it('serves the page whatever the records hold in the place of a text', async () => {
  for (const odd of [1917, {}, [null], true]) {
    answer = { _id: 'a1', appName: odd, logoUrl: odd, theme: odd, seoConfig: { home: { title: odd, description: odd, imageUrl: odd } } };
    expect((await get('/')).text, JSON.stringify(odd)).toContain('__CONFIG__');
  }
});

it('goes on with what it knows of a host while the back end is down', async () => {
  answer = { _id: 'a1', appName: 'Lumen' };
  expect((await get('/', 'known.example')).text).toContain('Lumen');
  answer = undefined;
  expect((await get('/', 'known.example')).text).toContain('Lumen');
  expect((await get('/', 'new.example')).text).not.toContain('__CONFIG__');
});

it('asks for the channels of a site map once, and again after a failure', async () => {
  answer = undefined;
  expect((await get('/sitemap.xml', 'map.example')).status).toBe(503);
  answer = { _id: 'a1' };
  expect((await get('/sitemap.xml', 'map.example')).status).toBe(200);
  asked = 0;
  await get('/sitemap.xml', 'map.example');
  expect(asked).toBe(0);
});
