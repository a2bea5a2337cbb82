import type { IncomingMessage } from 'node:http';
import { RequestError } from './reply';

const mostBytes = 5 * 1024 * 1024;

/** The JSON or the form of a request; undefined when it has neither. */
export async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += (chunk as Buffer).length;
    if (size > mostBytes) throw new RequestError(413, 'The request is too large');
    chunks.push(chunk as Buffer);
  }
  if (!size) return undefined;
  if (request.headers['content-type']?.startsWith('application/x-www-form-urlencoded')) {
    return Object.fromEntries(new URLSearchParams(Buffer.concat(chunks).toString('utf8')));
  }
  try {
    return JSON.parse(Buffer.concat(chunks).toString('utf8'));
  } catch {
    throw new RequestError(400, 'The request is not valid JSON');
  }
}
