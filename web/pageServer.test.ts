/*
 * Runs the page server against a small back end made here, both on free ports of this computer,
 * and checks what goes over the wire. `answer` decides what the back end says and `asked` collects
 * the questions it got; both are set back before each test. The page server is started once and
 * keeps what it has learnt of a host from one test to the next. Several tests therefore use a host
 * name of their own, and some start a second server with other options.
 */
import { createHash } from 'node:crypto';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, request, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { EMPTY_PAGE } from '../src/platform/webView/emptyPage';
import { createPageServer } from './pageServer';

const folder = mkdtempSync(join(tmpdir(), 'vantor-pages-'));
/**
 * One level below the temporary folder, so that `secret.txt` can lie beside the build, where a
 * path with `..` would find it.
 */
const build = join(folder, 'build');
const LUMEN = { _id: 'a1', appName: 'Lumen' };
/** What the back end says to every question, or to each address: a failure when it is down, nothing when it hangs. */
let answer: unknown = LUMEN;
let asked: IncomingMessage[] = [];
const backEnd = createServer((question, response) => {
  // Noted before the reply is chosen, so a question that is left hanging counts as well.
  asked.push(question);
  if (answer === 'hangs') return;
  // The two words come before other strings, which go out raw, as a sign-in page would. Anything
  // else is wrapped in `data`, and a function picks its reply by the address asked for.
  if (answer === 'down') response.writeHead(503).end();
  else if (typeof answer === 'string') response.end(answer);
  else response.end(JSON.stringify({ data: typeof answer === 'function' ? answer(question.url) : answer }));
});
/**
 * Port 0 lets the system choose, so the number is known only once the server listens.
 */
const portOf = (server: typeof backEnd) => (server.address() as AddressInfo).port;
let server: typeof backEnd;

beforeAll(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  mkdirSync(build);
  // The three places that `composePage` fills are here: the title, the end of the head and the
  // root element. A template that lacks one gets nothing put in there.
  writeFileSync(join(build, 'index.html'), '<html><head><title>App</title></head><body><div id="root"></div></body></html>');
  writeFileSync(join(build, 'app.js'), 'run()');
  writeFileSync(join(build, 'words.woff2'), '');
  writeFileSync(join(build, '.sources'), 'what the build was made of');
  mkdirSync(join(build, 'earlier'));
  writeFileSync(join(build, 'earlier/screen-1a2b.js'), 'open()');
  writeFileSync(join(folder, 'secret.txt'), 'secret');
  await new Promise<void>((resolve) => backEnd.listen(0, '127.0.0.1', resolve));
  const page = createPageServer({ build, api: () => `http://127.0.0.1:${portOf(backEnd)}/`, defaultDomain: 'lumen.example' });
  server = createServer((...exchange) => void page(...exchange));
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
});

afterAll(() => {
  // `close` alone waits for connections in use, and the questions that were left hanging would
  // never end theirs.
  for (const each of [server, backEnd]) each.close().closeAllConnections();
  rmSync(folder, { recursive: true });
});

// Some tests end with `answer` at 'down' or with a record of their own, which the next one would
// otherwise begin with.
beforeEach(() => {
  answer = LUMEN;
  asked = [];
});

/** As it is written: a browser's own client would tidy the address. */
const get = (path: string, host = 'lumen.example', headers = {}, method = 'GET') =>
  new Promise<{ status?: number; headers: NodeJS.Dict<string | string[]>; text: string }>((resolve, reject) => {
    request({ port: portOf(server), host: '127.0.0.1', method, path, headers: { host, ...headers } }, (reply) => {
      let text = '';
      reply.on('data', (part) => (text += part));
      reply.on('end', () => resolve({ status: reply.statusCode, headers: reply.headers, text }));
    })
      .on('error', reject)
      .end();
  });

