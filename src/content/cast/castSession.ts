import { createSource } from '../../base/createSource';
import { eventBus } from '../../base/eventBus';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Toast } from '../../base/Toast';
import { usePicked } from '../../core/hooks/usePicked';
import { knownContent } from '../../core/utilities/knownContent';
import { cast } from '../../platform/cast';
import type { CastStatus } from '../../platform/cast/contract';
import type { ContentRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';

export interface CastSession extends Omit<CastStatus, 'playing'> {
  /** What this app has put on the television. */
  playing?: ContentRecord;
}

const session = createSource<CastSession>({ devices: [], connection: 'none' });
const set = (change: Partial<CastSession>) => session.set({ ...session.get(), ...change });

/** Of a film that was cast by an earlier run, the television knows only the title. */
function recordOf(film: CastStatus['playing']): ContentRecord | undefined {
  if (!film || film.id === session.get().playing?._id) return film && session.get().playing;
  return knownContent.find(film.id) ?? { _id: film.id, title: film.title };
}

/** Receivers are looked for as soon as a page wants to know of them, and for as long as the app runs. */
let isWatching = false;
function watch() {
  if (isWatching || !PlatformUtility.isNative()) return;
  isWatching = true;
  cast.watch(({ playing, ...status }) => set({ ...status, playing: recordOf(playing) }));
}

// A television may play since an earlier run, of which nobody has asked in this one.
eventBus.on('LOGOUT', () => {
  set({ playing: undefined });
  void attempt('error while ending the cast: ', () => cast.disconnect(true));
});

const source = {
  get: session.get,
  subscribe(listener: () => void) {
    watch();
    return session.subscribe(listener);
  },
};

async function attempt(failure: string, step: () => Promise<unknown>): Promise<boolean> {
  try {
    await step();
    return true;
  } catch (error) {
    console.error(failure, error);
    return false;
  }
}

export const castSession = {
  isConnected: () => session.get().connection === 'connected',

  /** Connects with the receiver, or stops it: what went on without the app, nobody here could end any more. */
  toggle: (deviceId: string) =>
    attempt('error inside connectToChromeCast: ', () =>
      session.get().device?.id === deviceId ? cast.disconnect(true) : cast.connect(deviceId),
    ),

  /** Puts the item on the television. Of a series that is one episode, whose id is `mediaId`. */
  async play(content: ContentRecord, mediaId = content.episodeId ?? content._id): Promise<boolean> {
    const isPlaying = await attempt('error while loading media: ', async () => {
      const address = await new SDKFactory().create('drives').getMediaAccessUrl(mediaId);
      if (!address) throw new Error('The item has no address to be played from.');
      await cast.load({ id: content._id, address, title: content.title });
    });
    if (isPlaying) set({ playing: content });
    else Toast.showWarning('This content can not be played on chromecast');
    return isPlaying;
  },

  async stop() {
    if (await attempt('error while stopping chromecast', cast.stop)) set({ playing: undefined });
  },
};

/** The app is taken down. */
export const endCast = async () =>
  void (session.get().connection !== 'none' && (await attempt('error while ending the cast: ', () => cast.disconnect(true))));

export const useCastSession = <Picked>(pick: (session: CastSession) => Picked) => usePicked(source, pick);
