import { expect, it, vi } from 'vitest';
import type { CastStatus } from './contract';

type Device = { deviceId: string; friendlyName: string };
type Film = { playerState: string; mediaInfo: { contentId: string; metadata: { title: string } } };

/** A phone beside televisions, of which it hears when something changes there. */
const home = vi.hoisted(() => ({
  found: [] as Device[],
  device: undefined as Device | undefined,
  film: null as Film | null,
  isLooking: false,
  isWoken: false,
  isConnecting: false,
  takesFilms: true,
  listeners: new Set<() => void>(),
}));
vi.mock('expo', () => ({ requireOptionalNativeModule: () => ({ start: async () => void (home.isWoken = true) }) }));
vi.mock('react-native-google-cast', () => {
  // All events share one set, so calling its members stands for any kind of change. An ended watch
  // must leave it empty.
  const listen = (listener: () => void) => (home.listeners.add(listener), { remove: () => home.listeners.delete(listener) });
  const client = {
    async getMediaStatus() {
      // A receiver with no film yet rejects the question; the status must then arrive without
      // `playing` instead of failing.
      if (!home.film) throw new Error('It can not be asked yet.');
      return home.film;
    },
    async loadMedia({ mediaInfo, autoplay }: Film & { autoplay: boolean }) {
      if (!home.takesFilms) throw new Error('It does not play that.');
      home.film = { playerState: autoplay ? 'playing' : 'paused', mediaInfo };
    },
    // The film stays there as idle, so the module has to recognise by its state that nothing
    // plays.
    stop: async () => void (home.film!.playerState = 'idle'),
  };
  const manager = {
    getDevices: async () => home.found,
    onDevicesUpdated: listen,
    isRunning: async () => home.isLooking,
    startDiscovery: async () => void (home.isLooking = true),
    getCurrentCastSession: async () => (home.device ? { client, getCastDevice: async () => home.device } : null),
    async startSession(id: string) {
      // An unknown id leaves no device behind, and so no session either.
      home.device = home.found.find(({ deviceId }) => deviceId === id);
      if (!home.device) throw new Error('It has been switched off.');
    },
    async endCurrentSession(stops: boolean) {
      home.device = undefined;
      if (stops) home.film = null;
    },
  };
  return {
    default: {
      getDiscoveryManager: () => manager,
      getSessionManager: () => manager,
      getCastState: async () => (home.isConnecting ? 'connecting' : home.device ? 'connected' : 'notConnected'),
      onCastStateChanged: listen,
    },
    CastState: { CONNECTED: 'connected', CONNECTING: 'connecting' },
    RemoteMediaClient: class {
      onMediaStatusUpdated = listen;
    },
  };
});

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

it('a film goes to the television that was chosen, and the app hears what happens there until it stops looking', async () => {
  const { cast } = (await import(PHONE)) as typeof import('./index');
  let status: CastStatus | undefined;
  const end = cast.watch((now) => (status = now));
  // Reading the receivers takes several promises, so the expected status is waited for, not
  // checked at once.
  const becomes = async (expected: CastStatus) => {
    home.listeners.forEach((tell) => tell());
    await vi.waitFor(() => expect(status).toEqual(expected));
  };
  await vi.waitFor(() => expect([home.isWoken, home.isLooking, status]).toEqual([true, true, { devices: [], connection: 'none' }]));

  const devices = [
    { id: 'tv1', name: 'Kitchen' },
    { id: 'tv2', name: 'Living room' },
  ];
  // One is found on two roads, and has been renamed.
  home.found = [
    { deviceId: 'tv1', friendlyName: 'Old name' },
    { deviceId: 'tv1', friendlyName: 'Kitchen' },
    { deviceId: 'tv2', friendlyName: 'Living room' },
  ];
  // Entries are keyed by id and the later one wins: tv1 keeps its first place but is called
  // Kitchen, so three finds give two devices.
  await becomes({ devices, connection: 'none' });
  // Without a device there is no session, and loading fails before any film is sent.
  await expect(cast.load({ id: 'a', address: 'https://films.example/a', title: 'Film' })).rejects.toThrow('no receiver');

  home.isConnecting = true;
  await becomes({ devices, connection: 'connecting' });
  home.isConnecting = false;
  await expect(cast.connect('tv3')).rejects.toThrow('switched off');
  await cast.connect('tv2');
  await becomes({ devices, connection: 'connected', device: devices[1] });
  await cast.load({ id: 'a', address: 'https://films.example/a', title: 'Film' });
  await becomes({ devices, connection: 'connected', device: devices[1], playing: { id: 'a', title: 'Film' } });
  expect(home.film!.playerState).toBe('playing');
  home.takesFilms = false;
  await expect(cast.load({ id: 'b', address: 'https://films.example/b', title: 'Other' })).rejects.toThrow('does not play');
  await cast.stop();
  // The idle film is no longer reported, while the connection stays.
  await becomes({ devices, connection: 'connected', device: devices[1] });

  // Playing again, so that the next step can show that disconnecting with false leaves the film on
  // the receiver.
  home.film!.playerState = 'playing';
  await cast.disconnect(false);
  await becomes({ devices, connection: 'none' });
  expect(home.film).not.toBeNull();
  // Starts a reading that is still under way when the watch ends. Its late result must not reach
  // the listener, so the status stays undefined after the pending promises have run.
  home.listeners.forEach((tell) => tell());
  status = undefined;
  end();
  await new Promise(setImmediate);
  expect([status, home.listeners.size]).toEqual([undefined, 0]);
});
