import type { ConfigurationRecord, ResponseEnvelope } from '../src/services/records';

export interface BackEnd {
  get<Data>(path: string, headers?: Record<string, string>): Promise<Data>;
  post<Data>(path: string, body: object, headers?: Record<string, string>): Promise<Data>;
  /** The configuration record of the app that the asked host belongs to. */
  configuration(): Promise<ConfigurationRecord>;
}

const PATIENCE = 10000;

/** The back end as the page server reaches it, asked in the name of the `host` that a visitor came to. */
export function createBackEnd(api: string, host: string): BackEnd {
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

  return {
    get: (path, headers = {}) => ask(path, headers),
    post: (path, body, headers = {}) => ask(path, headers, body),
    configuration: () =>
      ask(`yox-config/?domain=${encodeURIComponent(host.replace(/:\d+$/, ''))}`, { 'x-consumer': 'web-app' }),
  };
}
