import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { EMPTY_PAGE } from '../src/platform/webView/emptyPage';
import { plainAddress } from '../src/routes/plainAddress';
import { PAGE_TEXTS } from '../src/services/environment/fetchPageText';
import { appLinkFile } from './appLinks';
import { createBackEnds, type BackEnd, type BackEndOptions } from './backEnd';
import type { devPages } from './devPages';
import { getMetaData } from './metaDataUtility';
import { isKnownAddress } from './isKnownAddress';
import { isOwnComputer } from './isOwnComputer';
import { encodingFor, sendPacked, textPacker } from './packed';
import { composePage, pageScript } from './page';
import { appPolicy, framePolicy, strangerPolicy } from './policies';
import { pageFor } from './pageFor';
import { report } from './report';
import { createSiteMaps, originOf, robotsFile } from './siteMaps';
import { emptyPage, sorryPage } from './smallPages';
import { staticFiles } from './staticFiles';

interface PageServerOptions extends BackEndOptions {
  /** The folder of the web build. */
  build: string;
  /** Stands in for the visitor's own computer, which no back end knows. */
  defaultDomain?: string;
  /** Given when the build behaves as a phone, which asks for its configuration itself. */
  device?: string;
  /** While developing: the sources, in place of the build's folder. */
  sources?: Awaited<ReturnType<typeof devPages>>;
}

interface Made {
  page: string;
  policy: string;
  status: number;
}

/** A page goes out without its texts for shared links sooner than it keeps its visitor waiting. */
const META_PATIENCE = 1500;

/** How a host may be written, with its port. None has more letters. */
const HOST = /^(?=[^:]{1,253}(:|$))([\w-]+(\.[\w-]+)*|\[[\da-f:.]+\])(:\d{1,5})?$/;

const DOUBLED = /^[/\\]{2,}/;

/** Files that there would be, or none: no address of the app looks like theirs. */
const MISSING = /^\/(assets\/.*|[\w-]+\.\w+)$/;

const CAUTION = {
  'X-Content-Type-Options': 'nosniff',
  'Referrer-Policy': 'strict-origin-when-cross-origin',
};

const HTML = 'text/html; charset=utf-8';

/** Seconds until a visitor's browser asks again. Not all of them shall come back at the same moment. */
const soon = () => 5 + Math.floor(Math.random() * 10);

