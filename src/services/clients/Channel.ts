import { eventBus } from '../../base/eventBus';
import { pause } from '../../base/pause';
import { PlatformUtility } from '../../base/PlatformUtility';
import { listOf } from '../base/reply';
import { SDK, type SDKRequest } from '../base/SDK';
import { isOffered, type Choice } from '../choice';
import { pageConfiguration } from '../environment/pageConfiguration';
import type { ChannelRecord, ConfigurationRecord, PlaylistRecord } from '../records';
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

/** The app's channels. Their lists outlive the client: the header and the tab bar read them. */
export class Channel extends SDK {
  private static known: ChannelRecord[] = [];
  /** A phone has room for some of them only. */
  static get TOP_CHANNELS(): ChannelRecord[] {
    return Channel.known.filter(({ showOnAppTopBar }) => showOnAppTopBar || PlatformUtility.isDesktopWeb());
  }
  static BOTTOM_CHANNELS: ChannelRecord[] = [];
  /** The first rows of the home channel. */
  static PLAYLISTS: PlaylistRecord[] = [];
  /** The app's start and its header ask at the same moment; one request answers both. */
  private static loading: Promise<string | undefined> | undefined;
  /** Counts the listings that were asked for, and names the last of them whose answer is in the lists. */
  private static asked = 0;
  private static shown = 0;

  constructor() {
    super('channels');
  }

  /** The channel that the app opens with: the first on top or, in an app without a home, the first tab. */
  static isPrimaryChannel(channelId: string, homeScreen?: boolean): boolean {
    if (Channel.TOP_CHANNELS[0]?._id === channelId) return true;
    return !homeScreen && Channel.BOTTOM_CHANNELS[0]?._id === channelId;
  }

  /**
   * Lists the channels for the viewer's choices and resolves with the first one's id, with nothing when
   * there is none. A `refresh` that is answered with no channels empties the lists, since what they hold
   * belongs to other choices; a failed one leaves them.
   */
  getChannels(refresh = false): Promise<string | undefined> {
    if (refresh) return this.listChannels(true);
    Channel.loading ??= this.listChannels(false).finally(() => {
      Channel.loading = undefined;
    });
    return Channel.loading;
  }

  private async listChannels(refresh: boolean): Promise<string | undefined> {
    const turn = ++Channel.asked;
    try {
      const channels = await this.getChannelRetry(await storedChoices(), RETRIES);
      // A slow answer to earlier choices must not replace the channels of later ones.
      if (turn > Channel.shown && (channels?.length || (channels && refresh))) {
        Channel.shown = turn;
        this.saveChannels(channels);
      }
      if (!channels?.length) console.log('NO channels found');
      return channels?.[0]?._id;
    } catch (error) {
      console.error('error while listing the channels: ', error);
      return undefined;
    }
  }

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
    const shown = channels.filter(({ playlists }) => playlists?.length);
    Channel.known = shown;
    Channel.BOTTOM_CHANNELS = shown.filter(({ showOnAppBottomBar }) => showOnAppBottomBar);
    eventBus.emit('CHANNELS');
  }

  getBottomChannels = (): Promise<ChannelRecord[]> =>
    this.read({ query: { bottom: true } }, list(readChannelRecord)).then(listOf, (error) => {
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
    return channel && { ...channel, playlists: channel.playlists.filter((row) => row._id || row.content.length) };
  } catch (error) {
    console.error('error while getting channel by Id: ', id, error);
    throw error;
  }
}
