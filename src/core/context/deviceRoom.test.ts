/*
 * Plays the back end's part on a faked socket and checks when this device joins its room and how
 * it answers a request to sign out. The channel keeps its handlers from test to test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { eventBus } from '../../base/eventBus';
import { NativeStorage } from '../../services/store/NativeStorage';
import { dataStore } from './dataStore';
import { initializeSocket } from './deviceRoom';

/** The back end's side of the one connection. */
const channel = vi.hoisted(() => ({ handlers: [] as [string, (payload: object) => void][], sent: [] as [string, object][] }));
vi.mock('../../platform/socket', () => ({
  openSocket: async () => ({
    on: (event: string, handler: () => void) => void channel.handlers.push([event, handler]),
    off: () => undefined,
    emit: (event: string, payload: object) => void channel.sent.push([event, payload]),
  }),
}));
/**
 * Calls the handlers at once, but what they start may finish later, hence the waiting in the
 * tests.
 */
const receive = (event: string, payload = {}) =>
  channel.handlers.filter(([name]) => name === event).forEach(([, handler]) => handler(payload));

const logout = vi.hoisted(() => vi.fn());
vi.mock('../../services/session/signOut', () => ({ logout }));

beforeEach(() => {
  // Like a real sign-out, it empties the storage, which the later steps rely on to find no user.
  logout.mockReset().mockImplementation(() => NativeStorage.cleanDB());
});

it('joins no room while nobody is signed in', async () => {
  await initializeSocket();
  // Holds only while this test runs first, because nothing empties the handlers afterwards.
  expect(channel.handlers).toEqual([]);
});

it('signs this device out once, however often its user signed in and the connection came back', async () => {
  await NativeStorage.setItem('user', { _id: 'asha' });
  await NativeStorage.setItem('deviceId', 'mine');
  await initializeSocket();
  await initializeSocket();
  await vi.waitFor(() => expect(channel.handlers.length).toBeGreaterThan(2));
  receive('connect');
  receive('disconnect');
  receive('connect');
  const joined = channel.sent.filter(([event]) => event === 'join_room');
  // Two calls of initializeSocket and two connects make two joins, not four: one for each time the
  // connection came up.
  expect(joined).toHaveLength(2);
  expect(joined[1]![1]).toMatchObject({ deviceId: 'mine', userId: 'asha', source: 'web', sourceId: expect.stringMatching(/^\w{24}$/) });

  receive('logout_request_received', { deviceId: 'another' });
  expect(logout).not.toHaveBeenCalled();
  receive('logout_request_received', { deviceId: 'mine' });
  receive('logout_request_received', { deviceId: 'mine' });
  // The request for another device is passed over, and the repeated one for this device does
  // nothing more.
  expect(logout.mock.calls).toEqual([[true]]);

  // Nobody is left to be signed out, so the room is not joined any more.
  await vi.waitFor(async () => expect(await NativeStorage.getItem('user')).toBeNull());
  // Each try empties the record and reconnects, until a connect brings no join.
  await vi.waitFor(() => {
    channel.sent.length = 0;
    receive('disconnect');
    receive('connect');
    expect(channel.sent).toEqual([]);
  });
});

// The last column holds what the navigation is reset to: nothing, or home as the only route.
it.each([
  ['before the app was opened leaves its viewer where a link has led', false, []],
  ['meanwhile leads home', true, [{ index: 0, routes: [{ name: 'home' }] }]],
])('a login that was ended from afar %s', async (_when, isNew, steps) => {
  // Only the clock is faked; real timers keep running.
  vi.useFakeTimers({ toFake: ['Date'] });
  const reset = vi.fn();
  dataStore.navigationRef.current = { isReady: () => true, reset } as never;
  await NativeStorage.setItem('user', { _id: 'asha' });
  await NativeStorage.setItem('deviceId', 'mine');
  await initializeSocket();
  // Marks the login as one made while the app is open, which is the sole difference between the
  // two cases.
  if (isNew) eventBus.emit('LOGIN');
  receive('logout_request_received', { deviceId: 'mine' });
  await vi.waitFor(() => expect(logout).toHaveBeenCalled());
  expect(reset.mock.calls.flat()).toEqual(steps);
  vi.useRealTimers();
});
