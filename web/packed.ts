import { createHash } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { Remembered, Together } from './remembered';

export type Encoding = 'br' | 'gzip' | 'identity';

/** An answer's body as it goes over the wire. */
export interface Packed {
  body: Buffer;
  encoding: Encoding;
  etag: string;
}

const ENCODERS: Record<Encoding, (data: Buffer, quality: number) => Promise<Buffer>> = {
  br: (data, quality) => promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } }),
  gzip: (data) => promisify(gzip)(data),
  identity: async (data) => data,
};

/** Packs a big file a fifteenth smaller than the usual, and takes a second for it. */
export const TIGHTEST = 11;
const USUAL = 9;
const QUICK = 5;
/** Milliseconds: a busy machine takes its time over a long text. */
const PATIENCE = 60000;
/** Bytes. */
const ROOM = 32 * 1024 * 1024;

/** Named with a weight of nothing: to be left out. */
const REFUSED = /;\s*q=0(\.0*)?$/;

export function encodingFor({ headers }: IncomingMessage): Encoding {
  const offers = String(headers['accept-encoding'] ?? '')
    .toLowerCase()
    .split(',');
  const accepted = offers.filter((offer) => !REFUSED.test(offer.trim())).map((offer) => offer.split(';')[0]!.trim());
  return accepted.includes('br') ? 'br' : accepted.includes('gzip') ? 'gzip' : 'identity';
}

/** Weak: it tells the content, however that is packed. */
const tagOf = (data: Buffer) => `W/"${createHash('sha1').update(data).digest('base64url')}"`;

/** In memory of its own: a packer lends the beginning of a larger piece, which would be kept for as long as the body is. */
const alone = (data: Buffer) => Buffer.from(new Uint8Array(data).buffer);

export const pack = async (data: Buffer, encoding: Encoding, quality = USUAL): Promise<Packed> => ({
  body: alone(await ENCODERS[encoding](data, quality)),
  encoding,
  etag: tagOf(data),
});

/** Packs texts that are made anew for every request: equal ones once, for as long as there is room. */
export function textPacker() {
  const known = new Remembered<Packed>(ROOM, ({ body }) => body.length);
  const packing = new Together<Packed>(PATIENCE);
  return async (text: string, encoding: Encoding): Promise<Packed> => {
    const data = Buffer.from(text);
    const name = `${encoding} ${tagOf(data)}`;
    const packed = known.get(name) ?? (await packing.ask(name, () => pack(data, encoding, QUICK)));
    known.set(name, packed);
    return packed;
  };
}

/** Sends it, or says that the browser has it already. */
export function sendPacked(
  request: IncomingMessage,
  response: ServerResponse,
  { body, encoding, etag }: Packed,
  headers: Record<string, string>,
  status = 200,
) {
  for (const [name, value] of Object.entries(headers)) response.setHeader(name, value);
  response.setHeader('ETag', etag);
  response.setHeader('Vary', 'Accept-Encoding');
  if (status === 200 && request.headers['if-none-match'] === etag) return void response.writeHead(304).end();
  if (encoding !== 'identity') response.setHeader('Content-Encoding', encoding);
  response.writeHead(status, { 'Content-Length': body.length });
  response.end(request.method === 'HEAD' ? undefined : body);
}
