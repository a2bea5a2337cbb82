/*
 * Takes one fake socket through three kinds of loss and checks that it comes back from each. Like
 * the library's, its `connect` does nothing while it is connected, so `connections` counts only
 * real returns. It starts at one, for the connection that `io` itself opens.
 */
import { expect, it, vi } from 'vitest';
import { openSocket } from '.';

const back = vi.hoisted(() => {
  const listeners = new Map<string, (reason: string) => void>();
  const socket = {
    connected: true,
    connections: 1,
    on: (name: string, listener: (reason: string) => void) => void listeners.set(name, listener),
    connect() {
      if (!socket.connected) socket.connections += 1;
      socket.connected = true;
      return socket;
    },
    disconnect: () => ((socket.connected = false), socket),
  };
  return { socket, listeners, address: '' };
});
vi.mock('socket.io-client', () => ({ io: (address: string) => ((back.address = address), back.socket) }));

it('a connection comes back after a restart of the back end, a lost network, and a page that the browser has kept', async () => {
  vi.useFakeTimers();
  const { socket, listeners } = back;
  await openSocket('https://api.example/backend/', '/msockets/');
  // With its path it would be another room.
  expect(back.address).toBe('https://api.example');

  socket.connected = false;
  listeners.get('disconnect')!('io server disconnect');
  // 2900 ms and then 200 ms lie on either side of the pause of 3000 ms: no return before it, one
  // after.
  await vi.advanceTimersByTimeAsync(2900);
  expect(socket.connections).toBe(1);
  await vi.advanceTimersByTimeAsync(200);
  expect(socket.connections).toBe(2);

  const tell = (name: string, news = {}) => window.dispatchEvent(Object.assign(new Event(name), news));
  // It still looks alive.
  for (const name of ['online', 'offline', 'online', 'online']) tell(name);
  // Only the "online" that follows "offline" makes a new connection, from 2 to 3. The first and
  // the last come after no loss and must leave the socket alone.
  expect([socket.connected, socket.connections]).toEqual([true, 3]);

  tell('pagehide');
  expect(socket.connected).toBe(false);
  tell('pageshow', { persisted: false });
  expect(socket.connected).toBe(false);
  tell('pageshow', { persisted: true });
  expect(socket.connected).toBe(true);
  vi.useRealTimers();
});
