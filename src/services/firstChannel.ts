import { createAhead } from './ahead';
import { SDK } from './base/SDK';
import { stay } from './base/stay';
import { Channel, knownConfiguration } from './clients/Channel';
import { ZembloSDK } from './clients/ZembloSDK';
import type { ChannelRecord } from './records';
import { storedToken, storedUser } from './store/session';

/** Rows that home draws before anything is scrolled. */
const FIRST_ROWS = 5;

const ahead = createAhead<Partial<ChannelRecord>>();
const listAhead = createAhead<ChannelRecord[]>();
const ALL = 'all';

/** The channel as the start has fetched it, for the first screen that wants to draw it. */
export const takeFirstChannel = ahead.take;
/** The same for the list of all channels. */
export const takeFirstChannels = () => listAhead.take(ALL);

async function load(): Promise<void> {
  try {
    // The app may not have come to it yet, and what is shown depends on who asks.
    const [user, token] = await Promise.all([storedUser(), storedToken()]);
    if (user) SDK.setAuthorization(token);
    const { signal } = stay;
    const channels = new Channel().listChannels();
    listAhead.keep(ALL, channels, signal);
    const [first] = await channels;
    if (!first) return;
    const channel = new ZembloSDK().getChannelById(first._id, 0, FIRST_ROWS, await knownConfiguration());
    ahead.keep(first._id, channel, signal);
    await channel;
  } catch (error) {
    // The app then says itself what is missing.
    console.error('The first channel could not be loaded:', error);
  }
}

let loading: Promise<void> | undefined;

/** Fetches the channel that home opens with, once, while the cover still shows. */
export const loadFirstChannel = () => (loading ??= load());
