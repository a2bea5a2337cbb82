import { focusManager } from '@tanstack/react-query';
import { createNews } from '../../base/createSource';
import { eventBus } from '../../base/eventBus';
import { tabs } from '../../platform/tabs';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { mayGoOn } from '../data/mayGoOn';

type Load = () => Promise<PlaylistRecord | undefined>;

interface ViewerListOptions {
  _id: 'continue_watching' | 'watch_later';
  name: string;
  /** The signed-in user's list; nothing when nobody is signed in or the back end refused. */
  load: Load;
  /** The newest titles alone, so many, of a list that may be long; nothing where the back end has them only with all others. */
  newest?: { count: number; load: Load };
  /** What shows first, the newest or all. The start may have asked already. */
  loadFirst?: Load;
}

/** So long, in milliseconds, a list is as new for somebody who comes for it. */
const FRESH = 5000;

/** The newest titles as they are now, and behind them what is known of the others. */
function renewed(known: readonly ContentRecord[], newest: readonly ContentRecord[]): ContentRecord[] {
  const ids = new Set(newest.map(({ _id }) => _id));
  const last = known.findIndex(({ _id }) => _id === newest.at(-1)!._id);
  return [...newest, ...known.slice(last + 1).filter(({ _id }) => !ids.has(_id))];
}

/** One of the signed-in user's own lists, held for the whole app and outside React. */
export function createViewerList({ _id, name, load, newest, loadFirst = newest?.load ?? load }: ViewerListOptions) {
  let playlist: PlaylistRecord = { _id, name, content: [] };
  const { tell, subscribe } = createNews();
  /** Counts what was asked, so that an answer from before a removal or a sign-out is not shown after it. */
  let turn = 0;
  /** The whole list, on its way. */
  let reading: { turn: number; answer: Promise<boolean> } | undefined;
  /** Of a long list only the newest titles are known until somebody asks for another one. */
  let isWhole = false;
  /** Whether somebody who asks for one of the others can be told without a new look. */
  let isSure = false;
  let readAt = -Infinity;
  let hasCome = false;
  /** How high the list's row was when it was last drawn on this device: its place is kept until the list comes. */
  let room = 0;

  function set(next: PlaylistRecord) {
    playlist = next;
    tell();
  }

  function keepRoom(height: number) {
    if (height === room) return;
    room = height;
    void (height ? NativeStorage.setItem(_id, height) : NativeStorage.removeItem(_id));
  }

  function arrive() {
    hasCome = true;
    if (!playlist.content.length) keepRoom(0);
    tell();
  }

  async function read(ask: Load): Promise<boolean> {
    const asked = turn;
    try {
      const answer = await ask();
      if (!Array.isArray(answer?.content)) return false;
      if (asked === turn) {
        isWhole = isSure = true;
        readAt = Date.now();
        set(answer);
      }
      return true;
    } catch (error) {
      console.error(`error while fetching ${name}: `, error);
      return false;
    } finally {
      arrive();
    }
  }

  /** Whether the back end told the whole list. A failure leaves it as it was. Who asks meanwhile hears the same answer. */
  function fetch(ask = load): Promise<boolean> {
    if (reading?.turn === turn) return reading.answer;
    turn++;
    const current = { turn, answer: read(ask) };
    reading = current;
    return current.answer.finally(() => {
      if (reading === current) reading = undefined;
    });
  }

  /** The same for the newest titles alone. */
  async function fetchNewest(ask: Load, count: number): Promise<boolean> {
    if (reading?.turn === turn) return reading.answer;
    const asked = ++turn;
    const answer = await ask().catch(() => undefined);
    if (asked !== turn) return reading?.answer ?? true;
    if (!answer?.content?.length) return fetch();
    const isAll = !mayGoOn([answer.content], count);
    const isPart = isWhole && !isAll;
    if (!isPart) isWhole = isSure = isAll;
    set(isPart ? { ...playlist, content: renewed(playlist.content, answer.content) } : answer);
    arrive();
    return true;
  }

  /** Shows what there is for whoever has come. */
  const begin = (ask = loadFirst) => void (newest ? fetchNewest(ask, newest.count) : fetch(ask));

  /** Brings it up to date: a short list whole, a long one by its newest titles. */
  const refresh = () => (newest && playlist.content.length >= newest.count ? fetchNewest(newest.load, newest.count) : fetch());

  function empty() {
    turn++;
    isWhole = isSure = false;
    keepRoom(0);
    if (playlist.content.length) set({ ...playlist, content: [] });
  }

  // Another tab may have taken out any of them.
  tabs.hear(() => (isSure = false));

  const find = (id: string) => playlist.content.find((item) => item._id === id);

  return {
    get: () => playlist,
    set,
    fetch: () => fetch(),
    /** The same for a screen that shows all of it. The start may have read that a moment ago. */
    visit: async () => (isSure && Date.now() - readAt < FRESH) || fetch(),
    refresh,
    /** What to keep free for the row while nobody knows whether there will be one. */
    awaitedRoom: () => (hasCome ? 0 : room),
    keepRoom,

    subscribe,
    find,

    /** Whether the item is in it. The titles behind the newest are read when somebody asks for one of them. */
    has(id: string) {
      const place = playlist.content.findIndex((item) => item._id === id);
      const isNew = place >= 0 && place < (newest?.count ?? Infinity);
      if (hasCome && !isSure && !isNew) {
        isSure = true;
        void fetch();
      }
      return place >= 0;
    },

    /** Puts the item first. */
    put(item: ContentRecord) {
      turn++;
      set({ ...playlist, content: [item, ...playlist.content.filter(({ _id }) => _id !== item._id)] });
    },

    /** Gives the list without the item. */
    drop(id: string) {
      turn++;
      if (find(id)) set({ ...playlist, content: playlist.content.filter((item) => item._id !== id) });
      return playlist;
    },

    /** Follows the session from now on; the returned operation ends that. */
    follow() {
      void NativeStorage.getItem(_id).then((height) => {
        if (hasCome || typeof height !== 'number') return;
        room = height;
        tell();
      });
      begin();
      const unsubscribe = [
        eventBus.on('LOGIN', () => {
          isWhole = isSure = false;
          turn++;
          begin(newest?.load ?? load);
        }),
        eventBus.on('LOGOUT', empty),
        // Another tab or device may have changed it.
        focusManager.subscribe((isFocused) => isFocused && void refresh()),
      ];
      return () => unsubscribe.forEach((end) => end());
    },
  };
}
