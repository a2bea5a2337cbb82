import { vi } from 'vitest';
import { webEnvironment } from '../../src/services/environment/webEnvironment';
import { NativeStorage } from '../../src/services/store/NativeStorage';

interface Sent {
  /** "POST orders". */
  name: string;
  query: Record<string, string>;
  body: unknown;
}

/** A number is a refusal with that code, a `Response` is sent as it is; a function is asked each time. What has no answer does not exist. */
type Answers = Record<string, unknown>;

/**
 * A back end of a few answers, by "GET orders/o1": what is asked and told goes through the real clients and their readers.
 * Returns all that it was sent. The answers may be changed meanwhile.
 */
export async function answerWith(answers: Answers): Promise<Sent[]> {
  const sent: Sent[] = [];
  const origin = 'http://localhost:4000/api/';
  Object.assign(webEnvironment, { appId: 'app', apiBaseUrl: origin });
  await NativeStorage.setItem('country-from-ip', 'India', true);
  vi.stubGlobal('fetch', async (address: string, { method = 'GET', body }: RequestInit = {}) => {
    const url = new URL(address);
    const path = url.pathname.slice(new URL(origin).pathname.length).replace(/\/$/, '');
    const request = {
      name: `${method} ${path}`,
      query: Object.fromEntries(url.searchParams),
      body: typeof body === 'string' ? JSON.parse(body) : undefined,
    };
    sent.push(request);
    const known = new Map(Object.entries(answers)).get(request.name) ?? 404;
    const answer: unknown = typeof known === 'function' ? await known(request.body) : known;
    if (answer instanceof Response) return answer;
    const code = typeof answer === 'number' ? answer : 200;
    return Response.json({ status: { code }, data: code === 200 ? answer : undefined }, { status: code });
  });
  return sent;
}

/** Whoever is signed in from here on; nobody without an id. */
export const beSignedIn = (_id?: string) => (_id ? NativeStorage.setItem('user', { _id, name: 'Asha' }) : NativeStorage.removeItem('user'));
