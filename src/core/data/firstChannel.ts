import { PlatformUtility } from '../../base/PlatformUtility';
import { Channel } from '../../services/clients/Channel';
import { pageConfiguration } from '../../services/environment/pageConfiguration';
import type { ChannelRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { DataContext } from '../context/DataContext';
import { getAuthData } from '../context/session';

/** Rows that home draws before anything is scrolled. */
const FIRST_ROWS = 5;

type Loading = Promise<Partial<ChannelRecord>>;

/** So long, in milliseconds, what was fetched for the start is as good as new. */
const FRESH = 30000;
let first: { id: string; time: number; channel: Loading } | undefined;

/** The channel as the start has fetched it, for the first screen that wants to draw it. */
export function takeFirstChannel(id: string): Loading | undefined {
  const taken = first;
  first = undefined;
  return taken?.id === id && Date.now() - taken.time < FRESH ? taken.channel : undefined;
}

async function load(): Promise<void> {
  try {
    // The app may not have come to it yet, and what is shown depends on who asks.
    await getAuthData();
    const factory = new SDKFactory();
    const id = await factory.create('channel').getChannels();
    if (!id) return;
    const configuration = DataContext.get().configuration ?? pageConfiguration();
    const channel = factory.create('zemblo').getChannelById(id, 0, FIRST_ROWS, configuration);
    first = { id, time: Date.now(), channel };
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
