import { useEffect, type ReactNode } from 'react';
import { stay } from '../../services/base/stay';
import { loadFirstList } from '../../services/firstLists';
import { outbox } from '../../services/outbox';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { person } from '../context/person';
import { tellOtherTabs } from '../data/client';
import { usePicked } from '../hooks/usePicked';
import { createViewerList } from './createViewerList';

const client = () => new SDKFactory().create('continue-watching');

const list = createViewerList({
  _id: 'continue_watching',
  name: 'Continue Watching',
  // What was left a moment ago, or by somebody who is only back now, is part of the answer.
  load: () => outbox.settled().then(() => client().getContinueWatchingPlaylist()),
  loadFirst: () => loadFirstList('continue_watching'),
});

/** The back end learns the length of a title from the first player that plays it. */
async function updateDuration({ _id, videoMetadata }: ContentRecord, duration: number) {
  if (!duration || videoMetadata?.duration) return;
  try {
    await new SDKFactory().create('drives').updateVideo(_id, { videoMetadata: { ...videoMetadata, duration } });
  } catch (error) {
    console.error('error while updating the duration: ', error);
  }
}

/** None of these throws: a failure is logged and leaves the list as it was. */
const operations = {
  /** Keeps the item at its `currentTime`, with the length in seconds that the player found. */
  async addToContinueWatching(item: ContentRecord, duration = 0, seasonId = '', seriesId = ''): Promise<void> {
    const { signal } = stay;
    const awaitedId = person.awaitedId();
    // A back end returns the item as it was sent: an episode has to say itself where it belongs.
    const left = { ...item, duration, ...(seriesId && { seriesId, seasonId }) };
    try {
      const isKnown = await client().add(left, seasonId, seriesId, awaitedId);
      if (isKnown) tellOtherTabs();
      if (signal.aborted) return;
      if (isKnown) {
        await updateDuration(item, duration);
        await list.fetch();
      } else if (isKnown === false && !awaitedId) list.put(left);
    } catch (error) {
      console.error('error while adding to continue watching: ', error);
    }
  },

  /** The list without the item; nothing when the back end kept it. */
  async removeFromContinueWatching(item: ContentRecord): Promise<PlaylistRecord | undefined> {
    try {
      await client().deleteContinueWatching(item);
      tellOtherTabs();
      const shortened = list.drop(item._id);
      void list.fetch();
      return shortened;
    } catch (error) {
      console.error('error while removing from continue watching: ', error);
      return undefined;
    }
  },

  /** Where the viewer left the item, in seconds; nothing when it is not in the list. */
  isVideoAddedToContinueWatching: (id: string) => list.find(id)?.currentTime,
  setContinueWatchingPlaylist: list.set,
  keepRoom: list.keepRoom,
};

export type ContinueWatchingContextValue = typeof operations & { playlist: PlaylistRecord; awaitedRoom: number };

/** What the signed-in user left part-way. */
export const ContinueWatchingContext = {
  get: (): ContinueWatchingContextValue => ({ playlist: list.get(), awaitedRoom: list.awaitedRoom(), ...operations }),
  subscribe: list.subscribe,
};

/** Pick little, as with `useDataContext`: the component redraws when that changes. */
export const useContinueWatching = <Picked>(pick: (value: ContinueWatchingContextValue) => Picked): Picked =>
  usePicked(ContinueWatchingContext, pick);

export function ContinueWatchingContextProvider({ children }: { children: ReactNode }) {
  useEffect(() => list.follow(), []);
  return children;
}
