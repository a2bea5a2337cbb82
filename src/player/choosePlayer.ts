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

/** It lies on the phone, or is the viewer's own. */
export const isLocal = ({ offlineVideoUri, uploadedVideoUrl }: PlayerParams) => Boolean(offlineVideoUri || uploadedVideoUrl);

/**
 * Whether the back end keeps the item from this viewer. Trailers are open to everybody. A local film plays without an answer,
 * and not against one: what was rented may have ended.
 */
export function isRefused(params: PlayerParams, content: Pick<ContentRecord, 'playable'> | undefined): boolean {
  if (isLocal(params)) return content?.playable === false;
  return Boolean(content) && !params.trailer && !content?.playable;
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
