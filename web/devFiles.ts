import { request as ask, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { Socket } from 'node:net';

/** Hands what belongs to the bundler over to it: code as it is edited, and the news of each edit. */
export function devFiles(port: number) {
  const forward = (request: IncomingMessage) =>
    ask({ host: '127.0.0.1', port, path: request.url, method: request.method, headers: request.headers });

  return {
    serve(request: IncomingMessage, response: ServerResponse) {
      const onward = forward(request);
      onward.on('response', (reply) => {
        response.writeHead(reply.statusCode ?? 502, reply.headers);
        reply.pipe(response);
      });
      onward.on('error', () => void response.writeHead(502).end('The bundler does not answer.'));
      request.pipe(onward);
    },

    /** Edits are announced over a socket; the demo's own socket stays with the demo. */
    attach(server: Server) {
      server.on('upgrade', (request: IncomingMessage, socket: Socket, head: Buffer) => {
        if (request.url?.startsWith('/msockets/')) return;
        const onward = forward(request);
        onward.on('upgrade', (reply, other, otherHead) => {
          const headers = Object.entries(reply.headers).map(([name, value]) => `${name}: ${String(value)}\r\n`);
          socket.write(`HTTP/1.1 101 Switching Protocols\r\n${headers.join('')}\r\n`);
          other.write(head);
          socket.write(otherHead);
          other.pipe(socket).pipe(other);
          other.on('error', () => socket.destroy());
        });
        onward.on('error', () => socket.destroy());
        socket.on('error', () => onward.destroy());
        onward.end();
      });
    },

    template: async () => (await fetch(`http://127.0.0.1:${port}/`, { headers: { accept: 'text/html' } })).text(),
  };
}