/** Serves the web app: its files, and for every other address the app itself, so that each survives a reload. */
export function createPageServer({ build, defaultDomain, device, sources, ...options }: PageServerOptions) {
  const serveFile = staticFiles(sources ? 'public' : build);
  const backEndFor = createBackEnds(options);
  const siteMapOf = createSiteMaps();
  const pack = textPacker();

  /** The app's page for an address; nothing when the app's configuration can't be had. */
  async function makePage({ headers }: IncomingMessage, path: string, host: string, backEnd: BackEnd): Promise<Made | undefined> {
    const template = () => (sources ? sources.template() : readTemplate(build, path));
    if (device) return { page: composePage(await template(), { script: pageScript() }), policy: framePolicy, status: 200 };
    const configuration = await backEnd.configuration().catch(() => undefined);
    if (!configuration) return undefined;
    const meta = await Promise.race([
      getMetaData(path, backEnd, configuration).catch((error) => report('No texts for shared links:', error)),
      wait(isBrowser(headers) && backEnd.isSilent() ? 0 : META_PATIENCE, undefined, { ref: false }),
    ]);
    const script = pageScript(configuration);
    return {
      page: composePage(await template(), { configuration, meta: meta ?? undefined, origin: originOf(host), script }),
      // Its visitors see the same as ever: the app says by itself that there is nothing.
      status: isKnownAddress(path, configuration.theme) && !meta?.isMissing ? 200 : 404,
      // The tools that put each edit into the open page bring scripts of their own.
      policy: sources ? framePolicy : appPolicy(script),
    };
  }

  return async (request: IncomingMessage, response: ServerResponse) => {
    const send = async (text: string, type: string, headers: Record<string, string> = {}, status = 200) => {
      const packed = await pack(text, encodingFor(request));
      sendPacked(request, response, packed, { 'Content-Type': type, 'Cache-Control': 'no-cache', ...headers }, status);
    };
    const refuse = (status: number, headers: Record<string, string | number> = {}, text = '') =>
      void response.writeHead(status, { 'Cache-Control': 'no-store', ...headers }).end(request.method === 'HEAD' ? undefined : text);

    for (const [name, value] of Object.entries(CAUTION)) response.setHeader(name, value);
    // Nobody reads what comes with a request. Whoever has much to say is not listened to after the answer.
    if (hasBody(request)) response.setHeader('Connection', 'close');
    const asked = (request.headers.host || 'localhost').toLowerCase().replace(/\.(?=:|$)/, '');
    // The host goes on into addresses that others will follow.
    if (!HOST.test(asked)) return refuse(400);
    const host = (isOwnComputer(asked) && defaultDomain) || asked;
    // Browsers take what follows two slashes for a host, and the app's own address would lead away from here.
    if (DOUBLED.test(request.url ?? '')) return refuse(308, { Location: request.url!.replace(DOUBLED, '/') });

    const path = pathOf(request.url);
    if (sources && !isPage(request) && !path.startsWith(PAGE_TEXTS) && (await sources.serve(request, response))) return;
    if (request.method !== 'GET' && request.method !== 'HEAD') return refuse(405, { Allow: 'GET, HEAD' });

    const backEnd = backEndFor(host);
    if (path === EMPTY_PAGE) return send(emptyPage, HTML, { 'Content-Security-Policy': strangerPolicy });
    if (path === '/robots.txt') return send(robotsFile(host), 'text/plain; charset=utf-8');
    if (path === '/sitemap.xml') {
      const map = await siteMapOf(backEnd, host);
      return map ? send(map, 'application/xml; charset=utf-8') : refuse(503, { 'Retry-After': 60 });
    }
    if (path.startsWith(PAGE_TEXTS)) {
      const text = await backEnd.pageText(path.slice(PAGE_TEXTS.length)).catch(() => undefined);
      if (text) return send(text, 'text/plain; charset=utf-8');
      return refuse(text === null ? 404 : 503);
    }
    const appLinks = appLinkFile(path);
    if (appLinks !== undefined) return appLinks ? send(appLinks, 'application/json') : refuse(404);
    if (await serveFile(request, response, path)) return;
    const plainPath = pathOf(plainAddress(request.url ?? '/'));
    if (MISSING.test(plainPath)) return refuse(404);

    const made = await makePage(request, plainPath, host, backEnd);
    if (made) return send(made.page, HTML, { 'Content-Security-Policy': made.policy }, made.status);
    const seconds = soon();
    return refuse(503, { 'Content-Type': HTML, 'Retry-After': seconds, 'Content-Security-Policy': framePolicy }, sorryPage(seconds));
  };
}

/** The build's page for an address, or that of home, which serves for every other. */
async function readTemplate(build: string, path: string): Promise<string> {
  const read = (file: string) => readFile(join(build, file), 'utf8');
  const [word] = /(?<=^\/)[\w-]+/.exec(path) ?? [];
  return (word && (await read(pageFor(word)).catch(() => undefined))) || read('index.html');
}

/** Browsers say how they came. Those that make previews of shared links don't, and want nothing but its texts. */
const isBrowser = (headers: IncomingMessage['headers']) => headers['sec-fetch-mode'] !== undefined;

/** A browser asks for a page with this word; what a page loads is asked for without. */
const isPage = ({ headers }: IncomingMessage) => String(headers.accept).includes('text/html');

const hasBody = ({ headers }: IncomingMessage) => headers['transfer-encoding'] !== undefined || Number(headers['content-length']) > 0;

/** The path in plain letters. What can't be read as such belongs to no file, and the app says that it is lost. */
function pathOf(address = '/'): string {
  const path = address.replace(/[?#].*/s, '');
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
