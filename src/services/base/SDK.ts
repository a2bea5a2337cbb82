import { AppConstants } from '../../base/AppConstants';
import { eventBus } from '../../base/eventBus';
import { PlatformUtility } from '../../base/PlatformUtility';
import { absoluteAddress, settings } from '../../base/settings';
import { inBrowser, platformName } from '../../platform/target';
import { getBaseAPIUrl, setMultiRegionalDomain, webEnvironment } from '../environment/webEnvironment';
import type { FailedReply, ResponseEnvelope } from '../records';
import type { Reader } from '../records/readers';
import { appHeaders, appRequest } from './appRequest';
import { clock } from './clock';
import { getCountryFromIp } from './country';
import { http, RETRIES, type HttpReply, type HttpRequest } from './http';
import { MultiRegionHandler } from './MultiRegionHandler';
import { pathPart } from './pathPart';
import { codeOf, confirmed, dataOf, type Reply } from './reply';
import { stay } from './stay';

export type Verb = 'get' | 'post' | 'put' | 'delete';

export interface SDKRequest {
  verb?: Verb;
  /** Follows the client's service word. A list is joined by "/", each part encoded. */
  path?: string | (string | number | undefined)[];
  /** Values are encoded; missing ones are left out. */
  query?: Record<string, string | number | boolean | null | undefined>;
  body?: unknown;
  headers?: Record<string, string>;
  /** How often a failure is tried again and how long one try may take, where the usual does not fit. */
  sending?: Pick<HttpRequest, 'retries' | 'timeout' | 'outlivesPage'>;
}

const toPath = (path: SDKRequest['path'] = '') => (typeof path === 'string' ? path : path.map(pathPart).join('/'));

