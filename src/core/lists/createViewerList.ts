import { focusManager } from '@tanstack/react-query';
import { eventBus } from '../../base/eventBus';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';

interface ViewerListOptions {
  _id: 'continue_watching' | 'watch_later';
  name: string;
  /** The signed-in user's list; nothing when nobody is signed in or the back end refused. */
  load(): Promise<PlaylistRecord | undefined>;
  /** The same at the start, which may have asked already. */
  loadFirst?(): Promise<PlaylistRecord | undefined>;
}

/** One of the signed-in user's own lists, held for the whole app and outside React. */
export function createViewerList({ _id, name, load, loadFirst = load }: ViewerListOptions) {
  let playlist: PlaylistRecord = { _id, name, content: [] };
  const listeners = new Set<() => void>();
  /** Counts what was asked, so that an answer from before a removal or a sign-out is not shown after it. */
  let turn = 0;
  let hasCome = false;
  /** How high the list's row was when it was last drawn on this device: its place is kept until the list comes. */
  let room = 0;

  const tell = () => listeners.forEach((listener) => listener());

  function set(next: PlaylistRecord) {
    playlist = next;
    tell();
  }

  function keepRoom(height: number) {
    if (height === room) return;
    room = height;
    void (height ? NativeStorage.setItem(_id, height) : NativeStorage.removeItem(_id));
  }

  /** Whether the back end told it. A failure leaves the list as it was. */
  async function fetch(ask = load): Promise<boolean> {
    const asked = ++turn;
    try {
      const answer = await ask();
      if (!Array.isArray(answer?.content)) return false;
      if (asked === turn) set(answer);
      return true;
    } catch (error) {
      console.error(`error while fetching ${name}: `, error);
      return false;
    } finally {
      hasCome = true;
      if (!playlist.content.length) keepRoom(0);
      tell();
    }
  }

  function empty() {
    turn++;
    keepRoom(0);
    if (playlist.content.length) set({ ...playlist, content: [] });
  }

  return {
    get: () => playlist,
    set,
    fetch: () => fetch(),
    /** What to keep free for the row while nobody knows whether there will be one. */
    awaitedRoom: () => (hasCome ? 0 : room),
    keepRoom,

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    find: (id: string) => playlist.content.find((item) => item._id === id),

    /** Puts the item first. */
    put(item: ContentRecord) {
      turn++;
      set({ ...playlist, content: [item, ...playlist.content.filter(({ _id }) => _id !== item._id)] });
    },

    /** Gives the list without the item. */
    drop(id: string) {
      turn++;
      if (playlist.content.some((item) => item._id === id)) {
        set({ ...playlist, content: playlist.content.filter((item) => item._id !== id) });
      }
      return playlist;
    },

    /** Follows the session from now on; the returned operation ends that. */
    follow() {
      void NativeStorage.getItem(_id).then((height) => {
        if (hasCome || typeof height !== 'number') return;
        room = height;
        tell();
      });
      void fetch(loadFirst);
      const unsubscribe = [
        eventBus.on('LOGIN', () => void fetch()),
        eventBus.on('LOGOUT', empty),
        // Another tab or device may have changed it.
        focusManager.subscribe((isFocused) => isFocused && void fetch()),
      ];
      return () => unsubscribe.forEach((end) => end());
    },
  };
}
