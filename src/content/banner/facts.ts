import { formatDuration } from '../../core/utilities/formatDuration';
import type { ContentRecord } from '../../services/records';

/** The year of an item; of its upload where nobody said when it came out. */
export function yearOf({ releaseDate, createdAt }: Pick<ContentRecord, 'releaseDate' | 'createdAt'>): string {
  const year = new Date(releaseDate || createdAt || Number.NaN).getFullYear();
  return Number.isNaN(year) ? '' : String(year);
}

export const lengthOf = ({ videoMetadata }: Pick<ContentRecord, 'videoMetadata'>) => formatDuration(videoMetadata?.duration);

/** A film has a length, a series has seasons. */
export function extentOf(item: Pick<ContentRecord, 'seasons' | 'videoMetadata'>): string {
  const count = item.seasons?.length;
  return count ? `${count} Season${count > 1 ? 's' : ''}` : lengthOf(item);
}

/** "4.3", and "4" for a round one. */
export const ratingOf = ({ totalRating }: Pick<ContentRecord, 'totalRating'>) =>
  totalRating ? String(Math.round(totalRating * 10) / 10) : '';
