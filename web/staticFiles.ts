import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join } from 'node:path';
import { normalize } from 'node:path/posix';
import { encodingFor, pack, sendPacked, TIGHTEST, type Encoding, type Packed } from './packed';

const TYPES = new Map(
  Object.entries({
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
  }),
);

/** What shrinks when compressed; pictures and films already are. */
const COMPRESSIBLE = new Set(['.html', '.js', '.css', '.json', '.map', '.svg', '.ttf']);

interface Served extends Packed {
  type: string;
}

/**
 * Serves the files of a build. Each is read and compressed once for as long as the server runs, and then once more as small
 * as can be: nobody waits for that, and everybody who comes later has less to load.
 */
export function staticFiles(root: string) {
  const held = new Map<string, Promise<Served | undefined>>();
  /** One file at a time, so that those that somebody is waiting for go before it. */
  let tightening: Promise<unknown> = Promise.resolve();

  const isFile = async (file: string) => (await stat(file).catch(() => undefined))?.isFile() ?? false;

  async function load(path: string, encoding: Encoding, quality?: number): Promise<Served | undefined> {
    let file = join(root, path);
    if (!(await isFile(file))) {
      // Pages that were open at a release ask for files of the build before.
      file = join(root, path.replace('/assets/', '/earlier/'));
      if (!(await isFile(file))) return undefined;
    }
    const extension = extname(file);
    const packed = await pack(await readFile(file), COMPRESSIBLE.has(extension) ? encoding : 'identity', quality);
    return { ...packed, type: TYPES.get(extension) ?? 'application/octet-stream' };
  }

  async function tighten(path: string, key: string) {
    const tight = await load(path, 'br', TIGHTEST).catch(() => undefined);
    // What it stands for may have gone at a release.
    if (tight) held.set(key, Promise.resolve(tight));
  }

  return async (request: IncomingMessage, response: ServerResponse, pathname: string): Promise<boolean> => {
    const path = normalize(pathname);
    // Nothing above the build, nor what its makers have noted in it.
    const isHidden = path.split(/[\\/]/).some((part) => part.startsWith('.'));
    if (isHidden || path.includes('\0') || path === '/' || path === '/index.html') return false;
    const encoding = encodingFor(request);
    const key = `${encoding} ${path}`;
    const isNew = !held.has(key);
    if (isNew) held.set(key, load(path, encoding));
    const served = await held.get(key)!.catch((error) => {
      held.delete(key);
      throw error;
    });
    if (isNew && served?.encoding === 'br') tightening = tightening.then(() => tighten(path, key));
    if (!served) {
      held.delete(key);
      return false;
    }
    // A build names these files after what is in them, so such an address never changes its content.
    const hashed = path.startsWith('/assets/');
    sendPacked(request, response, served, {
      'Content-Type': served.type,
      'Cache-Control': hashed ? 'public, max-age=31536000, immutable' : 'no-cache',
      // The customer's own pages stand in frames without an origin, and are set in the app's font.
      ...(served.type.startsWith('font/') && { 'Access-Control-Allow-Origin': '*' }),
    });
    return true;
  };
}
