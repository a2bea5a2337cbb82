import { AppConstants } from '../../base/AppConstants';
import { PlatformUtility } from '../../base/PlatformUtility';
import { openSocket } from '../../platform/socket';
import type { SocketConnection } from '../../platform/socket/contract';
import { SDK } from '../base/SDK';
import { getBaseAPIUrl } from '../environment/webEnvironment';

/**
 * Requests that join a room, and what leaves it. The back end forgets rooms with the connection: joins are sent again,
 * and a leave that comes late would only take somebody out of a room that they have joined anew.
 */
const JOINS = new Map<string, { leave?: string }>(
  Object.entries({
    join_room: {},
    join_live_stream_room: { leave: 'leave_live_stream_room' },
  }),
);

type SocketHandler = (payload: never) => void;

/**
 * The app's one socket. Whoever needs it asks for it with `initializeSocket`; all share one connection,
 * which finds its way back by itself. Handlers and joined rooms belong to this object and outlive any
 * single connection.
 */
class WebSockets extends SDK {
  static initialized = false;
  socket: SocketConnection | undefined;

  private opening: Promise<void> | undefined;
  private handlers = new Map<string, Set<SocketHandler>>();
  private joined = new Map<string, { event: string; payload: unknown }>();
  private waiting: { event: string; payload: unknown }[] = [];

  constructor() {
    super('');
  }

  /** Asks for the connection and does not wait until it is up. */
  initializeSocket(): void {
    if (!this.opening) this.opening = this.open();
  }

  /** An event sent before the connection is up is delivered once it is. */
  emit(event: string, payload: object = {}): void {
    const message = { event, payload };
    const isJoin = JOINS.has(event);
    const left = [...JOINS].find(([, { leave }]) => leave === event)?.[0];
    if (isJoin) this.joined.set(JSON.stringify(roomOf(message)), message);
    if (left) this.joined.delete(JSON.stringify(roomOf({ event: left, payload })));
    if (WebSockets.initialized) this.socket?.emit(event, payload);
    else if (!isJoin && !left) this.waiting.push(message);
  }

  /** A connection that comes back joins the room no more. */
  forget(join: string): void {
    for (const [room, { event }] of this.joined) if (event === join) this.joined.delete(room);
  }

  on(event: string, handler: SocketHandler): void {
    const handlers = this.handlers.get(event) ?? new Set();
    this.handlers.set(event, handlers);
    if (handlers.has(handler)) return;
    handlers.add(handler);
    this.socket?.on(event, handler);
  }

  /** One handler of the event, or all of them. */
  removeListener(event: string, only?: SocketHandler): void {
    const handlers = this.handlers.get(event);
    for (const handler of only ? [only] : [...(handlers ?? [])]) {
      this.socket?.off(event, handler);
      handlers?.delete(handler);
    }
  }

  getBaseSocketURL(): string {
    // Feature environments have no channel of their own: they share that of production.
    return PlatformUtility.isWeb() ? getBaseAPIUrl(window.location.hostname.replace('.feature.', '.')) : AppConstants.apiBaseUrl;
  }

  private async open() {
    try {
      const socket = await openSocket(this.getBaseSocketURL(), '/msockets/');
      this.socket = socket;
      socket.on('connect', () => {
        console.log('=== socket connected ====');
        WebSockets.initialized = true;
        for (const { event, payload } of [...this.joined.values(), ...this.waiting.splice(0)]) {
          socket.emit(event, payload);
        }
      });
      socket.on('disconnect', () => {
        console.log('=== socket disconnected ====');
        WebSockets.initialized = false;
      });
      socket.on('error', (error: unknown) => console.error('socket error:', error));
      for (const [event, handlers] of this.handlers) {
        for (const handler of handlers) socket.on(event, handler);
      }
    } catch (error) {
      console.error('The socket could not be opened:', error);
      this.opening = undefined;
    }
  }
}

/** Joining again with a new `sourceId` is the same room. */
function roomOf({ event, payload }: { event: string; payload: unknown }) {
  const { deviceId, contentId } = payload as { deviceId?: string; contentId?: string };
  return [event, event === 'join_room' ? 'device' : (contentId ?? deviceId)];
}

export const SocketUtility = new WebSockets();
