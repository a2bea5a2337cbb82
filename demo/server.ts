import type { IncomingMessage, Server as HttpServer, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { normalize } from 'node:path/posix';
import { setTimeout as wait } from 'node:timers/promises';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Server as SocketServer } from 'socket.io';
import { Accounts } from './accounts/accounts';
import { seed as catalogue } from './catalogue';
import { Control } from './control';
import { HostedPages } from './hosted/hostedPages';
import { Call, type Services } from './http/call';
import { callerOf } from './http/callerOf';
import { checkApp, checkFields, isByHand, WrongRequest } from './http/checkRequest';
import { isFromHere } from './http/isFromHere';
import { originOf } from './http/origin';
import { readable } from './http/readable';
import { readBody } from './http/readBody';
import { notFound, Reply, RequestError } from './http/reply';
import { createRouter } from './http/router';
import { sendFile } from './http/sendFile';
import { Library } from './library/library';
import { openedFile } from './library/playKeys';
import { LoginTickets } from './accounts/loginTickets';
import { routeFor } from './routes';
import { elsewhere, forTests } from './routes/elsewhere';
import type { Seed } from './seed';
import { Shop } from './shop/shop';
import { attachSocket, socketPath } from './socket';
import { DemoState } from './state';
import { Uploads } from './http/uploads';

interface DemoOptions {
  /** Makes the records of a fresh start. */
  seed?: () => Seed;
  /** Writes the answers, as `JSON.stringify` asks it. */
  replacer?: (name: string, value: unknown) => unknown;
  /** Beginning of every address in the answers, when it is not the host that was asked. */
  publicUrl?: string;
  /**
   * Opens the door by which tests steer the demo, to programs of this machine. It shows what viewers send, their tokens
   * among it: a demo that others can reach has none, since behind a server in front everybody may seem to be of this machine.
   */
  control?: boolean;
}

export interface Demo {
  /** Answers a request that is meant for the back end; false for every other. */
  handle(request: IncomingMessage, response: ServerResponse): Promise<boolean>;
  attachSocket(server: HttpServer): SocketServer;
  reset(): void;
  /** For a page that may sign its viewer in by name. */
  makeLoginTicket(username: string): string;
}

/** Bytes. Shorter answers fit into one packet as they are. */
const leastPacked = 1000;
const mediaFolder = join(__dirname, 'media/files');
/** The picture service stands before the whole address of a picture, which can only be one of ours. */
const pictureService = /^\/(q100-efalse-ptrue-fauto|w:\d+\/plain)(\/https?:\/[^/]+)?(?=\/)/;
/** Widths that pictures are kept in, besides the whole one. */
const keptWidths = [240, 480, 960];
const routeElsewhere = createRouter(elsewhere);
const routeForTests = createRouter(forTests);

/** First parts of the paths that are answered here. The rest belongs to the app's own pages. */
const rooms = new Set(['api', '__demo', 'media', 'uploads', 'embed6', 'hosted', 'gateway', 'country', 'DevOps', 'lookup', 'ip']);

/** Paths in records that belong to this server get the address under which it was reached. */
const ownAddresses = /"\/(media|embed6|uploads|hosted|w:\d+)(?=[/?])/g;

