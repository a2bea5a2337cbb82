import type { IncomingMessage } from 'node:http';
import { RequestError } from './reply';

/** Bytes. Files go another way. */
const mostBytes = 100 * 1024;
/** Programs send some thousand letters at a time. One by one they would keep everybody else waiting. */
const mostPieces = 5000;

/** The JSON or the form of a request; undefined when it has neither. */
export async function readBody(request: IncomingMessage, most = mostBytes): Promise<unknown> {
  const tooLarge = new RequestError(413, 'The request is too large');
  // Whoever says so beforehand still hears the answer.
  if (Number(request.headers['content-length']) > most) throw tooLarge;
  // Gathered in one place: who sends letter by letter would else have a piece of memory for each, a hundred times as heavy.
  let gathered = Buffer.alloc(1024);
  let size = 0;
  let pieces = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    const needed = size + chunk.length;
    pieces += 1;
    if (needed > most || pieces > mostPieces) throw tooLarge;
    if (needed > gathered.length) gathered = Buffer.concat([gathered], 2 * needed);
    chunk.copy(gathered, size);
    size = needed;
  }
  if (!size) return undefined;
  const text = gathered.toString('utf8', 0, size);
  const isForm = request.headers['content-type']?.startsWith('application/x-www-form-urlencoded');
  return isForm ? Object.fromEntries(new URLSearchParams(text)) : readJson(text);
}

export function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new RequestError(400, 'The request is not valid JSON');
  }
}
