import { PlatformUtility } from '../../base/PlatformUtility';
import { getPlayerUrl } from '../../services/environment/webEnvironment';
import type { ContentRecord } from '../../services/records';

type Item = Pick<ContentRecord, 'webhookResponse' | 'trailer' | 'trailerUrl'>;

/** The stream without the player's own extras. */
const plain = (address: string | undefined) => address?.replace('playlist', 'playlist-plain');

/** What a phone's card plays: the film for whom it is open, else the trailer. */
export const getUrlNative = ({ webhookResponse, trailerUrl }: Item, isOpen: boolean) =>
  (isOpen && plain(webhookResponse?.accessUrl)) || trailerUrl || undefined;

export const getTrailerUrlNative = ({ trailer, trailerUrl }: Item) => plain(trailer?.accessUrl) || trailerUrl || undefined;

const trailerPage = ({ trailerUrl }: Item, appUrl: string | undefined) =>
  trailerUrl ? `${getPlayerUrl(appUrl ?? '')}?sourceUrl=${trailerUrl}&controls=1` : undefined;

/** The hosted player page that a browser's card shows. */
export function getUrl(item: Item, isOpen: boolean, appUrl: string | undefined): string | undefined {
  const page = isOpen ? item.webhookResponse?.playerUrl : undefined;
  if (!page) return trailerPage(item, appUrl);
  return PlatformUtility.isMobileWeb() ? `${page}&controls=1` : page;
}

export const getTrailerUrl = (item: Item, appUrl: string | undefined) =>
  item.trailer?.playerUrl ? `${item.trailer.playerUrl}&controls=1` : trailerPage(item, appUrl);
