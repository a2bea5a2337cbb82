import { setTimeout as wait } from 'node:timers/promises';
import { appHeaders, appRequest } from '../src/services/base/appRequest';
import { http, type HttpRequest } from '../src/services/base/http';
import { codeOf, dataOf, isFailedReply } from '../src/services/base/reply';
import type { ConfigurationRecord, ResponseEnvelope } from '../src/services/records';
import { configuration } from '../src/services/records/configuration';
import { isOwnComputer } from './isOwnComputer';
import { withoutTexts } from './pageRecord';
import { bytesOf, Remembered, Together } from './remembered';
import { report } from './report';

export interface BackEnd {
  /** One word for all the ways to write this customer's host. */
  customer: string;
  /** Both ask as the app with this id does. Neither changes anything there. */
  get<Data>(path: string, appId: string): Promise<Data>;
  post<Data>(path: string, appId: string, body: object): Promise<Data>;
  /** The configuration record of the app that the asked host belongs to, without the texts of its pages. */
  configuration(): Promise<ConfigurationRecord>;
  /** The text of one of the customer's own pages; null when there is no such page. */
  pageText(key: string): Promise<string | null>;
  /** It keeps everybody waiting: what can be done without it should be. */
  isSilent(): boolean;
}

export interface BackEndOptions {
  /** The back end's base address for a web host, as this server reaches it, ending in "/". */
  api: (host: string) => string;
  /** The demo names addresses on the very host that a visitor came to. A real back end has its own, and is not told. */
  isDemo?: boolean;
}

/** The back end has answered, and not with what was asked for. */
export class Refusal extends Error {
  constructor(
    address: string,
    readonly status: number,
  ) {
    super(`${new URL(address).pathname} was answered with ${status}.`);
  }
}

const PATIENCE = 5000;
/** So long a visitor waits for the newest configuration when an older one is at hand. */
const COURTESY = 500;
/** Bytes of configurations that are remembered. */
const ROOM = 64 * 1024 * 1024;

interface Answer {
  record: ConfigurationRecord;
  /** With the texts. */
  whole: ConfigurationRecord;
}

async function send(request: HttpRequest): Promise<unknown> {
  const { ok, status, isJson, body } = await http({ ...request, timeout: PATIENCE, retries: 1 });
  if (!ok) throw new Refusal(request.url, status);
  if (!isJson) throw new Error(`${status} without an answer`);
  if (isFailedReply(body)) throw new Refusal(request.url, codeOf(body) ?? 0);
  return dataOf(body as ResponseEnvelope);
}

/** What whoever runs the server can do about a configuration that is missing. */
function remedyFor(error: unknown, domain: string): string {
  if (!(error instanceof Refusal) || error.status >= 500) return 'Is VANTOR_API_URL the address of the back end?';
  if (isOwnComputer(domain)) return 'Set VANTOR_DEFAULT_DOMAIN to the domain by which the back end knows the app.';
  return 'The back end has no app for this domain. It comes from the Host of the request, and for localhost from VANTOR_DEFAULT_DOMAIN.';
}

/** The back end as the page server reaches it, asked in the name of the host that a visitor came to. */
export function createBackEnds({ api: apiFor, isDemo }: BackEndOptions): (host: string) => BackEnd {
  const lastGood = new Remembered<string>(ROOM, bytesOf);
  const questions = new Together<unknown>(PATIENCE);
  const configurations = new Together<Answer>(PATIENCE);

  return (host) => {
    const domain = host.replace(/:\d+$/, '');
    const api = apiFor(domain);
    // Anybody can make up a port.
    const customer = isDemo ? host : domain;
    const visitor: Record<string, string> = isDemo ? { 'x-forwarded-host': host } : {};

    const ask = <Data>(path: string, appId: string, body?: object) =>
      questions.ask(JSON.stringify([customer, appId, path, body]), () => {
        const headers = { 'Content-Type': 'application/json', ...appHeaders(appId, 'web'), ...visitor };
        return send({ ...appRequest(api + path, appId, headers), method: body ? 'POST' : 'GET', body });
      }) as Promise<Data>;

    const readConfiguration = () =>
      configurations.ask(customer, async () => {
        try {
          const url = `${api}yox-config/?domain=${encodeURIComponent(domain)}`;
          const whole = configuration(await send({ url, headers: { 'x-consumer': 'web-app', ...visitor } }));
          if (!whole) throw new Refusal(url, 404);
          const record = withoutTexts(whole);
          lastGood.set(customer, JSON.stringify(record));
          return { record, whole };
        } catch (error) {
          report('No configuration:', error, `${domain} from ${api}`, remedyFor(error, domain));
          throw error;
        }
      });

    return {
      customer,
      isSilent: () => configurations.ageOf(customer) >= COURTESY,
      get: ask,
      post: ask,
      async configuration() {
        const newest = readConfiguration().then(({ record }) => record);
        const known = lastGood.get(customer);
        if (!known) return newest;
        // Without its configuration there is no app at all: an older one is better.
        const left = Math.max(0, COURTESY - configurations.ageOf(customer));
        const inTime = await Promise.race([newest.catch(() => undefined), wait(left, undefined, { ref: false })]);
        return inTime ?? (JSON.parse(known) as ConfigurationRecord);
      },
      async pageText(key) {
        const { record, whole } = await readConfiguration();
        const entries = whole as unknown as Record<string, unknown>;
        return (record as unknown as Record<string, unknown>)[key] === true ? String(entries[key]) : null;
      },
    };
  };
}
