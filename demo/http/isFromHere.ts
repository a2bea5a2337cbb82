import type { IncomingMessage } from 'node:http';

const localName = /^(localhost|[\w-]+\.localhost|127(\.\d+){3}|\[::1\])(:\d+)?$/;
const isLocalPage = (origin: string) => URL.canParse(origin) && localName.test(new URL(origin).host);

/**
 * Whether a program or a page of this very machine asks. A strange page that its owner looks at, and whatever
 * a tunnel lets in, arrive from here as well: they are known by the names that they bring.
 */
export function isFromHere({ socket, headers }: IncomingMessage): boolean {
  const { host = '', origin } = headers;
  const isLocal = /^(::1|(::ffff:)?127\.)/.test(socket.remoteAddress ?? '');
  return isLocal && localName.test(host) && (origin === undefined || isLocalPage(origin));
}
