/*
 * Takes one shared `SocketUtility` through a whole life on a faked connection: an opening that
 * fails, a second that works, messages sent too early, returns after a loss, and the removal of
 * listeners. The fake keeps handlers in `channel.listeners` and outgoing messages in
 * `channel.sent`, while `receive` plays the back end by calling the handlers. Rooms and handlers
 * carry over from step to step, so the order of the steps matters.
 */
import { expect, it, vi } from 'vitest';
import { SocketUtility } from './SocketUtility';

/** The back end's side: who listens to the connection, and what came through it. */
const channel = vi.hoisted(() => ({ listeners: [] as [string, (payload?: object) => void][], sent: [] as unknown[][], isDown: true }));
/**
 * `isDown` is read at each call, so the same mock can fail first and succeed later.
 */
const openSocket = vi.hoisted(() =>
  vi.fn(async () => {
    if (channel.isDown) throw new Error('The code of it did not come');
    return {
      on: (event: string, handler: () => void) => void channel.listeners.push([event, handler]),
      off(event: string, handler: () => void) {
        channel.listeners = channel.listeners.filter(([name, listener]) => name !== event || listener !== handler);
      },
      emit: (event: string, payload: object) => void channel.sent.push([event, payload]),
    };
  }),
);
vi.mock('../../platform/socket', () => ({ openSocket }));
const receive = (event: string, payload?: object) => {
  for (const [name, handler] of channel.listeners) if (name === event) handler(payload);
};
/**
 * The list is emptied between the two events, so what it returns was sent by the `connect` handler
 * alone.
 */
const comeBack = () => {
  receive('disconnect');
  channel.sent.length = 0;
  receive('connect');
  return channel.sent;
};

const JOIN = 'join_live_stream_room';
const [morning, evening] = [{ contentId: 'morning' }, { contentId: 'evening' }];

it('one connection says everything once, finds back into its rooms, and tells only who still listens', async () => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  const [own, other] = [vi.fn(), vi.fn()];
  SocketUtility.on('donation', own);
  SocketUtility.initializeSocket();
  await vi.waitFor(() => expect(console.error).toHaveBeenCalled());
  channel.isDown = false;
  // The failure cleared `opening`, so the first of these calls tries again and the other two find
  // that attempt under way: two openings in all.
  for (let times = 0; times < 3; times += 1) SocketUtility.initializeSocket();
  // Opening adds three handlers of its own; a fourth shows that the early `donation` handler was
  // attached too.
  await vi.waitFor(() => expect(channel.listeners.length).toBeGreaterThan(3));
  expect(openSocket).toHaveBeenCalledTimes(2);

  // What is said before it is up waits; a room that was left by then is none.
  SocketUtility.emit(JOIN, morning);
  SocketUtility.emit(JOIN, evening);
  SocketUtility.emit('leave_live_stream_room', morning);
  SocketUtility.emit('send_logout_request', { deviceId: 'old' });
  expect(channel.sent).toEqual([]);
  receive('connect');
  expect(channel.sent).toEqual([
    [JOIN, evening],
    ['send_logout_request', { deviceId: 'old' }],
  ]);
  // The same `contentId` is the same room, so this payload replaces the earlier one and a return
  // joins once.
  SocketUtility.emit(JOIN, { ...evening, sourceId: 'again' });
  expect(comeBack()).toEqual([[JOIN, { ...evening, sourceId: 'again' }]]);
  receive('disconnect');
  SocketUtility.emit('late', {});
  expect(comeBack()).toEqual([
    [JOIN, { ...evening, sourceId: 'again' }],
    ['late', {}],
  ]);
  SocketUtility.emit('join_room', { deviceId: 'mine' });
  SocketUtility.forget('join_room');
  expect(comeBack()).toHaveLength(1);
  SocketUtility.emit('leave_live_stream_room', evening);
  expect(channel.sent.at(-1)).toEqual(['leave_live_stream_room', evening]);
  expect(comeBack()).toEqual([]);

  // `own` is registered already, so 5 reaches it only once.
  SocketUtility.on('donation', own);
  SocketUtility.on('donation', other);
  receive('donation', { amount: 5 });
  SocketUtility.removeListener('donation', own);
  receive('donation', { amount: 7 });
  SocketUtility.removeListener('donation');
  receive('donation', { amount: 9 });
  expect([own.mock.calls, other.mock.calls]).toEqual([[[{ amount: 5 }]], [[{ amount: 5 }], [{ amount: 7 }]]]);
});
