/*
 * Runs the demo back end behind a real HTTP server on the local machine and gives tests a small
 * client for it. `signIn` goes through `ask`, and the token it yields is passed back to `ask` by
 * the caller. Demo and server live until `close`; `reset` serves tests that share them.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { appHeaders, appRequest } from '../src/services/base/appRequest';
import { createDemo } from './server';
import { ids, tinySeed } from './tinySeed';

/** Whatever came over the wire: the tests say what they expect of it. */
type Json = ReturnType<typeof JSON.parse>;

interface TestReply {
  status: number;
  /** The whole body. */
  body: Json;
  data: Json;
  /**
   * Taken from `status.code` inside the body, apart from the HTTP status above.
   */
  code: number;
}

/** A demo on a free port, with the small seed. */
export async function startTestDemo() {
  const demo = createDemo({ seed: tinySeed });
  const server = createServer(async (request, response) => {
    // A falsy result means that the demo left the request unanswered; without this 404 the
    // caller's `fetch` would hang.
    if (!(await demo.handle(request, response))) response.writeHead(404).end();
  });
  const sockets = demo.attachSocket(server);
  // Port 0 lets the system choose, so the origin can be read only after listening has begun.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  /** `visitor` is an address that a server in front tells of. */
  async function ask(
    method: string,
    path: string,
    { body, token, visitor }: { body?: unknown; token?: string; visitor?: string } = {},
  ): Promise<TestReply> {
    // An absent or empty value spreads to nothing, so no header is sent for it.
    const sender = { ...(token && { authorization: token }), ...(visitor && { 'x-forwarded-for': visitor }) };
    const own = { 'content-type': 'application/json', ...appHeaders(ids.app, 'web'), ...sender };
    // `ott/users/login` becomes `/api/ott/users/login`; a path with a leading slash is taken from
    // the origin as it is.
    const address = path.startsWith('/') ? path : `/api/${path}`;
    const { url, headers } = appRequest(origin + address, ids.app, own);
    const reply = await fetch(url, { method, headers, body: body === undefined ? undefined : JSON.stringify(body) });
    const text = await reply.text();
    // An empty reply leaves body, data and code undefined, while text that is not JSON throws.
    const parsed = text ? JSON.parse(text) : undefined;
    return { status: reply.status, body: parsed, data: parsed?.data, code: parsed?.status?.code };
  }

  async function signIn(name: string): Promise<{ token: string; deviceId: string }> {
    const { data } = await ask('POST', 'ott/users/login', { body: { username: `${name}@example.com`, password: 'secret1' } });
    return data;
  }

  // In socket.io, `close` also closes the HTTP server that it is attached to.
  return { origin, ask, signIn, reset: demo.reset, demo, close: () => sockets.close() };
}
