import type { IncomingMessage } from 'node:http';
import type { TLSSocket } from 'node:tls';

/** Where the caller reached us: a server in front names the host that it was asked for. */
export function originOf({ headers, socket }: IncomingMessage): string {
  const host = String(headers['x-forwarded-host'] ?? headers.host ?? 'localhost');
  const isSafe = (socket as TLSSocket).encrypted || headers['x-forwarded-proto'] === 'https';
  return `${isSafe ? 'https' : 'http'}://${/^[\w.:[\]-]+$/.test(host) ? host : 'localhost'}`;
}
