import { network } from '../network';
import type { SocketConnection } from './contract';

const PAUSE = 3000;

/** One connection, which finds its way back by itself. */
export async function connect(address: string, path: string) {
  const { io } = await import('socket.io-client');
  // The address may carry a path ("/api/"), which the library would take for a namespace.
  const { origin } = new URL(address);
  const socket = io(origin, { path, transports: ['websocket', 'polling'] });
  // The library comes back by itself, except when the back end has closed the connection, as it does when it restarts.
  socket.on('disconnect', (reason) => {
    if (reason === 'io server disconnect') setTimeout(() => socket.connect(), PAUSE);
  });
  // Its pauses grow while nothing can be reached, and a connection that died with the network looks alive for most of a minute.
  let wasLost = false;
  network.watch((isConnected) => {
    if (isConnected && wasLost) socket.disconnect().connect();
    wasLost = !isConnected;
  });
  return socket as SocketConnection & Pick<typeof socket, 'connect' | 'disconnect'>;
}