// `%2f` is a slash, `%5c` a backslash and `%00` a zero byte, while `/%` and `%ff` cannot be
// decoded at all.
it.each(['/../secret.txt', '/..%2fsecret.txt', '/%2e%2e/secret.txt', '/..%5csecret.txt', '/app.js%00', '/.sources', '/%', '/a/%ff'])(
  'answers %s with the app',
  async (path) => {
    const { status, text } = await get(path);
    // The app's page with a 404 shows that no file was handed out, and that an address which
    // cannot be decoded does not end as a failure of the server.
    expect([status, text]).toEqual([404, expect.stringContaining('<div id="root">')]);
  },
);

it('leads nobody to another host', async () => {
  // Browsers read `//name` and `/\name` in a redirect as another host. With the leading slashes
  // made into one, the same words are a path on this site.
  for (const path of ['//evil.example/a?b', '/\\evil.example/a?b', '///evil.example/a?b']) {
    const { status, headers } = await get(path);
    expect([status, headers.location]).toEqual([308, '/evil.example/a?b']);
  }
  // The site map writes the host into its addresses, so a host that cannot be a name is turned
  // down. 254 letters are one more than a domain name may have.
  for (const host of ['lumen.example/path', 'a b', '"><script>', 'a,b', 'a'.repeat(254)])
    expect((await get('/sitemap.xml', host)).status).toBe(400);
});

// Each row holds path, status, Cache-Control and Content-Type. A year is 365 × 86400 = 31536000
// seconds; `no-cache` lets a browser keep its copy but ask before using it, and `no-store` forbids
// keeping the failure.
it.each([
  ['/', 200, 'no-cache', 'text/html; charset=utf-8'],
  ['/no/such/page', 404, 'no-cache', 'text/html; charset=utf-8'],
  ['/robots.txt', 200, 'no-cache', 'text/plain; charset=utf-8'],
  ['/sitemap.xml', 200, 'no-cache', 'application/xml; charset=utf-8'],
  ['/app.js', 200, 'no-cache', 'text/javascript; charset=utf-8'],
  ['/words.woff2', 200, 'no-cache', 'font/woff2'],
  // Named after what is in them.
  ['/assets/screen-1a2b.js', 200, 'public, max-age=31536000, immutable', 'text/javascript; charset=utf-8'],
  // They may be there after the next release.
  ['/assets/screen-3c4d.js', 404, 'no-store', undefined],
  ['/page-texts/none', 404, 'no-store', undefined],
])('tells how long %s holds, and what it is', async (path, status, cached, type) => {
  const { headers, ...reply } = await get(path);
  expect([reply.status, headers['cache-control'], headers['content-type']]).toEqual([status, cached, type]);
  expect(headers).toMatchObject({ 'x-content-type-options': 'nosniff', 'referrer-policy': 'strict-origin-when-cross-origin' });
  // The same address goes out packed in different ways, so a cache must keep them apart by what
  // the browser accepts.
  if (status === 200) expect(headers.vary).toBe('Accept-Encoding');
  // Pages in a frame without an origin are set in the app's font.
  expect(headers['access-control-allow-origin']).toBe(type?.startsWith('font/') ? '*' : undefined);
});

/** What a page has told the app before its first module runs. */
function toldBy(page: string) {
  // The script assigns to `window`. Run as a function with that parameter, it fills this object
  // instead of a global one; a page without a script leaves it empty.
  const told = {};
  new Function('window', /<script>([^]*?)<\/script>/.exec(page)?.[1] ?? '')(told);
  return told;
}

it('lets the one script of its page run, and what others have written nowhere near the app', async () => {
  const { headers, text } = await get('/');
  const [, script = ''] = /<script>([^]*?)<\/script>/.exec(text) ?? [];
  const directives = String(headers['content-security-policy']).split('; ');
  const scripts = directives.find((each) => each.startsWith('script-src '))?.split(' ');
  // The browser compares the hash with the exact text between the tags: one more space in either
  // and the app would start without its settings.
  expect(scripts).toContain(`'sha256-${createHash('sha256').update(script).digest('base64')}'`);
  expect(scripts).not.toContain("'unsafe-inline'");
  expect(toldBy(text)).toMatchObject({ __SETTINGS__: { api: {}, payment: {} }, __CONFIG__: LUMEN });
  expect(directives).toEqual(expect.arrayContaining(["frame-ancestors 'self'", "object-src 'none'", "base-uri 'none'"]));
  const stranger = String((await get(EMPTY_PAGE)).headers['content-security-policy']);
  expect(stranger).toMatch(/^sandbox [^;]*allow-scripts/);
  // With `allow-same-origin` the sandbox would give the page the site's own origin, and scripts in
  // what others wrote could reach the app's storage.
  expect(stranger).not.toContain('allow-same-origin');
});

