/*
 * Answers a request with one file from disk, whole or as a single byte range. A missing file makes
 * it return false before anything is written, so the caller can still send its own reply; true
 * means that the response has been dealt with. The checks run in a fixed order: existence, then
 * the client's cached copy, then the range, and only then is the file opened.
 */
import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname } from 'node:path';
import { pipeline } from 'node:stream/promises';

const types = new Map(
  Object.entries({
    '.css': 'text/css; charset=utf-8',
    '.gif': 'image/gif',
    '.html': 'text/html; charset=utf-8',
    '.jpg': 'image/jpeg',
    '.js': 'text/javascript; charset=utf-8',
    '.json': 'application/json',
    '.m3u8': 'application/vnd.apple.mpegurl',
    '.m4a': 'audio/mp4',
    '.m4s': 'video/iso.segment',
    '.mjs': 'text/javascript; charset=utf-8',
    '.mp3': 'audio/mpeg',
    '.mp4': 'video/mp4',
    '.pdf': 'application/pdf',
    '.png': 'image/png',
    '.svg': 'image/svg+xml',
    '.mpegts': 'video/mp2t',
    '.txt': 'text/plain; charset=utf-8',
    '.vtt': 'text/vtt; charset=utf-8',
    '.webm': 'video/webm',
    '.webp': 'image/webp',
    '.woff2': 'font/woff2',
  }),
);

/** Sends a file, or the part of it that a player asks for. False when there is no such file. */
export async function sendFile(
  request: IncomingMessage,
  response: ServerResponse,
  path: string,
  { type = types.get(extname(path).toLowerCase()) ?? 'application/octet-stream', maxAge = 3600 } = {},
): Promise<boolean> {
  const file = await stat(path).catch(() => undefined);
  if (!file?.isFile()) return false;

  // Size and modification time in base 36, so a file of 10 bytes has a tag that starts with "a-".
  // The content is not read for it.
  const tag = `"${file.size.toString(36)}-${Math.round(file.mtimeMs).toString(36)}"`;
  response.setHeader('Accept-Ranges', 'bytes');
  response.setHeader('Cache-Control', `public, max-age=${maxAge}`);
  response.setHeader('Content-Type', type);
  response.setHeader('ETag', tag);
  if (request.headers['if-none-match'] === tag) {
    response.writeHead(304).end();
    return true;
  }

  const range = rangeOf(request.headers.range, file.size);
  if (range === 'outside') {
    response.writeHead(416, { 'Content-Range': `bytes */${file.size}` }).end();
    return true;
  }
  // For an empty file this gives an end of -1 and a length of 0, which is why size 0 is answered
  // below without opening a stream.
  const { start, end } = range ?? { start: 0, end: file.size - 1 };
  response.writeHead(range ? 206 : 200, {
    'Content-Length': end - start + 1,
    ...(range && { 'Content-Range': `bytes ${start}-${end}/${file.size}` }),
  });
  if (request.method === 'HEAD' || file.size === 0) response.end();
  // A player that seeks hangs up in the middle; that is no failure.
  else await pipeline(createReadStream(path, { start, end }), response).catch(() => response.destroy());
  return true;
}

/**
 * Undefined means that the whole file is sent, which also goes for a list of several ranges, as
 * the pattern takes just one. With a size of 10, "bytes=-3" gives 7 to 9, "bytes=8-100" is cut to
 * 8 to 9, and "bytes=10-" starts behind the last byte 9 and so is 'outside'.
 */
function rangeOf(header: string | undefined, size: number): { start: number; end: number } | 'outside' | undefined {
  const [, first = '', last = ''] = header?.match(/^bytes=(\d*)-(\d*)$/) ?? [];
  if (!first && !last) return undefined;
  const start = first ? Number(first) : Math.max(0, size - Number(last));
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1;
  return start > end ? 'outside' : { start, end };
}
