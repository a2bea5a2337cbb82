import { setTimeout as wait } from 'node:timers/promises';
import type { ConfigurationRecord, ResponseEnvelope } from '../src/services/records';
import { configuration } from '../src/services/records/configuration';

export interface BackEnd {
  get<Data>(path: string, headers?: Record<string, string>): Promise<Data>;
  post<Data>(path: string, body: object, headers?: Record<string, string>): Promise<Data>;
  /** The configuration record of the app that the asked host belongs to. */
  configuration(): Promise<ConfigurationRecord>;
}

const PATIENCE = 5000;
/** Before a failed configuration is asked for again. */
const PAUSE = 200;
/** Anybody can make up a host: only so many are remembered. */
const HOSTS = 200;

/** What is remembered by host. The one that was renewed longest ago goes first. */
export class Remembered<Value> {
  private readonly values = new Map<string, Value>();

  get = (host: string) => this.values.get(host);

  set(host: string, value: Value) {
    this.values.delete(host);
    this.values.set(host, value);
    if (this.values.size > HOSTS) this.values.delete(this.values.keys().next().value!);
  }
}

/** The back end as the page server reaches it, asked in the name of the host that a visitor came to. */
export function createBackEnds(api: string): (host: string) => BackEnd {
  const lastGood = new Remembered<ConfigurationRecord>();

  return (host) => {
    async function ask<Data>(path: string, headers: Record<string, string>, body?: object): Promise<Data> {
      const reply = await fetch(api + path, {
        method: body ? 'POST' : 'GET',
        headers: { ...headers, 'x-forwarded-host': host, ...(body && { 'Content-Type': 'application/json' }) },
        body: body && JSON.stringify(body),
        signal: AbortSignal.timeout(PATIENCE),
      });
      if (!reply.ok) throw new Error(`${path.split('?')[0]} was answered with HTTP ${reply.status}.`);
      return ((await reply.json()) as ResponseEnvelope<Data>).data;
    }

    async function readConfiguration(): Promise<ConfigurationRecord> {
      const path = `yox-config/?domain=${encodeURIComponent(host.replace(/:\d+$/, ''))}`;
      const record = configuration(await ask(path, { 'x-consumer': 'web-app' }));
      if (!record) throw new Error('The configuration can not be read.');
      lastGood.set(host, record);
      return record;
    }

    return {
      get: (path, headers = {}) => ask(path, headers),
      post: (path, body, headers = {}) => ask(path, headers, body),
      async configuration() {
        try {
          return await readConfiguration();
        } catch (error) {
          // Without its configuration there is no app at all: an older one is better, and so is a moment's wait.
          const known = lastGood.get(host);
          if (known) return known;
          await wait(PAUSE);
          return readConfiguration().catch(() => Promise.reject(error));
        }
      },
    };
  };
}
