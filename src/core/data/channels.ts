import { eventBus } from '../../base/eventBus';
import { Channel } from '../../services/clients/Channel';
import { takeFirstChannels } from '../../services/firstChannel';
import type { ChannelRecord } from '../../services/records';
import { queryClient } from './client';
import type { RecordQuery } from './useRecord';

const FIVE_MINUTES = 300000;

/** The app's channels, as the viewer's choices have them. */
export const channels: RecordQuery<readonly ChannelRecord[]> = {
  key: ['channels', 'all'],
  read: () => takeFirstChannels() ?? new Channel().listChannels(),
  // What the start has listed shows in the first drawing, and home's rows with it.
  get meanwhile() {
    return Channel.listed;
  },
  fresh: FIVE_MINUTES,
  forAll: true,
};

/** Those with a tab of their own in a phone's bar. */
export const bottomChannels: RecordQuery<ChannelRecord[]> = {
  key: ['channels', 'bottom'],
  read: () => new Channel().listBottomChannels(),
  fresh: FIVE_MINUTES,
  forAll: true,
};

const KEY = { queryKey: ['channels'] };

/**
 * Reads them anew, for instance after a choice: also those that wait under the screen of that choice, which nobody wants news
 * of. An answer that is still on its way belongs to what was before.
 */
export async function refreshChannels() {
  takeFirstChannels();
  await queryClient.cancelQueries(KEY);
  await Promise.allSettled(
    queryClient
      .getQueryCache()
      .findAll(KEY)
      .map((query) => query.fetch()),
  );
}

/** Creator subscriptions that change what home offers. */
export const subscriberEventEmitConfig = {
  SUBSCRIBE: 'SUBSCRIBE',
  UNSUBSCRIBE: 'UNSUBSCRIBE',
  STATUS_UPDATED: 'STATUS_UPDATED',
} as const;
for (const name of Object.values(subscriberEventEmitConfig)) eventBus.on(name, () => void refreshChannels());
