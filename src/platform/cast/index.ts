import { requireOptionalNativeModule } from 'expo';
import type { MediaStatus } from 'react-native-google-cast';
import type { Cast, CastStatus } from './contract';

const library = () => import('react-native-google-cast');

/** On Android the library can't be told to look for receivers. An iPhone's can, and has no such module. */
const discovery = requireOptionalNativeModule<{ start(): Promise<void> }>('CastDiscovery');

async function currentSession() {
  const { default: GoogleCast } = await library();
  const session = await GoogleCast.getSessionManager().getCurrentCastSession();
  if (!session) throw new Error('There is no receiver.');
  return session;
}

/** One that has ended stays on the receiver, idle. */
function filmOf(status: MediaStatus | null | undefined): CastStatus['playing'] {
  const { mediaInfo, playerState } = status ?? {};
  if (!mediaInfo?.contentId || !playerState || playerState === 'idle') return undefined;
  return { id: mediaInfo.contentId, title: mediaInfo.metadata?.title ?? '' };
}

/** Every event of a session that can change what it is connected with. */
async function follow(listener: (status: CastStatus) => void, ends: (() => void)[]) {
  discovery?.start().catch((error) => console.error('Nobody looks for receivers:', error));
  const { default: GoogleCast, CastState, RemoteMediaClient } = await library();
  const receivers = GoogleCast.getDiscoveryManager();
  const sessions = GoogleCast.getSessionManager();

  const tell = async () => {
    const [found, state, session] = await Promise.all([
      receivers.getDevices(),
      GoogleCast.getCastState(),
      sessions.getCurrentCastSession(),
    ]);
    // A receiver that has just been reached can't be asked yet, and tells by itself.
    const film = await session?.client.getMediaStatus().catch(() => null);
    const device = await session?.getCastDevice();
    // A receiver may be found on several roads; the last entry is the newest.
    const devices = new Map(found.map(({ deviceId, friendlyName }) => [deviceId, { id: deviceId, name: friendlyName }]));
    listener({
      devices: [...devices.values()],
      connection: state === CastState.CONNECTED ? 'connected' : state === CastState.CONNECTING ? 'connecting' : 'none',
      device: device ? { id: device.deviceId, name: device.friendlyName } : undefined,
      playing: filmOf(film),
    });
  };
  const news = () => void tell().catch((error) => console.error('The receivers could not be read:', error));
  const subscriptions = [
    receivers.onDevicesUpdated(news),
    GoogleCast.onCastStateChanged(news),
    new RemoteMediaClient().onMediaStatusUpdated(news),
  ];
  ends.push(...subscriptions.map((subscription) => () => subscription.remove()));

  if (!(await receivers.isRunning())) await receivers.startDiscovery();
  news();
}

export const cast = {
  watch(listener) {
    const ends: (() => void)[] = [];
    let isOver = false;
    follow((status) => !isOver && listener(status), ends).catch((error) => console.error('No receivers are looked for:', error));
    return () => {
      isOver = true;
      ends.forEach((end) => end());
    };
  },

  async connect(deviceId) {
    const { default: GoogleCast } = await library();
    await GoogleCast.getSessionManager().startSession(deviceId);
  },

  async disconnect(stopsReceiver) {
    const { default: GoogleCast } = await library();
    await GoogleCast.getSessionManager().endCurrentSession(stopsReceiver);
  },

  async load({ id, address, title }) {
    const { client } = await currentSession();
    await client.loadMedia({
      autoplay: true,
      mediaInfo: { contentUrl: address, contentId: id, contentType: 'video/*', metadata: { type: 'generic', title } },
    });
  },

  stop: async () => (await currentSession()).client.stop(),
} satisfies Cast;
