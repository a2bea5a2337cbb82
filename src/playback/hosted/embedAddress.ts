import { getPlayerUrl } from '../../services/environment/webEnvironment';
import type { ConfigurationRecord, ContentRecord } from '../../services/records';

type Item = Pick<ContentRecord, 'webhookResponse' | 'trailer' | 'trailerUrl' | 'isPortrait' | 'currentTime'>;

const TRAILER_KEYS = '&autoplay=1&hide=pip,play,full_screen';

/** Such a page is not ours: it takes none of our keys, and has no way back of its own. */
export const isYouTube = (address: string | undefined) => Boolean(address?.includes('youtube'));

/**
 * The hosted player page of an item or of its trailer. The item's address already has a query, so that all
 * keys are appended. Nothing for an item without an address.
 */
export function getContentUrl(
  content: Item,
  trailer = false,
  configuration: Pick<ConfigurationRecord, 'appUrl'> | null = null,
): string | undefined {
  const appUrl = trailer ? configuration?.appUrl : undefined;
  let address = content.webhookResponse?.playerUrl;
  if (isYouTube(address)) return address;
  // The player takes a trailer's address as it is, up to the next of the app's own keys.
  if (appUrl) {
    const player = getPlayerUrl(appUrl);
    address = content.trailer?.playerUrl || (player && content.trailerUrl && `${player}?sourceUrl=${content.trailerUrl}`);
  }
  return address && `${address}&back_button=1${appUrl ? TRAILER_KEYS : ''}`;
}

/** Whether an item has a trailer, and the customer something to play it. */
export const hasTrailer = ({ trailer, trailerUrl }: Item): boolean => Boolean(trailerUrl && (trailer?.playerUrl || getPlayerUrl()));

interface Viewing {
  content: Item;
  trailer: boolean;
  /** Where the screen was told to start, in seconds. */
  currentTime?: number;
  isAndroid: boolean;
  configuration?: Pick<ConfigurationRecord, 'appUrl'> | null;
}

/** The address that the player screen opens, with everything that the page has to know. */
export function getPlayerAddress({ content, trailer, currentTime = 0, isAndroid, configuration }: Viewing): string | undefined {
  const ownTrailer = trailer ? content.trailer?.playerUrl : undefined;
  const address = ownTrailer ? `${ownTrailer}&back_button=1${TRAILER_KEYS}` : getContentUrl(content, trailer, configuration);
  if (!address) return undefined;
  if (isYouTube(address)) return `${ownTrailer ?? address}?autoplay=1`;

  const start = Math.round(currentTime) || content.currentTime;
  return [
    address,
    !trailer && '&autoplay=1',
    !trailer && start && `&startTime=${start}`,
    '&hide=full_screen&back_button=1',
    isAndroid && '&cpip=1',
    content.isPortrait && '&T_padding=30',
  ]
    .filter(Boolean)
    .join('');
}

/** What the web view loads: a hit of the search carries a place of its own, and goes before the item. */
export const getLoadedAddress = (address: string | undefined, formats: unknown[], searched: string): string | undefined => {
  if (searched) return `${searched}&back_button=1&autoplay=1`;
  return address && formats.length ? `${address}&formats=${formats.join(',')}` : address;
};
