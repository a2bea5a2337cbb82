import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { createBackEnds, Remembered, type BackEnd } from './backEnd';
import type { devPages } from './devPages';
import { getMetaData } from './metaDataUtility';
import { composePage } from './page';
import { getSiteMapUrls, toSiteMap } from './siteMapXmlUrlGenerator';
import { compress, encodingFor, staticFiles } from './staticFiles';

export interface PageServerOptions {
  /** The folder of the web build. */
  build: string;
  /** The back end's base address as this server reaches it, ending in "/". */
  api: string;
  /** Given when the build behaves as a phone, which asks for its configuration itself. */
  device?: string;
  /** While developing: the sources, in place of the build's folder. */
  sources?: Awaited<ReturnType<typeof devPages>>;
}

/** A page goes out without its texts for shared links sooner than it keeps its visitor waiting. */
const META_PATIENCE = 1500;

/** How a host may be written, with its port. */
const HOST = /^([\w-]+(\.[\w-]+)*\.?|\[[\da-f:.]+\])(:\d{1,5})?$/i;

const DOUBLED = /^[/\\]{2,}/;

/** No rule forbids frames: the pages of single sign-on, a customer's own among them, run the app in one. */
const CAUTION = {
  'X-Content-Type-Options': 'nosniff',
  'Referrer-Policy': 'strict-origin-when-cross-origin',
};

const explain = (what: string) => (error: unknown) =>
  void console.error(what, error instanceof Error ? error.message : error);

/** The configuration of the asked host, and what the asked address shows. */
async function knowledgeOf(path: string, backEnd: BackEnd) {
  const configuration = await backEnd.configuration().catch(explain('No configuration:'));
  if (!configuration) return {};
  const meta = await Promise.race([
    getMetaData(path, backEnd, configuration).catch(explain('No texts for shared links:')),
    wait(META_PATIENCE, undefined, { ref: false }),
  ]);
  return { configuration, meta: meta ?? undefined };
}

/** Addresses of visitors' own computers are the only ones without a certificate. */
const originOf = (host: string) => `${/^(localhost|127(\.\d+){3}|\[::1\])(:|$)/.test(host) ? 'http' : 'https'}://${host}`;

/** A site map asks for every channel, so that each host's is kept for some minutes. */
const SITE_MAP_AGE = 600000;

function createSiteMaps() {
  const made = new Remembered<{ time: number; text: Promise<string> }>();
  const make = async (backEnd: BackEnd, host: string) => {
    const { _id } = await backEnd.configuration();
    return toSiteMap(await getSiteMapUrls(backEnd, _id, originOf(host)));
  };
  return (backEnd: BackEnd, host: string): Promise<string> => {
    const known = made.get(host);
    if (known && Date.now() - known.time < SITE_MAP_AGE) return known.text;
    const text = make(backEnd, host);
    made.set(host, { time: Date.now(), text });
    // A failure is nothing to keep.
    text.catch(() => made.set(host, { time: 0, text }));
    return text;
  };
}

/** Serves the web app: its files, and for every other address the app itself, so that each survives a reload. */
export function createPageServer({ build, api, device, sources }: PageServerOptions) {
  const serveFile = staticFiles(build);
  const backEndFor = createBackEnds(api);
  const siteMap = createSiteMaps();

  return async (request: IncomingMessage, response: ServerResponse) => {
    for (const [name, value] of Object.entries(CAUTION)) response.setHeader(name, value);
    const host = request.headers.host || 'localhost';
    // The host goes on into addresses that others will follow.
    if (!HOST.test(host)) return void response.writeHead(400).end();
    // Browsers take what follows two slashes for a host, and the app's own address would lead away from here.
    if (DOUBLED.test(request.url ?? '')) {
      return void response.writeHead(308, { Location: request.url!.replace(DOUBLED, '/') }).end();
    }
    const path = pathOf(request.url);
    if (sources && !isPage(request) && (await sources.serve(request, response))) return;
    if (request.method !== 'GET' && request.method !== 'HEAD') return void response.writeHead(405).end();
    const backEnd = backEndFor(host);
    if (path === '/sitemap.xml') {
      const text = await siteMap(backEnd, host).catch(explain('No site map:'));
      response.writeHead(text ? 200 : 503, { 'Content-Type': 'application/xml; charset=utf-8' });
      return void response.end(text ?? undefined);
    }
    if (await serveFile(request, response, path)) return;
    if (path.startsWith('/assets/')) return void response.writeHead(404).end('Not found');

    const [template, parts] = await Promise.all([
      sources ? sources.template() : readFile(join(build, 'index.html'), 'utf8'),
      device ? {} : knowledgeOf(path, backEnd),
    ]);
    const encoding = encodingFor(request);
    const body = await compress(Buffer.from(composePage(template, parts)), encoding);
    response.writeHead(200, {
      'Content-Type': 'text/html; charset=utf-8',
      'Cache-Control': 'no-cache',
      'Content-Length': body.length,
      Vary: 'Accept-Encoding',
      ...(encoding !== 'identity' && { 'Content-Encoding': encoding }),
    });
    response.end(request.method === 'HEAD' ? undefined : body);
  };
}

/** A browser asks for a page with this word; what a page loads is asked for without. */
const isPage = ({ headers }: IncomingMessage) => String(headers.accept).includes('text/html');

/** The path in plain letters. What can't be read as such belongs to no file, and the app says that it is lost. */
function pathOf(address = '/'): string {
  const path = address.replace(/[?#].*/s, '');
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