it('lets the app alone write into its empty page', async () => {
  const [, script = ''] = /<script>([^]*?)<\/script>/.exec((await get(EMPTY_PAGE)).text) ?? [];
  // Three objects stand for windows. Only their identity counts, as the script compares them.
  const [own, app, other] = [{}, {}, {}];
  const site = 'https://lumen.example';
  const written: string[] = [];
  const document = { open: () => undefined, write: (text: string) => written.push(text), close: () => undefined };
  const send = (parent: object, message: object) => {
    // Calls the listener at once with the message, so each `send` is a freshly opened page that
    // hears one message.
    const listen = (_event: string, hear: (message: object) => void) => hear(message);
    new Function('addEventListener', 'parent', 'window', 'location', 'document', script)(listen, parent, own, { origin: site }, document);
  };
  // The sender must be the parent, the origin the site's own, and the parent another window than
  // the page itself. Each of the other three messages breaks one of these.
  send(app, { source: app, origin: site, data: 'an article' });
  send(app, { source: other, origin: site, data: 'of another frame' });
  send(app, { source: app, origin: 'https://evil.example', data: 'of another site' });
  // Opened by itself it is its own parent.
  send(own, { source: own, origin: site, data: 'of nobody' });
  expect(written).toEqual(['an article']);
});

it('only tells, and takes nothing', async () => {
  const ask = async (method: string) => {
    const { status, headers, text } = await get('/', undefined, {}, method);
    return [status, headers.allow, text.length > 0];
  };
  // HEAD gets the status of a GET without its body; the refused methods are told which ones are
  // taken.
  expect([await ask('HEAD'), await ask('POST'), await ask('DELETE')]).toEqual([
    [200, undefined, false],
    [405, 'GET, HEAD', false],
    [405, 'GET, HEAD', false],
  ]);
  // Nor does it listen to the end of what somebody sends.
  const connectionOf = async (headers: object) => (await get('/', undefined, headers, 'POST')).headers.connection;
  // A chunked body left unread would stand before the next request on the same connection, so that
  // is closed. With a length of 0 nothing is left over, and it can stay open.
  expect([await connectionOf({ 'transfer-encoding': 'chunked' }), await connectionOf({ 'content-length': 0 })]).toEqual([
    'close',
    'keep-alive',
  ]);
});

it('goes on serving the code of pages that were open at a release', async () => {
  // The build has no `assets` folder here, so this comes out of `earlier`.
  expect(await get('/assets/screen-1a2b.js')).toMatchObject({ status: 200, text: 'open()' });
  // A new build lies there before the server starts anew.
  expect((await get('/assets/screen-5e6f.js')).status).toBe(404);
  // The same address has just been answered with 404, which must not be remembered.
  writeFileSync(join(build, 'earlier/screen-5e6f.js'), 'close()');
  expect(await get('/assets/screen-5e6f.js')).toMatchObject({ status: 200, text: 'close()' });
});

