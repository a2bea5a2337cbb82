import type { IncomingMessage } from 'node:http';
import { RequestError } from './reply';

/** Bytes. Files go another way. */
const mostBytes = 100 * 1024;

/** The JSON or the form of a request; undefined when it has neither. */
export async function readBody(request: IncomingMessage, most = mostBytes): Promise<unknown> {
  const tooLarge = new RequestError(413, 'The request is too large');
  // Whoever says so beforehand still hears the answer.
  if (Number(request.headers['content-length']) > most) throw tooLarge;
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += (chunk as Buffer).length;
    if (size > most) throw tooLarge;
    chunks.push(chunk as Buffer);
  }
  if (!size) return undefined;
  if (request.headers['content-type']?.startsWith('application/x-www-form-urlencoded')) {
    return Object.fromEntries(new URLSearchParams(Buffer.concat(chunks).toString('utf8')));
  }
  return readJson(Buffer.concat(chunks).toString('utf8'));
}

export function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new RequestError(400, 'The request is not valid JSON');
  }
}