export function createDemo({ seed = catalogue, replacer, publicUrl, control: isSteered = true }: DemoOptions = {}): Demo {
  const state = new DemoState(seed);
  const accounts = new Accounts(state);
  const shop = new Shop(state);
  const files = new Uploads();
  const tickets = new LoginTickets();
  const services: Services = {
    state,
    accounts,
    shop,
    files,
    checkLoginTicket: (name, ticket) => tickets.check(name, ticket),
    makeLoginTicket: (name) => tickets.make(name),
  };
  const pages = new HostedPages(services);

  function reset(): void {
    state.reset();
    accounts.reset();
    shop.reset();
    files.reset();
  }

  const control = new Control(state, {
    reset,
    gateways: shop.gateways,
    takeIn: (user) => {
      accounts.takeIn(user);
      state.takeIn(user);
    },
  });

  async function send(response: ServerResponse, { httpStatus, body, type }: Reply, origin: string, write?: typeof replacer): Promise<void> {
    const json = () => JSON.stringify(body, write).replace(ownAddresses, `"${origin}/$1`);
    const text = Buffer.from(body === undefined ? '' : type ? String(body) : json());
    const isPacked =
      text.length > leastPacked && /\bgzip\b(?!\s*;\s*q=0(\.0*)?\s*(,|$))/.test(String(response.req.headers['accept-encoding']));
    const sent = isPacked ? await promisify(gzip)(text) : text;
    const head = text.length ? { 'Content-Type': type ?? 'application/json; charset=utf-8', 'Content-Length': sent.length } : {};
    response.writeHead(httpStatus, {
      'Cache-Control': 'no-store',
      Vary: 'Accept-Encoding',
      ...head,
      ...(isPacked && { 'Content-Encoding': 'gzip' }),
    });
    response.end(sent);
  }

  function callOf(request: IncomingMessage, url: URL, origin: string, params: Record<string, string>, body: unknown): Call {
    const { headers } = request;
    const country = String(headers['x-origin-country'] ?? 'none').split('\n')[0];
    const viewer = { user: accounts.ownerOf(headers.authorization), country: country === 'none' ? undefined : country };
    return new Call({
      params,
      query: url.searchParams,
      body: body && typeof body === 'object' && !Array.isArray(body) ? (body as Record<string, unknown>) : {},
      headers,
      address: callerOf(request),
      origin,
      library: new Library(state, viewer),
      services,
    });
  }

  async function answer(request: IncomingMessage, url: URL, origin: string): Promise<Reply> {
    const method = request.method ?? 'GET';
    const path = url.pathname.slice('/api/'.length);
    const body = method === 'GET' ? undefined : await readBody(request);
    const { headers } = request;
    if (isSteered)
      control.log({ method, path, query: Object.fromEntries(url.searchParams), headers, body, time: new Date().toISOString() });

    const fault = control.faultFor(method, path + url.search);
    if (fault?.delay) await wait(fault.delay);
    if (fault?.body !== undefined) return new Reply(fault.status ?? 200, fault.body);
    if (fault?.status) return new RequestError(fault.status, 'This failure was asked for').reply;

    const route = routeFor(method, path);
    if (!route) throw new WrongRequest(404, `No such request: ${method} ${path}`);
    const given = { headers, query: url.searchParams, body };
    // Tests hear of it all the same: it may have been the app.
    if (isByHand(given)) control.refuse(`${method} ${path}: it names no app`);
    else {
      checkApp(given, state.records.configuration._id);
      checkFields(given, route.takes);
    }
    const result = await route.handler(callOf(request, url, origin, route.params, body));
    return result instanceof Reply ? result : new Reply(200, { status: { code: 200, message: 'OK' }, data: result ?? null });
  }

  /** A picture that is kept in several widths is sent in the smallest that fills the asked one. */
  async function sendMedia(request: IncomingMessage, response: ServerResponse, path: string, width: number): Promise<boolean> {
    const name = normalize(readable(path)).replace(/^\/media\//, '');
    if (/^(\/|\.\.)|\\/.test(name)) return false;
    const file = openedFile(name, state.records.configuration.videoAppId);
    if (!file) throw new RequestError(403, 'This stream needs the key of its film');
    for (const kept of keptWidths.filter((kept) => kept >= width)) {
      if (await sendFile(request, response, join(mediaFolder, file.replace(/\.webp$/, `@${kept}.webp`)))) return true;
    }
    return sendFile(request, response, join(mediaFolder, file));
  }

  async function serve(request: IncomingMessage, response: ServerResponse, url: URL, origin: string, width: number): Promise<boolean> {
    const { pathname: path } = url;
    if (path.startsWith('/api/')) {
      await send(response, await answer(request, url, origin), origin, replacer);
      return true;
    }
    const maySteer = isSteered && isFromHere(request);
    if (path.startsWith('/__demo/')) {
      if (!maySteer) throw notFound('The door for tests opens only to this machine, and when the server was started with --control');
      const body = request.method === 'GET' ? undefined : await readBody(request, Infinity);
      await send(response, control.handle(request.method ?? 'GET', path.slice('/__demo/'.length), body), origin);
      return true;
    }
    if (path.startsWith('/media/')) return (await sendMedia(request, response, path, width)) || Promise.reject(notFound());
    if (path.startsWith('/uploads/')) return files.handle(request, response, url).then(() => true);
    const method = request.method ?? 'GET';
    const route = routeElsewhere(method, path) ?? (maySteer ? routeForTests(method, path) : undefined);
    if (route) {
      const body = method === 'GET' ? undefined : await readBody(request);
      const result = await route.handler(callOf(request, url, origin, route.params, body));
      await send(response, result instanceof Reply ? result : new Reply(200, result), origin);
      return true;
    }
    const body = path.startsWith('/hosted/') && request.method === 'POST' ? await readBody(request) : undefined;
    return pages.handle({ request, response, url, body });
  }

  return {
    async handle(request, response) {
      const { url: address = '' } = request;
      // The socket's own server goes by these letters, and would leave any other way to write them without an answer.
      if (address.startsWith(socketPath)) return true;
      // Meant for a server that passes requests on.
      if (!address.startsWith('/')) return false;
      const [path = '', query = ''] = address.split(/\?(.*)/s);
      const url = new URL(`http://demo${path.replace(/\/{2,}/g, '/')}?${query}`);
      const isPicture = pictureService.test(url.pathname);
      const width = Number(/^\/w:(\d+)\//.exec(url.pathname)?.[1] ?? Infinity);
      url.pathname = url.pathname.replace(pictureService, '');
      if (!isPicture && !rooms.has(url.pathname.split('/')[1]!)) return false;

      response.setHeader('Access-Control-Allow-Origin', '*');
      response.setHeader('Access-Control-Expose-Headers', '*');
      if (request.method === 'OPTIONS') {
        response.writeHead(204, {
          'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
          'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE, PATCH',
          'Access-Control-Max-Age': '7200',
        });
        response.end();
        return true;
      }

      const origin = publicUrl ?? originOf(request);
      try {
        if (await serve(request, response, url, origin, width)) return true;
        throw notFound();
      } catch (failure) {
        const hasGone = request.destroyed && !request.complete;
        if (!hasGone && !(failure instanceof RequestError)) console.error('The demo back end failed:', failure);
        const error = failure instanceof RequestError ? failure : new RequestError(500, 'Something went wrong');
        if (failure instanceof WrongRequest) control.refuse(`${request.method} ${request.url}: ${failure.message}`);
        if (response.headersSent) response.destroy();
        else await send(response, error.reply, origin);
        return true;
      }
    },
    attachSocket: (server) => attachSocket(server, accounts),
    reset,
    makeLoginTicket: (username) => tickets.make(username),
  };
}