it('tells search engines what leads nowhere, and one address of each title', async () => {
  // One record answers every question: the configuration is read from its name and theme, a title
  // from its `content`.
  answer = {
    ...LUMEN,
    theme: { footerLinks: [{ key: 'cookies', title: 'Cookies', status: true }] },
    content: { _id: 'f1', title: 'Tom & Jerry' },
  };
  const statuses = async (...paths: string[]) => Promise.all(paths.map(async (path) => (await get(path)).status));
  const known = [
    '/',
    '/more',
    '/reels',
    '/channel/kids/c1',
    '/content?title=a&id=v-f1-r2',
    '/About-Us',
    '/cookies',
    '/login1',
    '/auth-callback',
    '/home',
    '/index.html',
    '/Search//',
  ];
  // Compared as whole lists, so a failure shows by its position which address was answered
  // otherwise.
  expect(await statuses(...known)).toEqual(known.map(() => 200));
  const unknown = ['/nonsense', '/no/such/page', '/content', '/content/a/b/c', '/not-found', '/pages'];
  expect(await statuses(...unknown)).toEqual(unknown.map(() => 404));

  const linkOf = async (path: string) => /rel="canonical" href="([^"]*)"/.exec((await get(path)).text)?.[1];
  // `v-f1-r2` gives the kind `v` and the id `f1`; the row `r2` is dropped and the id put in its
  // place. `watch` becomes `content`, and the ending `_vsp` is dropped too.
  for (const path of ['/content/tom--jerry/v-f1-r2', '/watch/-/v-f1-r3_vsp', '/content?title=a&id=v-f1-r2']) {
    expect(await linkOf(path)).toBe('https://lumen.example/content/tom--jerry/v-f1-f1');
  }
  expect(await linkOf('/more')).toBeUndefined();
  answer = LUMEN;
  // The plain record has no `content`, which counts as a title that the back end does not know.
  expect((await get('/content/gone/v-f9-r2')).status).toBe(404);
  // Others say so in the form of a failure.
  answer = JSON.stringify({ status: { code: 404 } });
  // The reply itself has status 200; the 404 stands in its body alone.
  expect((await get('/reels/-/r9')).status).toBe(404);
  answer = 'down';
  // While the back end is down nobody knows whether the title exists. A 404 would tell search
  // engines to drop it.
  expect((await get('/content/perhaps/v-f9-r2')).status).toBe(200);
});

it('serves the page whatever the records hold in the place of a text', async () => {
  for (const odd of [1917, {}, [null], true]) {
    // One odd value takes the place of name, logo, theme and the texts of the home page at once. A
    // string method called on any of them unchecked would throw.
    answer = { _id: 'a1', appName: odd, logoUrl: odd, theme: odd, seoConfig: { home: { title: odd, description: odd, imageUrl: odd } } };
    expect((await get('/')).text, JSON.stringify(odd)).toContain('__CONFIG__');
  }
});

it('leaves the long texts out of its pages, and everything that the app does not read', async () => {
  const theme = {
    footerLinks: [{ key: 'cookies', title: 'Cookies', status: true }],
    screens: { aboutUs: true },
    iconText: { aboutUs: 'About us' },
  };
  // `aboutUs` and `cookies` are texts and shrink to `true`, the second because a footer link names
  // it. The empty `help` is left out, as are the last two, which the app does not read.
  answer = {
    ...LUMEN,
    theme,
    aboutUs: '<style>p{}</style><p>We &amp; you</p>',
    cookies: 'Crumbs',
    help: '',
    gatewaySecret: 'hush',
    userId: 'u1',
  };
  const { text } = await get('/search');
  expect(text).toContain('"aboutUs":true');
  expect(text).toContain('"cookies":true');
  for (const left of ['We &amp;', 'Crumbs', 'hush', '"help"']) expect(text).not.toContain(left);

  expect(await get('/page-texts/aboutUs')).toMatchObject({
    status: 200,
    text: '<style>p{}</style><p>We &amp; you</p>',
    headers: { 'content-type': 'text/plain; charset=utf-8' },
  });
  expect((await get('/page-texts/cookies')).text).toBe('Crumbs');
  // A plain lookup would find `__proto__` on any object, and `theme` is there but is no text: a
  // key has to name a page that has one.
  for (const key of ['help', 'gatewaySecret', 'userId', 'theme', '__proto__', ''])
    expect((await get(`/page-texts/${key}`)).status, key).toBe(404);
  // Who shares the page's link shows what it says.
  expect((await get('/about-us')).text).toMatch(/<title>About us - Lumen<[^]*content="We &amp; you"/);
  answer = 'down';
  // A 404 would say that there is no such text, which cannot be known now.
  expect((await get('/page-texts/aboutUs')).status).toBe(503);
});

