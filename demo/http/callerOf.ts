import type { IncomingMessage } from 'node:http';
import { isLoopback } from './isLoopback';

/**
 * Where a request comes from. To a server in front, on this machine, all visitors come through itself: it adds the one it heard to
 * the end of a list, whose beginning the visitor may have written.
 */
export function callerOf({ socket, headers }: IncomingMessage): string {
  const { remoteAddress = '' } = socket;
  const told = String(headers['x-forwarded-for'] ?? '')
    .split(',')
    .at(-1)!
    .trim();
  return (isLoopback(remoteAddress) && told) || remoteAddress;
}
