import { alarm } from '../../base/alarm';
import { pause } from '../../base/pause';

/** Requests that may be carried out twice without harm. A POST may have been done although no reply came. */
const REPEATABLE = new Set(['GET', 'PUT', 'DELETE']);
export const RETRIES = 3;
const FIRST_PAUSE = 200;
const TIMEOUT = 15000;

export interface HttpRequest {
  url: string;
  method?: string;
  headers?: Record<string, string>;
  /** Sent as JSON unless it is already text or bytes. */
  body?: unknown;
  /** For one that only reads, whatever its method. */
  retries?: number;
  timeout?: number;
  /** Goes out also from a page that is being closed. */
  outlivesPage?: boolean;
}

export interface HttpReply {
  ok: boolean;
  status: number;
  statusText: string;
  headers: Record<string, string>;
  /** JSON when the body is JSON, else its text. */
  body: unknown;
  isJson: boolean;
}

/** In an object a null follows a colon. */
const GAP_IN_LIST = /[[,]\s*null\b/;

const isText = (entry: unknown) => typeof entry === 'string';

/**
 * Back ends leave a null in a list where a record has been removed that others still name. One of them would
 * stop whatever draws the list. Among texts, such as a theme's colours, the places after it keep their meaning.
 */
function dropGaps(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return (value.some(isText) ? value : value.filter((entry) => entry !== null)).map(dropGaps);
  return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, dropGaps(part)]));
}

function readBody(text: string): Pick<HttpReply, 'body' | 'isJson'> {
  try {
    const body: unknown = JSON.parse(text);
    return { body: GAP_IN_LIST.test(text) ? dropGaps(body) : body, isJson: true };
  } catch {
    return { body: text, isJson: false };
  }
}

const asBody = (body: unknown) =>
  typeof body === 'string' || body instanceof Blob || body instanceof ArrayBuffer || ArrayBuffer.isView(body)
    ? (body as BodyInit)
    : JSON.stringify(body);

/** Browsers refuse to send more than 64 kB for a closed page. A letter has up to three bytes. */
const MOST_LETTERS = 20000;

async function attempt({ url, method, headers, body, timeout = TIMEOUT, outlivesPage }: HttpRequest): Promise<HttpReply> {
  const stop = new AbortController();
  const endTimer = alarm.set(timeout, () => stop.abort());
  const sent = body === undefined ? undefined : asBody(body);
  const isSmall = !sent || (typeof sent === 'string' && sent.length < MOST_LETTERS);
  try {
    const reply = await fetch(url, {
      method,
      headers,
      signal: stop.signal,
      ...(sent === undefined ? {} : { body: sent }),
      ...(outlivesPage && isSmall ? { keepalive: true } : {}),
    });
    const text = await reply.text();
    return {
      ok: reply.ok,
      status: reply.status,
      statusText: reply.statusText,
      headers: Object.fromEntries(reply.headers.entries()),
      // "Done, and there is nothing to add": with this status alone an answer is complete without a body.
      ...readBody(reply.status === 204 ? '{}' : text),
    };
  } finally {
    endTimer();
  }
}

/**
 * The one HTTP client. A request that may be repeated is tried again after no reply or a server error,
 * each time after a longer pause. It throws when no reply came at all.
 */
export async function http(request: HttpRequest): Promise<HttpReply> {
  const method = (request.method ?? 'GET').toUpperCase();
  const retries = request.retries ?? (REPEATABLE.has(method) ? RETRIES : 0);
  for (let tries = 0; ; tries += 1) {
    try {
      const reply = await attempt({ ...request, method });
      if (reply.status < 500 || tries >= retries) return reply;
    } catch (error) {
      // What took so long once takes so long again, with the viewer waiting.
      if (tries >= retries || (error as Error).name === 'AbortError') throw error;
    }
    await pause(FIRST_PAUSE * 2 ** tries);
  }
}