it('goes on with what it knows of a host while the back end is down, or is a page that wants a sign-in', async () => {
  // Capitals and a final dot do not make another host, so this visit is what the server later
  // remembers for `known.example`.
  await get('/', 'Known.example.');
  // The loop assigns the outer `answer` itself, so the back end changes its reply with each round.
  // The last one is proper JSON that holds no app.
  for (answer of ['down', '<html>Welcome to our network</html>', { sorry: true }]) {
    // Whoever makes up a port comes to the same customer.
    for (const host of ['known.example', 'known.example:8443']) expect((await get('/', host)).text).toContain('Lumen');
    const { status, headers, text } = await get('/', 'new.example');
    // Nothing was ever learnt of this host. The pattern allows 5 to 19 seconds until the next try.
    expect([status, headers['retry-after']]).toEqual([503, expect.stringMatching(/^([5-9]|1\d)$/)]);
    expect(text).toContain('Try again');
  }
});

it('waits half a second for a newer configuration, and all who wait have asked together', async () => {
  await get('/', 'slow.example');
  answer = 'hangs';
  // Leaves out the question of the first visit, so that the count at the end covers the slow ones
  // alone.
  asked = [];
  let start = Date.now();
  const pages = await Promise.all(Array.from({ length: 20 }, () => get('/', 'slow.example')));
  expect(pages.every(({ text }) => text.includes('Lumen'))).toBe(true);
  // Twenty waits of half a second one after another would take ten seconds.
  expect(Date.now() - start).toBeLessThan(2500);
  // The next one has nothing left to wait for.
  start = Date.now();
  // The header marks a browser opening the page. 450 milliseconds are less than one wait, so the
  // page went out without the title, although that was asked for.
  await get('/content/a/v-1-2', 'slow.example', { 'sec-fetch-mode': 'navigate' });
  expect(Date.now() - start).toBeLessThan(450);
  // The configuration, and the title of the last page.
  expect(asked).toHaveLength(2);
});

it('asks as the app does, by a domain that the back end knows', async () => {
  answer = { ...LUMEN, content: { _id: 'f1', title: 'Rain' } };
  const { text } = await get('/content/rain/v-f1-r1', 'localhost:4000');
  expect(text).toContain('<link rel="canonical" href="https://lumen.example/content/rain/v-f1-f1">');
  const [first, second] = asked;
  expect(first).toMatchObject({ url: '/yox-config/?domain=lumen.example', headers: { 'x-consumer': 'web-app' } });
  // The app's id comes with the answer to this first question, so only the second can carry it.
  for (const name of ['app-id', 'x-forwarded-host']) expect(first!.headers).not.toHaveProperty(name);
  expect(second).toMatchObject({
    url: '/zemblo/drives/videos/v-f1-r1?appId=a1',
    headers: { 'app-id': 'a1', 'x-consumer': 'phone', 'x-platform': 'web', 'x-origin-country': 'none' },
  });
});

it('gives nobody the answer to another question that is on its way', async () => {
  // The first two differ in nothing but the body of their POST, the last two in nothing but the
  // host. Questions may be shared only when all of it is equal.
  const asks = ['one.example/shorts-reels/s1', 'one.example/shorts-reels/s2', 'two.example/shorts-reels/s2'];
  // Both host names have 11 letters, which is where the address is cut. Each of the three is asked
  // for twice at the same time.
  await Promise.all([...asks, ...asks].map((address) => get(address.slice(11), address.slice(0, 11))));
  expect(asked.filter(({ url }) => url?.startsWith('/series'))).toHaveLength(asks.length);
  // It only begins like this computer.
  await get('/', 'localhost.example');
  expect(asked.at(-1)?.url).toContain('domain=localhost.example');
});

