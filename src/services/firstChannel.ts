import { PlatformUtility } from '../base/PlatformUtility';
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

/** The channel as the start has fetched it, for the first screen that wants to draw it. */
export const takeFirstChannel = ahead.take;

async function load(): Promise<void> {
  try {
    // The app may not have come to it yet, and what is shown depends on who asks.
    const [user, token] = await Promise.all([storedUser(), storedToken()]);
    if (user) SDK.setAuthorization(token);
    const { signal } = stay;
    const id = await new Channel().getChannels();
    if (!id) return;
    const channel = new ZembloSDK().getChannelById(id, 0, FIRST_ROWS, await knownConfiguration());
    ahead.keep(id, channel, signal);
    const { playlists = [] } = await channel;
    if (!PlatformUtility.isDesktopWeb()) Channel.PLAYLISTS = playlists.slice(0, FIRST_ROWS);
  } catch (error) {
    // The app then says itself what is missing.
    console.error('The first channel could not be loaded:', error);
  }
}

let loading: Promise<void> | undefined;

/** Fetches the channel that home opens with, once, while the cover still shows. */
export const loadFirstChannel = () => (loading ??= load());
