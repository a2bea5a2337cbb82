/*
 * Holds the rows of one channel and a load function that replaces them. A load first clears the
 * rows and marks the state as loading, then waits for the channel and stores its playlists; the
 * caller also gets the channel itself.
 */
import { useCallback, useState } from 'react';
import { DataContext } from '../../core/context/DataContext';
import { useLatest } from '../../core/hooks/useLatest';
import { takeFirstChannel } from '../../core/shell/loadFirstChannel';
import type { ChannelRecord, PlaylistRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';

interface ChannelState {
  id?: string;
  loading: boolean;
  playlists: readonly PlaylistRecord[];
}

/**
 * A channel that takeFirstChannel already has is used first, and the SDK is asked when that gives
 * null or undefined.
 */
const read = (id: string) =>
  takeFirstChannel(id) ??
  new SDKFactory().create('zemblo').getChannelById(id, 0, undefined, DataContext.get().configuration);

const NONE: readonly PlaylistRecord[] = [];

/** The rows of the channel that was chosen last. A failed channel ends up without rows, and can be loaded again. */
export function useChannelRows() {
  const [state, setState] = useState<ChannelState>({ loading: true, playlists: NONE });
  const latest = useLatest();

  const load = useCallback(
    async (id: string | undefined): Promise<Partial<ChannelRecord> | undefined> => {
      if (!id) {
        setState({ loading: false, playlists: NONE });
        return undefined;
      }
      // The rows are emptied together with the new id, so the last channel's rows never stand
      // under it.
      setState({ id, loading: true, playlists: NONE });
      // The catch sits inside, so a failure arrives as undefined and the lines below still end the
      // loading.
      const channel = await latest(
        read(id).catch((error) => {
          console.error('error in loadChannelPlaylists HomeScreen: ', error);
          return undefined;
        }),
      );
      setState({ id, loading: false, playlists: channel?.playlists ?? NONE });
      return channel;
    },
    [latest],
  );
  return { ...state, load };
}
