import type { Server as HttpServer } from 'node:http';
import { Server, type Socket } from 'socket.io';
import type { Accounts } from './accounts/accounts';

export const socketPath = '/msockets/';

/** The app connects to the API base, whose path socket.io takes for a namespace. */
const spaces = ['/', '/api', '/api/'];

/** Bytes. Messages name an id. */
const longestMessage = 10_000;
/** Letters. A room is kept by the name that somebody chose for it. */
const longestId = 100;
/** An app is in that of its device and of the streams that are open. */
const mostRooms = 50;
/** Each weighs some thousand bytes, for most of a minute after it was last heard of. */
const mostApps = 5000;

/** Tells devices that they were signed out elsewhere, and viewers of a live stream of new donations. */
export function attachSocket(server: HttpServer, accounts: Accounts): Server {
  // It ends what else asks for another protocol and has no answer by then.
  const destroyUpgradeTimeout = 30000;
  const io = new Server(server, {
    path: socketPath,
    cors: { origin: true },
    serveClient: false,
    destroyUpgradeTimeout,
    maxHttpBufferSize: longestMessage,
    allowRequest: (_request, decide) => decide(null, io.engine.clientsCount < mostApps),
  });
  const tell = (room: string, event: string, message: object) => {
    for (const space of spaces) io.of(space).to(room).emit(event, message);
  };

  const welcome = (socket: Socket) => {
    /** Hands on the id that a message names. Whatever else somebody sends is dropped. */
    const hear = (event: string, name: string, act: (id: string) => void) =>
      socket.on(event, (message: unknown) => {
        const id: unknown = Object(message)[name];
        if (typeof id === 'string' && id && id.length <= longestId) act(id);
      });

    const join = (room: string) => socket.rooms.size < mostRooms && socket.join(room);

    hear('join_room', 'deviceId', (deviceId) => {
      join(`device ${deviceId}`);
      // It may have been signed out while it was away.
      if (!accounts.hasDevice(deviceId)) socket.emit('logout_request_received', { deviceId });
    });
    // Whoever asks must have ended that login first, which only its owner can.
    hear('send_logout_request', 'deviceId', (deviceId) => {
      if (!accounts.hasDevice(deviceId)) tell(`device ${deviceId}`, 'logout_request_received', { deviceId });
    });
    hear('join_live_stream_room', 'contentId', (contentId) => join(`stream ${contentId}`));
    hear('leave_live_stream_room', 'contentId', (contentId) => socket.leave(`stream ${contentId}`));
    hear('send_update_donation_request', 'contentId', (contentId) =>
      tell(`stream ${contentId}`, 'update_donations_request_received', { contentId }),
    );
  };
  for (const space of spaces) io.of(space).on('connection', welcome);
  return io;
}
