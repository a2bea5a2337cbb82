import type { IncomingMessage, Server } from 'node:http';

/** What the offer itself consists of. */
const OFFER = ['connection', 'upgrade', 'http2-settings'];

const isWebSocket = ({ headers }: IncomingMessage) => headers.upgrade?.toLowerCase() === 'websocket';

/**
 * Some programs offer a newer protocol with their first request and would take an ordinary answer. Once anybody listens for
 * web sockets, Node hands all such requests over and answers none: they are read again here, without the offer.
 */
export function declineNewerProtocols(server: Server) {
  // Newer Nodes ask first, and then answer the others themselves.
  Object.assign(server, { shouldUpgradeCallback: isWebSocket });
  server.on('upgrade', (request, socket, body) => {
    if (isWebSocket(request)) return;
    const { method, url, rawHeaders } = request;
    const lines = [`${method} ${url} HTTP/1.1`];
    for (let at = 0; at < rawHeaders.length; at += 2) {
      if (!OFFER.includes(rawHeaders[at]!.toLowerCase())) lines.push(`${rawHeaders[at]}: ${rawHeaders[at + 1]}`);
    }
    socket.unshift(Buffer.concat([Buffer.from(`${lines.join('\r\n')}\r\n\r\n`, 'latin1'), body]));
    server.emit('connection', socket);
  });
}
