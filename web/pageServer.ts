import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import type { ConfigurationRecord, ResponseEnvelope } from '../src/services/records';
import type { devFiles } from './devFiles';
import { composePage } from './page';
import { compress, encodingFor, staticFiles } from './staticFiles';

export interface PageServerOptions {
  /** The folder of the web build. */
  build: string;
  /** The back end's base address as this server reaches it, ending in "/". */
  api: string;
  /** Given when the build behaves as a phone, which asks for its configuration itself. */
  device?: string;
  /** While developing: the bundler, in place of the build's folder. */
  bundler?: ReturnType<typeof devFiles>;
}

/** The configuration record of the app that a domain belongs to. */
async function fetchConfiguration(api: string, host: string): Promise<ConfigurationRecord | undefined> {
  const domain = host.replace(/:\d+$/, '');
  const reply = await fetch(`${api}yox-config/?domain=${encodeURIComponent(domain)}`, {
    headers: { 'x-consumer': 'web-app', 'x-forwarded-host': host },
    signal: AbortSignal.timeout(10000),
  });
  if (!reply.ok) throw new Error(`The configuration of ${domain} was answered with HTTP ${reply.status}.`);
  return ((await reply.json()) as ResponseEnvelope<ConfigurationRecord>).data;
}

/** Serves the web app: its files, and for every other address the app itself, so that each survives a reload. */
export function createPageServer({ build, api, device, bundler }: PageServerOptions) {
  const serveFile = staticFiles(build);

  return async (request: IncomingMessage, response: ServerResponse) => {
    const { pathname } = new URL(request.url ?? '/', 'http://page');
    const path = decodePath(pathname);
    if (path === undefined) return void response.writeHead(400).end('Bad address');
    if (bundler && !isPage(request)) return bundler.serve(request, response);
    if (request.method !== 'GET' && request.method !== 'HEAD') return void response.writeHead(405).end();
    if (await serveFile(request, response, path)) return;
    if (/^\/(_expo|assets)\//.test(path)) return void response.writeHead(404).end('Not found');

    const host = request.headers.host ?? 'localhost';
    const [template, configuration] = await Promise.all([
      bundler ? bundler.template() : readFile(join(build, 'index.html'), 'utf8'),
      device
        ? undefined
        : fetchConfiguration(api, host).catch((error: Error) => void console.error('No configuration:', error.message)),
    ]);
    const encoding = encodingFor(request);
    const body = await compress(Buffer.from(composePage(template, { configuration })), encoding);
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

function decodePath(pathname: string) {
  try {
    return decodeURIComponent(pathname);
  } catch {
    return undefined;
  }
}
