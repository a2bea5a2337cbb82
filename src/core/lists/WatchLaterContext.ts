import { useEffect, type ReactNode } from 'react';
import { Toast } from '../../base/Toast';
import { stay } from '../../services/base/stay';
import { loadFirstList } from '../../services/firstLists';
import { NEWEST } from '../../services/clients/WatchLater';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { DataContext } from '../context/DataContext';
import { tellOtherTabs } from '../data/client';
import type { RecordQuery } from '../data/useRecord';
import { loginFirstText } from '../hooks/requireUser';
import { usePicked } from '../hooks/usePicked';
import { createViewerList } from './createViewerList';

const client = () => new SDKFactory().create('watch-later');

const list = createViewerList({
  _id: 'watch_later',
  name: 'Watch Later',
  load: () => client().getWatchLaterPlaylist(),
  newest: { count: NEWEST, load: () => client().getNewest() },
  loadFirst: () => loadFirstList('watch_later'),
});

/** What a record says of these was read before they came into the list or left it. */
const changedHere = new Set<string>();
stay.onEnd(() => changedHere.clear());

/** None of these throws: a failure is logged and leaves the list as it was. */
const operations = {
  /** Whether the back end has it now. A guest is told to sign in first; leading there is up to the caller. */
  async addToWatchLater(item: ContentRecord): Promise<boolean> {
    if (!DataContext.get().isUserAuthorized) {
      Toast.showInfo(loginFirstText());
      return false;
    }
    const { signal } = stay;
    try {
      if ((await client().add(item)) === undefined) return false;
      tellOtherTabs();
      if (signal.aborted) return true;
      changedHere.add(item._id);
      if (!list.find(item._id)) {
        // Whoever comes back to the item sees it kept, also while the list itself is on its way.
        list.put(item);
        void list.refresh();
      }
      Toast.showInfo('Added to My List');
      return true;
    } catch (error) {
      console.error('error while adding to watch later: ', error);
      return false;
    }
  },

  /** The list without the item; nothing when the back end kept it. */
  async removeFromWatchLater(item: ContentRecord): Promise<PlaylistRecord | undefined> {
    const { signal } = stay;
    try {
      await client().deleteWatchLater(item);
      tellOtherTabs();
      if (signal.aborted) return list.get();
      Toast.showInfo('Removed from My List');
      changedHere.add(item._id);
      const shortened = list.drop(item._id);
      await list.refresh();
      return shortened;
    } catch (error) {
      console.error('error while removing from watch later: ', error);
      return undefined;
    }
  },

  alreadyInWatchLater: (item: Pick<ContentRecord, '_id' | 'isAddedToWatchLater'>): boolean =>
    (changedHere.has(item._id) ? undefined : item.isAddedToWatchLater) ?? list.has(item._id),
  fetchWatchLaterPlaylist: list.fetch,
  keepRoom: list.keepRoom,
};

type WatchLaterContextValue = typeof operations & { playlist: PlaylistRecord; awaitedRoom: number };

/** What the signed-in user saved for later; viewers know it as "My List". */
export const WatchLaterContext = {
  get: (): WatchLaterContextValue => ({ playlist: list.get(), awaitedRoom: list.awaitedRoom(), ...operations }),
  subscribe: list.subscribe,
};

/** Pick little, as with `useDataContext`: the component redraws when that changes. */
export const useWatchLater = <Picked>(pick: (value: WatchLaterContextValue) => Picked): Picked => usePicked(WatchLaterContext, pick);

/** For a screen that shows all of it: each visit brings the list up to date. */
export const wholeWatchLater: RecordQuery<true> = {
  key: ['my list'],
  async read() {
    if (!(await list.visit())) throw new Error('The list could not be read.');
    return true;
  },
};

export function WatchLaterContextProvider({ children }: { children: ReactNode }) {
  useEffect(() => list.follow(), []);
  return children;
}
