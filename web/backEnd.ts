import { setTimeout as wait } from 'node:timers/promises';
import type { ConfigurationRecord, ResponseEnvelope } from '../src/services/records';
import { configuration } from '../src/services/records/configuration';
import { withoutTexts } from './pageRecord';
import { Remembered, Together } from './remembered';
import { report } from './report';

export interface BackEnd {
  get<Data>(path: string, headers?: Record<string, string>): Promise<Data>;
  post<Data>(path: string, body: object, headers?: Record<string, string>): Promise<Data>;
  /** The configuration record of the app that the asked host belongs to, without the texts of its pages. */
  configuration(): Promise<ConfigurationRecord>;
  /** The text of one of the customer's own pages; null when there is no such page. */
  pageText(key: string): Promise<string | null>;
  /** It keeps everybody waiting: what can be done without it should be. */
  isSilent(): boolean;
}

/** The back end has answered, and not with what was asked for. */
export class Refusal extends Error {
  constructor(
    path: string,
    readonly status: number,
  ) {
    super(`${path.split('?')[0]} was answered with HTTP ${status}.`);
  }
}

const PATIENCE = 5000;
/** So long a visitor waits for the newest configuration when an older one is at hand. */
const COURTESY = 500;
/** Before a failed configuration is asked for again. */
const PAUSE = 200;
/** Customers whose last configuration is remembered. Anybody can make up a host, but gets no configuration for it. */
const HOSTS = 5000;

interface Answer {
  record: ConfigurationRecord;
  /** With the texts. */
  whole: ConfigurationRecord;
}

/** The back end as the page server reaches it, asked in the name of the host that a visitor came to. */
export function createBackEnds(apiFor: (host: string) => string): (host: string) => BackEnd {
  const lastGood = new Remembered<ConfigurationRecord>(HOSTS);
  const questions = new Together<unknown>();
  const configurations = new Together<Answer>();

  return (host) => {
    const name = host.replace(/:\d+$/, '');
    const api = apiFor(name);

    async function send(path: string, headers: Record<string, string>, body?: string): Promise<unknown> {
      const reply = await fetch(api + path, {
        method: body ? 'POST' : 'GET',
        headers: { ...headers, 'x-forwarded-host': host, ...(body && { 'Content-Type': 'application/json' }) },
        body,
        signal: AbortSignal.timeout(PATIENCE),
      });
      if (!reply.ok) throw new Refusal(path, reply.status);
      return ((await reply.json()) as ResponseEnvelope<unknown>).data;
    }

    /** Only for what changes nothing there. */
    const ask = <Data>(path: string, headers: Record<string, string> = {}, body?: string) =>
      questions.ask(JSON.stringify([host, path, headers, body]), () => send(path, headers, body)) as Promise<Data>;

    const readConfiguration = () =>
      configurations.ask(host, async () => {
        try {
          const path = `yox-config/?domain=${encodeURIComponent(name)}`;
          const whole = configuration(await send(path, { 'x-consumer': 'web-app' }));
          if (!whole) throw new Error(`There is none for ${host}.`);
          const record = withoutTexts(whole);
          lastGood.set(host, record);
          return { record, whole };
        } catch (error) {
          report('No configuration:', error, `${name} from ${api}`);
          throw error;
        }
      });

    return {
      isSilent: () => configurations.ageOf(host) >= COURTESY,
      get: ask,
      post: (path, body, headers) => ask(path, headers, JSON.stringify(body)),
      async configuration() {
        const newest = readConfiguration().then(({ record }) => record);
        // Without its configuration there is no app at all: an older one is better, and so is a moment's wait.
        const known = lastGood.get(host);
        if (known) {
          const left = Math.max(0, COURTESY - configurations.ageOf(host));
          return Promise.race([newest.catch(() => known), wait(left, known, { ref: false })]);
        }
        return newest.catch(async () => {
          await wait(PAUSE);
          return (await readConfiguration()).record;
        });
      },
      async pageText(key) {
        const { record, whole } = await readConfiguration();
        const entries = whole as unknown as Record<string, unknown>;
        return (record as unknown as Record<string, unknown>)[key] === true ? String(entries[key]) : null;
      },
    };
  };
}
