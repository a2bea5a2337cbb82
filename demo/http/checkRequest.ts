import type { IncomingHttpHeaders } from 'node:http';
import { RequestError } from './reply';

interface Given {
  headers: IncomingHttpHeaders;
  query: URLSearchParams;
  body: unknown;
}

/** A request that is wrong whoever sends it: the fault is the app's, and not the viewer's. */
export class WrongRequest extends RequestError {}

/** What the app says of itself each time. */
const HEADERS = Object.entries({
  'x-consumer': /^phone$/,
  'x-platform': /^(web|android|ios)$/,
  'x-origin-country': /./,
  'x-client-timestamp': /^\d{4}-\d\d-\d\dT[\d:]{8}\.\d{3}Z$/,
});

/** Whoever tries a request by hand says nothing of an app, and only wants the answer. */
export const isByHand = ({ headers, query }: Given): boolean => !headers['app-id'] && !headers['x-consumer'] && !query.has('appId');

/** Which app asks. Only whoever looks for the app of a domain can't say it yet. */
export function checkApp({ headers, query }: Given, appId: string): void {
  if (query.has('domain') && headers['x-consumer'] === 'web-app') return;
  if (headers['app-id'] !== appId || query.get('appId') !== appId) throw new WrongRequest(400, 'The request names another app, or none');
  const odd = HEADERS.find(([name, form]) => !form.test(String(headers[name] ?? '')));
  if (odd) throw new WrongRequest(400, `The header ${odd[0]} is ${headers[odd[0]] ?? 'missing'}`);
}

/** What comes with it: a name that its service doesn't know is more likely misspelt than meant for nothing. */
export function checkFields({ headers, query, body }: Given, takes: ReadonlySet<string>): void {
  if (body !== undefined && !headers['content-type']?.startsWith('application/json'))
    throw new WrongRequest(415, 'The body is not sent as JSON');
  const names = [...query.keys()].filter((name) => name !== 'appId').map((name) => `?${name}`);
  if (!takes.has('*')) names.push(...Object.keys(Object(body)));
  const odd = names.find((name) => !takes.has(name));
  if (odd) throw new WrongRequest(400, `Nobody here knows what "${odd}" is`);
}
