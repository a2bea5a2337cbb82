import type { Server as HttpServer } from 'node:http';
import { Server, type Socket } from 'socket.io';
import type { Accounts } from './accounts/accounts';

export const socketPath = '/msockets/';

/** The app connects to the API base, whose path socket.io takes for a namespace. */
const spaces = ['/', '/api', '/api/'];

interface Claim {
  deviceId?: unknown;
  contentId?: unknown;
}

const isId = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** Tells devices that they were signed out elsewhere, and viewers of a live stream of new donations. */
export function attachSocket(server: HttpServer, accounts: Accounts): Server {
  const io = new Server(server, { path: socketPath, cors: { origin: true }, serveClient: false });
  const tell = (room: string, event: string, message: object) => {
    for (const space of spaces) io.of(space).to(room).emit(event, message);
  };

  const welcome = (socket: Socket) => {
    socket.on('join_room', ({ deviceId }: Claim = {}) => {
      if (!isId(deviceId)) return;
      socket.join(`device ${deviceId}`);
      // It may have been signed out while it was away.
      if (!accounts.hasDevice(deviceId)) socket.emit('logout_request_received', { deviceId });
    });
    // Whoever asks must have ended that login first, which only its owner can.
    socket.on('send_logout_request', ({ deviceId }: Claim = {}) => {
      if (isId(deviceId) && !accounts.hasDevice(deviceId)) tell(`device ${deviceId}`, 'logout_request_received', { deviceId });
    });
    socket.on('join_live_stream_room', ({ contentId }: Claim = {}) => {
      if (isId(contentId)) socket.join(`stream ${contentId}`);
    });
    socket.on('leave_live_stream_room', ({ contentId }: Claim = {}) => {
      if (isId(contentId)) socket.leave(`stream ${contentId}`);
    });
    socket.on('send_update_donation_request', ({ contentId }: Claim = {}) => {
      if (isId(contentId)) tell(`stream ${contentId}`, 'update_donations_request_received', { contentId });
    });
  };
  for (const space of spaces) io.of(space).on('connection', welcome);
  return io;
}