it.each([
  ['/reels/-/..', '/drives/'],
  ['/content/-/%2e%2e', '/zemblo/drives/videos/'],
])('is not led to another address of the back end by %s', async (path, meant) => {
  await get(path);
  // The first question was for the configuration. `%25` is the percent sign, so one decoding
  // leaves `%2E%2E`; sent in that form, a URL parser would take it for `..` and climb up the path.
  expect(asked[1]!.url).toBe(`${meant}%252E%252E?appId=a1`);
});

it('says in the terminal what to set when the back end knows no app for a domain', async () => {
  // Only the clock is replaced, so network and timers go on. Two minutes ahead, nothing that
  // earlier tests reported falls into the same minute.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 120000 });
  const said = vi.mocked(console.error);
  // The spy is shared by the whole file and still holds the calls of earlier tests.
  said.mockClear();
  answer = null;
  const page = createPageServer({ build, api: () => `http://127.0.0.1:${portOf(backEnd)}/` });
  const own = createServer((...exchange) => void page(...exchange));
  await new Promise<void>((resolve) => own.listen(0, '127.0.0.1', resolve));
  expect((await fetch(`http://localhost:${portOf(own)}/`)).status).toBe(503);
  expect(said.mock.calls.join()).toContain('VANTOR_DEFAULT_DOMAIN');
  // Once a minute is enough.
  await fetch(`http://localhost:${portOf(own)}/`);
  expect(said).toHaveBeenCalledOnce();
  own.close().closeAllConnections();
  vi.useRealTimers();
});

it('leaves it to a phone in a browser to ask for its configuration', async () => {
  const page = createPageServer({ build, api: () => `http://127.0.0.1:${portOf(backEnd)}/`, device: 'android' });
  const own = createServer((...exchange) => void page(...exchange));
  await new Promise<void>((resolve) => own.listen(0, '127.0.0.1', resolve));
  const told = toldBy(await (await fetch(`http://localhost:${portOf(own)}/`)).text());
  // No configuration in the page, and no question to the back end either.
  expect([Object.keys(told), asked]).toEqual([['__SETTINGS__'], []]);
  own.close().closeAllConnections();
});

it('sends with the page of a title what that needs first, and home’s with every other', async () => {
  mkdirSync(join(build, '.pages'));
  // The first word of the address chooses this file. `/` and `/search` have none of their own and
  // are made from `index.html`.
  writeFileSync(join(build, '.pages/content.html'), '<head><link href="/title.js"></head><div id="root"></div>');
  const hasIt = async (path: string) => (await get(path)).text.includes('/title.js');
  expect([await hasIt('/content/rain/v-f1-r1'), await hasIt('/'), await hasIt('/search')]).toEqual([true, false, false]);
});

it('waits a moment for what a shared link shows, and no longer', async () => {
  const delays = [200, 4000];
  const slow = createServer(async (question, response) => {
    const isTitle = question.url!.includes('videos');
    // The first title takes 200 milliseconds, the second 4000; the configuration comes at once.
    if (isTitle) await new Promise((resolve) => setTimeout(resolve, delays.shift()));
    response.end(JSON.stringify({ data: isTitle ? { content: { _id: 'f1', title: 'Rain' } } : LUMEN }));
  });
  await new Promise<void>((resolve) => slow.listen(0, '127.0.0.1', resolve));
  const page = createPageServer({ build, api: () => `http://127.0.0.1:${portOf(slow)}/`, defaultDomain: 'lumen.example' });
  const own = createServer((...exchange) => void page(...exchange));
  await new Promise<void>((resolve) => own.listen(0, '127.0.0.1', resolve));
  const titleOf = async () => /<title>(.*?)</.exec(await (await fetch(`http://127.0.0.1:${portOf(own)}/content/rain/v-f1-r1`)).text())?.[1];
  expect(await titleOf()).toBe('Rain - Lumen');
  const start = Date.now();
  // Without an answer in time the title is the app's name alone. It also shows that the earlier
  // answer was not used again.
  expect(await titleOf()).toBe('Lumen');
  // Less than the 4000 that the back end takes, so the page did not wait for it.
  expect(Date.now() - start).toBeLessThan(3500);
  for (const each of [own, slow]) each.close().closeAllConnections();
});

