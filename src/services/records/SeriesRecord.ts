import type { ContentRecord, Season } from './ContentRecord';

/** `title`, `seriesName` and `name` hold the same text: each screen reads its own. */
export interface SeriesRecord extends Omit<ContentRecord, 'seasons'> {
  seriesName: string;
  name: string;
  seasons: Season[];
}
