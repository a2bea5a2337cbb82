import { pause } from '../../base/pause';
import { PlatformUtility } from '../../base/PlatformUtility';
import { listOf } from '../base/reply';
import { SDK, type SDKRequest } from '../base/SDK';
import { isOffered, type Choice } from '../choice';
import { pageConfiguration } from '../environment/pageConfiguration';
import type { ChannelRecord, ConfigurationRecord } from '../records';
import { channel as readChannelRecord } from '../records/playlists';
import { anything, list, table } from '../records/readers';
import { NativeStorage } from '../store/NativeStorage';
import { storedUser } from '../store/session';

/** The page's own record, or the device's copy of it. */
export const knownConfiguration = async () =>
  pageConfiguration() ?? (await NativeStorage.getItem<ConfigurationRecord>('configuration', true));

const RETRIES = 5;
/** Between two tries. A back end that is down shows it soon, and a visitor is not kept waiting for nothing. */
const PAUSE = 250;
/** So long, in milliseconds, all tries may take together, and a single one. */
const PATIENCE = 9000;
const TRY = 5000;
/** A channel brings at most this many rows at once. */
const ROWS = 35;

/** What the viewer has chosen here, as the back end takes it. */
async function storedChoices() {
  const theme = (await knownConfiguration())?.theme;
  const chosen = async (choice: Choice) =>
    isOffered(choice, theme) ? listOf(await NativeStorage.getItem<string[]>(choice)).join(',') || undefined : undefined;
  const [languages, cities, switchers] = await Promise.all([chosen('languages'), chosen('cities'), chosen('switchers')]);
  return { languages, cities, switchers };
}

/** Those that home offers on top. A phone has room for some of them only, and one without rows shows nowhere. */
export const topChannels = (channels: readonly ChannelRecord[], isDesktop: boolean) =>
  channels.filter(({ playlists, showOnAppTopBar }) => playlists?.length && (showOnAppTopBar || isDesktop));

/**
 * The app's channels. The newest listing outlives its client, for whoever must know which channel is the primary one; screens
 * read `core/data/channels`.
 */
export class Channel extends SDK {
  static listed: readonly ChannelRecord[] | undefined;
  static get TOP_CHANNELS(): ChannelRecord[] {
    return topChannels(Channel.listed ?? [], PlatformUtility.isDesktopWeb());
  }
  static get BOTTOM_CHANNELS(): ChannelRecord[] {
    return (Channel.listed ?? []).filter(({ playlists, showOnAppBottomBar }) => playlists?.length && showOnAppBottomBar);
  }
  /** Counts the listings that were asked for, and names the last of them whose answer is kept. */
  private static asked = 0;
  private static kept = 0;

  constructor() {
    super('channels');
  }

  /** The channel that the app opens with: the first on top or, in an app without a home, the first tab. */
  static isPrimaryChannel(channelId: string, homeScreen?: boolean): boolean {
    if (Channel.TOP_CHANNELS[0]?._id === channelId) return true;
    return !homeScreen && Channel.BOTTOM_CHANNELS[0]?._id === channelId;
  }

  /** Lists the channels for the viewer's choices. Fails when the back end could not be asked. */
  async listChannels(): Promise<ChannelRecord[]> {
    const turn = ++Channel.asked;
    const channels = await this.getChannelRetry(await storedChoices(), RETRIES);
    if (!channels) throw new Error('The channels could not be listed.');
    // A slow answer to earlier choices must not replace the channels of later ones.
    if (turn > Channel.kept) {
      Channel.kept = turn;
      this.saveChannels(channels);
    }
    return channels;
  }

  /** The first one's id; nothing when there is none, or the back end could not be asked. */
  getChannels = (): Promise<string | undefined> =>
    this.listChannels().then(
      ([first]) => first?._id,
      (error) => void console.error('error while listing the channels: ', error),
    );

  /**
   * Asks again while no channels come: a back end that has just started knows none yet. Each request is sent
   * once, since the tries of the two would multiply.
   */
  async getChannelRetry(query: SDKRequest['query'], retries: number, until = Date.now() + PATIENCE): Promise<ChannelRecord[] | undefined> {
    const sending = { retries: 0, timeout: Math.min(TRY, until - Date.now()) };
    const channels = await this.read({ query, sending }, list(readChannelRecord)).catch(() => undefined);
    if (channels?.length || retries <= 0 || Date.now() + PAUSE >= until) return channels;
    console.log('No channels found about to retry');
    if (!channels) await pause(PAUSE);
    return this.getChannelRetry(query, retries - 1, until);
  }

  saveChannels(channels: ChannelRecord[]) {
    Channel.listed = channels;
  }

  /** Lists those that have a tab of their own. Fails when the back end could not be asked. */
  listBottomChannels = (): Promise<ChannelRecord[]> => this.read({ query: { bottom: true } }, list(readChannelRecord)).then(listOf);

  getBottomChannels = (): Promise<ChannelRecord[]> =>
    this.listBottomChannels().catch((error) => {
      console.error('error while getting the bottom channels: ', error);
      return [];
    });

  getChannelById = (id: string, delta = 0, _count?: number, configuration?: ConfigurationRecord | null) =>
    readChannel(this, [id], delta, configuration);
}

/** One channel with its rows, the first `delta` of them skipped. The last part of the path is its id. */
export async function readChannel(
  client: SDK,
  path: string[],
  delta = 0,
  configuration?: ConfigurationRecord | null,
): Promise<ChannelRecord | undefined> {
  const id = path.at(-1)!;
  const query = {
    delta,
    limit: ROWS,
    primary: Channel.isPrimaryChannel(id, configuration?.theme?.screens?.home) || undefined,
    userId: (await storedUser())?._id,
    source: PlatformUtility.isNative() ? 'phone' : undefined,
  };
  try {
    // Its id is known, whatever the answer says.
    const reply = await client.read({ path, query }, table(anything));
    const channel = readChannelRecord(reply && { ...reply, _id: id });
    return (
      channel && { ...channel, playlists: channel.playlists.filter(({ _id, content, status }) => status !== 0 && (_id || content.length)) }
    );
  } catch (error) {
    console.error('error while getting channel by Id: ', id, error);
    throw error;
  }
}