it('sends a page that the browser has once', async () => {
  const { headers } = await get('/');
  // The tag is made from the page's text, so a page that is composed anew but equal still matches.
  // The other name below changes the text and with it the tag.
  expect((await get('/', undefined, { 'if-none-match': headers.etag })).status).toBe(304);
  answer = { ...LUMEN, appName: 'Lucerna' };
  expect((await get('/', undefined, { 'if-none-match': headers.etag })).status).toBe(200);
});

// A weight of 0 refuses a packing, however it is spaced or written. `undefined` means that the
// body goes out as it is.
it.each([
  ['gzip, deflate, br', 'br'],
  ['gzip;q=1.0, br;q=0', 'gzip'],
  ['br;q=0.0, gzip; q=0, identity', undefined],
  ['', undefined],
])('packs a page and a file for who accepts %j', async (accepted, encoding) => {
  for (const path of ['/', '/app.js'])
    expect((await get(path, undefined, { 'accept-encoding': accepted })).headers['content-encoding']).toBe(encoding);
});

it('lets nobody wait for the tightest packing of a file, and then sends that', async () => {
  // This test's own source is long enough for the two packings to differ in size, which a few
  // letters would not be.
  writeFileSync(join(build, 'long.js'), readFileSync(__filename));
  const ask = async () => (await get('/long.js', undefined, { 'accept-encoding': 'br' })).headers;
  const first = await ask();
  // The first answer was packed faster and larger. Asking goes on until the tighter one, made
  // meanwhile, is sent in its place.
  await expect.poll(async () => Number((await ask())['content-length']), { timeout: 4000 }).toBeLessThan(Number(first['content-length']));
  // A browser that has it keeps it.
  expect((await ask()).etag).toBe(first.etag);
});

it('leads search engines to every title, under the address that they came to', async () => {
  const channel = { _id: 'c1', playlists: [{ _id: 'p1', content: [{ _id: 'f1', title: 'Rain', type: 'video' }] }] };
  // Three kinds of question: the configuration, the list of channels, and one channel with its
  // rows.
  answer = (url: string) => (url.startsWith('/yox-config') ? LUMEN : url.startsWith('/channels') ? [channel] : channel);
  expect((await get('/robots.txt', 'films.example')).text).toBe('User-agent: *\nAllow: /\nSitemap: https://films.example/sitemap.xml\n');
  // `v` for a video, `f1` for the title and `p1` for the row that it was found in.
  expect((await get('/sitemap.xml', 'films.example')).text).toContain('<loc>https://films.example/content/rain/v-f1-p1</loc>');
});

it('asks for the channels of a site map once, and after a failure again in a minute', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const status = async (host = 'map.example') => (await get('/sitemap.xml', host)).status;
  answer = 'down';
  expect(await get('/sitemap.xml', 'map.example')).toMatchObject({ status: 503, headers: { 'retry-after': '60' } });
  answer = LUMEN;
  // The back end is well again, but only 30 seconds have passed, so the failure still stands.
  vi.advanceTimersByTime(30000);
  expect(await status()).toBe(503);
  // 61 seconds after the failure the minute is over, and the channels are asked for again.
  vi.advanceTimersByTime(31000);
  expect(await status()).toBe(200);
  asked = [];
  // The port does not make another site, so both get the same map.
  expect([await status(), await status('map.example:81')]).toEqual([200, 200]);
  vi.advanceTimersByTime(500000);
  expect(await status()).toBe(200);
  expect(asked).toEqual([]);
  // An older one is better than none.
  vi.advanceTimersByTime(100001);
  // 500000 and 100001 make 600001 milliseconds, just past ten minutes since the map was made. Its
  // renewal fails, and the old map is sent.
  answer = 'down';
  expect(await status()).toBe(200);
  vi.useRealTimers();
});
