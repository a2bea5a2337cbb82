import type { OpenSocket, SocketConnection } from './contract';

export const openSocket: OpenSocket = async (address, path) => {
  const { io } = await import('socket.io-client');
  // The address may carry a path ("/api/"), which the library would take for a namespace.
  const { origin } = new URL(address);
  return io(origin, { path, transports: ['websocket', 'polling'] }) as SocketConnection;
};
