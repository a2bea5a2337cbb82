import type { IncomingMessage } from 'node:http';
import { isLoopback } from './isLoopback';

const localName = /^(localhost|[\w-]+\.localhost|127(\.\d+){3}|\[::1\])(:\d+)?$/;
/** A server or a tunnel in front says so with one of these, whatever it makes of the host. */
const forwarded = /^(x-forwarded-.*|forwarded|x-real-ip|via)$/;
const isLocalPage = (origin: string) => URL.canParse(origin) && localName.test(new URL(origin).host);

/**
 * Whether a program or a page of this very machine asks. A strange page that its owner looks at, and whatever
 * a tunnel lets in, arrive from here as well: they are known by the names that they bring.
 */
export function isFromHere({ socket, headers }: IncomingMessage): boolean {
  const { host = '', origin } = headers;
  const isLocal = isLoopback(socket.remoteAddress) && !Object.keys(headers).some((name) => forwarded.test(name));
  return isLocal && localName.test(host) && (origin === undefined || isLocalPage(origin));
}
