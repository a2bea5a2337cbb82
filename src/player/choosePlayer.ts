import { getContentUrl, getPlayerAddress } from '../playback/hosted/embedAddress';
import type { RouteParams } from '../routes/RouteParams';
import type { ConfigurationRecord, ContentRecord } from '../services/records';

/** A link typed by hand may lack any of it. */
export type PlayerParams = Partial<RouteParams['watch']>;

export interface ChosenPlayer {
  /** The phone's own player, or the hosted page. */
  player: 'native' | 'page';
  address: string;
}

/** What plays the item; nothing while there is no address for it. */
export function choosePlayer(
  params: PlayerParams,
  content: ContentRecord | undefined,
  configuration: Pick<ConfigurationRecord, 'appUrl'> | undefined,
  isAndroid: boolean,
): ChosenPlayer | undefined {
  const { offlineVideoUri, uploadedVideoUrl, isDolby, currentTime } = params;
  const file = offlineVideoUri || uploadedVideoUrl;
  if (file) return { player: 'native', address: file };
  if (!content) return undefined;

  const trailer = Boolean(params.trailer);
  const address = isDolby
    ? getContentUrl(content, trailer, configuration)
    : getPlayerAddress({ content, trailer, currentTime, isAndroid, configuration });
  return address ? { player: isDolby ? 'native' : 'page', address } : undefined;
}
