/*
 * Describes how a channel and a whole list are fetched, as records with a key, a reader and a time
 * for which they count as fresh. The readers take the configuration and the user from
 * `DataContext` when they run, not when the query is made.
 */
import { DataContext } from '../core/context/DataContext';
import type { RecordQuery } from '../core/data/useRecord';
import { takeFirstChannel } from '../services/firstChannel';
import type { ChannelRecord, PlaylistRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

const ONE_MINUTE = 60000;

/** A channel with its rows. */
export const channel = (id: string): RecordQuery<Partial<ChannelRecord>> => ({
  key: ['channel', id],
  // What `takeFirstChannel` returns goes first; only null or undefined leads to a request.
  read: () => takeFirstChannel(id) ?? new SDKFactory().create('zemblo').getChannelById(id, 0, undefined, DataContext.get().configuration),
  fresh: ONE_MINUTE,
  forAll: true,
});

/** The whole of a list: a row's, a genre's or a cast member's. */
export const wholeList = (id: string): RecordQuery<PlaylistRecord> => ({
  key: ['list', id],
  async read() {
    const { configuration, isUserAuthorized, user } = DataContext.get();
    // A user can be known without being authorized. The id is sent only for one who is.
    const userId = isUserAuthorized ? user?._id : '';
    const details = await new SDKFactory().create('zemblo').getContentDetails(`v-${configuration?._id}-${id}`, userId);
    return details?.recommendations?.playlist;
  },
  fresh: 5 * ONE_MINUTE,
  forAll: true,
});
