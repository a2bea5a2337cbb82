import { eventBus } from '../../base/eventBus';
import type { ContentRecord, PlaylistRecord } from '../../services/records';

interface ViewerListOptions {
  _id: string;
  name: string;
  /** The signed-in user's list; nothing when nobody is signed in or the back end refused. */
  load(): Promise<PlaylistRecord | undefined>;
}

/** Nothing of the first screen waits for these lists. */
const START_DELAY = 500;

/** One of the signed-in user's own lists, held for the whole app and outside React. */
export function createViewerList({ _id, name, load }: ViewerListOptions) {
  let playlist: PlaylistRecord = { _id, name, content: [] };
  const listeners = new Set<() => void>();
  /** Counts what was asked, so that an answer from before a removal or a sign-out is not shown after it. */
  let turn = 0;

  function set(next: PlaylistRecord) {
    playlist = next;
    listeners.forEach((listener) => listener());
  }

  /** Whether the back end told it. A failure leaves the list as it was. */
  async function fetch(): Promise<boolean> {
    const asked = ++turn;
    try {
      const answer = await load();
      if (!Array.isArray(answer?.content)) return false;
      if (asked === turn) set(answer);
      return true;
    } catch (error) {
      console.error(`error while fetching ${name}: `, error);
      return false;
    }
  }

  function empty() {
    turn++;
    if (playlist.content.length) set({ ...playlist, content: [] });
  }

  return {
    get: () => playlist,
    set,
    fetch,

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
      let unsubscribe: (() => void)[] = [];
      const timer = setTimeout(() => {
        void fetch();
        unsubscribe = [eventBus.on('LOGIN', () => void fetch()), eventBus.on('LOGOUT', empty)];
      }, START_DELAY);
      return () => {
        clearTimeout(timer);
        unsubscribe.forEach((end) => end());
      };
    },
  };
}
