import type { ContentRecord } from '../services/records';

type Pictured = Pick<ContentRecord, 'thumbnail' | 'horizontalThumbnail' | 'verticalThumbnail' | 'blurHash'>;

/** A square's width may be cut out of a picture so much wider. */
const WIDE = 16 / 9;

/** What stands for a track or an album: its square picture or, where a back end has none, one of those that its card shows. */
export function coverOf({ thumbnail, horizontalThumbnail, verticalThumbnail, blurHash }: Pictured) {
  if (thumbnail) return { uri: thumbnail, blurhash: blurHash?.thumbnail, ratio: 1 };
  if (horizontalThumbnail) return { uri: horizontalThumbnail, blurhash: blurHash?.horizontal, ratio: WIDE };
  return { uri: verticalThumbnail, blurhash: blurHash?.vertical, ratio: 1 };
}