function toQuery(query: SDKRequest['query'] = {}) {
  const given = Object.entries(query).filter(([, value]) => value !== undefined && value !== null);
  return given.map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`).join('&');
}

/**
 * The base of every back-end client: it knows where the back end is, as whom to ask, and what counts as an
 * answer. `request` never fails: it resolves with the reply's body, with a `FailedReply` for an HTTP status
 * outside 200 to 299, with nothing when no reply came, and with an empty list when nothing could be sent.
 * `read` and `write` fail where there is no answer to go by.
 */
export class SDK {
  /** One record for all clients: who signs in, signs in everywhere. Each client that is made writes the app's own into it. */
  static headers: Record<string, string> = {
    'Content-Type': 'application/json',
    'x-consumer': PlatformUtility.isWeb() ? 'web' : 'phone',
  };

  xresource: string;
  baseUrl: string = absoluteAddress(settings.api.development);
  appId = '';

  /** Names the client's service word. */
  constructor(xresource: string) {
    this.xresource = xresource;
    this.init(xresource);
  }

  init(xresource: string) {
    if (PlatformUtility.isWeb()) {
      if (!webEnvironment.apiBaseUrl && inBrowser) {
        webEnvironment.apiBaseUrl = setMultiRegionalDomain(getBaseAPIUrl(window.location.hostname));
      }
      this.appId = webEnvironment.appId;
      this.baseUrl = webEnvironment.apiBaseUrl + xresource;
    } else {
      this.appId = AppConstants.appId;
      this.baseUrl = AppConstants.apiBaseUrl + xresource;
    }
    Object.assign(SDK.headers, appHeaders(this.appId, platformName));
    void this.setRegionalDomain();
  }

  /** Every later request acts as the owner of the token. An empty one changes nothing. */
  static setAuthorization(token?: string | null) {
    if (!token || token === SDK.headers.authorization) return;
    SDK.headers.authorization = token;
    stay.end();
  }

  /** After a sign-out nobody is asked for any more. */
  static clearAuthorization() {
    if (!SDK.headers.authorization) return;
    delete SDK.headers.authorization;
    stay.end();
  }

  /** The way that clients send: every typed or named value is encoded. */
  request<Body = unknown>({ verb, path, query, body, headers, sending }: SDKRequest): Promise<Body> {
    const queryText = toQuery(query);
    return this.makeCall<Body>(verb ?? 'get', body, toPath(path) + (queryText && `?${queryText}`), headers, sending);
  }

  /**
   * What the back end holds: the reply's payload in the shape that it ought to have, nothing when it refused. It fails
   * when no reply came.
   */
  async read<Data>(request: SDKRequest, shape: Reader<Data>): Promise<Data | undefined> {
    // Some questions are sent as a POST. They too may be asked twice.
    const reply = await this.request<Reply>({ ...request, sending: { retries: RETRIES, ...request.sending } });
    // One in trouble has not said that there is nothing.
    if (!reply || (codeOf(reply) ?? 0) >= 500) throw new Error('The back end did not answer.');
    return shape(dataOf(reply));
  }

  /** A change: resolves with the reply's payload once the back end has confirmed it, and fails otherwise. */
  async write<Data = unknown>(request: SDKRequest): Promise<Data> {
    return confirmed(await this.request<ResponseEnvelope<Data> | FailedReply | undefined>(request)).data;
  }

  async makeCall<Body = unknown>(
    verb: Verb,
    body?: unknown,
    path = '',
    headers: Record<string, string> = {},
    sending: SDKRequest['sending'] = {},
  ): Promise<Body> {
    const address = path ? `${this.baseUrl}/${path}` : this.baseUrl;
    // An absent id leaves its mark in the path; such a request could only hit something else.
    if (!this.appId || address.split('?')[0]!.includes('undefined')) return [] as Body;

    // A request acts for whoever was signed in when it was made, also when it ends that session.
    const shared = { ...SDK.headers };
    const request = appRequest(address, this.appId, { ...shared, ...headers }, await getCountryFromIp());
    try {
      const reply = await http({ ...request, method: verb, body: body === '' || body === null ? undefined : body, ...sending });
      // The page of a hotel or a proxy is no answer of the back end, whatever its status; an empty one neither.
      if (!reply.isJson) throw new Error(`${reply.status} without an answer`);
      clock.set(reply.headers.date);
      if (reply.ok) return reply.body as Body;
      // A letter in somebody else's name, or the answer to an earlier login, says nothing of this one.
      const asWhom = headers.authorization ?? shared.authorization;
      if (reply.status === 401 && asWhom && asWhom === SDK.headers.authorization) eventBus.emit('UNAUTHORIZED');
      logFailure(address, `${reply.status} ${reply.statusText}`);
      const failed: FailedReply = {
        status: reply.status,
        statusText: reply.statusText,
        data: reply.body,
        headers: reply.headers,
      };
      return failed as Body;
    } catch (error) {
      logFailure(address, (error as Error).message);
      return undefined as Body;
    }
  }

  get = <Body = unknown>(path?: string) => this.makeCall<Body>('get', undefined, path);
  getAll = <Body = unknown>(path?: string) => this.makeCall<Body>('get', undefined, path);
  post = <Body = unknown>(body: unknown, path?: string, headers?: Record<string, string>) =>
    this.makeCall<Body>('post', body, path, headers);
  put = <Body = unknown>(body: unknown, path?: string) => this.makeCall<Body>('put', body, path);
  delete = <Body = unknown>(path?: string) => this.makeCall<Body>('delete', undefined, path);

  /** A request to any address, without the app's headers and id. Resolves with the whole reply. */
  async makeGenericCall(url: string, method = 'get', body?: unknown, options: Partial<HttpRequest> = {}): Promise<HttpReply | undefined> {
    try {
      const reply = await http({ url, method, body, ...options });
      if (!reply.ok) throw new Error(`HTTP ${reply.status}`);
      return reply;
    } catch (error) {
      console.error('error while making general call', (error as Error).message);
      return undefined;
    }
  }

  getCountryFromIp = getCountryFromIp;

  /** Moves later requests of this client to the host nearest to the device. It never holds one back. */
  async setRegionalDomain() {
    // The web build's environment address is already the one to use.
    if (PlatformUtility.isWeb() || !this.baseUrl) return;
    try {
      const before = this.baseUrl;
      const nearest = await new MultiRegionHandler(before).timeZoneInstancesSwitcher();
      this.baseUrl = before.replace(new URL(before).host, nearest);
    } catch {
      // The address that stands goes on serving.
    }
  }
}

/** Queries and bodies carry codes, tokens and passwords: none of them belongs in a log. */
const logFailure = (url: string, reason: string) => console.error('logging the url: ', url.split('?')[0], reason);
