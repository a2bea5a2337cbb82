import { AppConstants } from '../../base/AppConstants';
import { absoluteAddress, settings } from '../../base/settings';
import type { ContentRecord } from '../../services/records';

export const WIDE = 16 / 9;
export const POSTER = 620 / 877;

const hasImageService = settings.imageCdnUrl.length > 1;
const imageService = absoluteAddress(settings.imageCdnUrl).replace(/\/$/, '');
/** The app's own picture, for items without one, in the size of a card where a service can make it so. */
const standIn = (address: string) => (hasImageService ? `${imageService}/w:500/plain/${address}` : address);

type Pictured = Pick<ContentRecord, 'type' | 'isGenre' | 'thumbnail' | 'horizontalThumbnail' | 'verticalThumbnail' | 'blurHash'>;

export interface CardPicture {
  /** Only a genre can be without: its tile is a colour. */
  uri?: string;
  blurhash?: string;
  /** Width to height. */
  ratio: number;
}

/** The picture of an item in exactly this shape, whatever kind of item it is. */
export function shapedPicture(item: Pictured, horizontal: boolean): CardPicture {
  const blurhash = item.type === 'video' ? item.blurHash?.[horizontal ? 'horizontal' : 'vertical'] : undefined;
  const uri = horizontal
    ? item.horizontalThumbnail || standIn(AppConstants.defaultHorizontalThumbnail)
    : item.verticalThumbnail || standIn(AppConstants.defaultVerticalThumbnail);
  return { uri, blurhash, ratio: horizontal ? WIDE : POSTER };
}

/** A hero's picture is large and late: its own blur stands there first, whatever kind of item it is. */
export function heroPicture(item: Pictured, horizontal: boolean): CardPicture {
  const hasOwn = horizontal ? item.horizontalThumbnail : item.verticalThumbnail;
  const blurhash = hasOwn ? item.blurHash?.[horizontal ? 'horizontal' : 'vertical'] : undefined;
  return { ...shapedPicture(item, horizontal), blurhash };
}

/** The picture of an item on a wide card or on a poster. An album keeps its square cover on both. */
export function cardPicture(item: Pictured, horizontal: boolean): CardPicture {
  if (item.isGenre) return { uri: item.thumbnail || undefined, ratio: horizontal ? WIDE : POSTER };
  if (item.type === 'album' && item.thumbnail) return { uri: item.thumbnail, ratio: 1 };
  return shapedPicture(item, horizontal);
}
