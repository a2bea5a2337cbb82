import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.ico': 'image/x-icon',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.jpg': 'image/jpeg',
  '.mp4': 'video/mp4',
};

/** What shrinks when compressed; pictures and films already are. */
const COMPRESSIBLE = new Set(['.html', '.js', '.css', '.json', '.map', '.svg', '.ttf']);

export type Encoding = 'br' | 'gzip' | 'identity';

const ENCODERS: Record<Exclude<Encoding, 'identity'>, (data: Buffer, quality: number) => Promise<Buffer>> = {
  br: (data, quality) => promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } }),
  gzip: (data) => promisify(gzip)(data),
};

export function encodingFor(request: IncomingMessage): Encoding {
  const accepted = String(request.headers['accept-encoding'] ?? '');
  return /\bbr\b/.test(accepted) ? 'br' : /\bgzip\b/.test(accepted) ? 'gzip' : 'identity';
}

export const compress = (data: Buffer, encoding: Encoding, quality = 5) =>
  encoding === 'identity' ? Promise.resolve(data) : ENCODERS[encoding](data, quality);

interface Served {
  body: Buffer;
  type: string;
  etag: string;
  encoding: Encoding;
}

/** Serves the files of a build. Each is read and compressed once for as long as the server runs. */
export function staticFiles(root: string) {
  const held = new Map<string, Promise<Served | undefined>>();

  async function load(path: string, encoding: Encoding): Promise<Served | undefined> {
    const file = join(root, path);
    if (!(await stat(file).catch(() => undefined))?.isFile()) return undefined;
    const extension = extname(file);
    const used = COMPRESSIBLE.has(extension) ? encoding : 'identity';
    const data = await readFile(file);
    return {
      body: await compress(data, used, 9),
      type: TYPES[extension] ?? 'application/octet-stream',
      etag: `"${createHash('sha1').update(data).digest('base64url')}"`,
      encoding: used,
    };
  }

  return async (request: IncomingMessage, response: ServerResponse, pathname: string): Promise<boolean> => {
    const path = normalize(pathname);
    if (path.split(sep).includes('..') || path.includes('\0') || path === '/' || path === '/index.html') return false;
    const encoding = encodingFor(request);
    const key = `${encoding} ${path}`;
    if (!held.has(key)) held.set(key, load(path, encoding));
    const served = await held.get(key);
    if (!served) {
      held.delete(key);
      return false;
    }
    // A build names these files after what is in them, so such an address never changes its content.
    const hashed = path.startsWith('/assets/');
    response.setHeader('Content-Type', served.type);
    response.setHeader('Cache-Control', hashed ? 'public, max-age=31536000, immutable' : 'no-cache');
    response.setHeader('ETag', served.etag);
    response.setHeader('Vary', 'Accept-Encoding');
    // The customer's own pages stand in frames without an origin, and are set in the app's font.
    if (served.type.startsWith('font/')) response.setHeader('Access-Control-Allow-Origin', '*');
    if (request.headers['if-none-match'] === served.etag) {
      response.writeHead(304).end();
      return true;
    }
    if (served.encoding !== 'identity') response.setHeader('Content-Encoding', served.encoding);
    response.writeHead(200, { 'Content-Length': served.body.length });
    response.end(request.method === 'HEAD' ? undefined : served.body);
    return true;
  };
}
