import type { ContentRecord } from './ContentRecord';
import type { PlaylistRecord } from './PlaylistRecord';
import type { SeriesRecord } from './SeriesRecord';

export interface ContentDetailsReply {
  /** Missing when only a page of the list was asked for. */
  content?: ContentRecord;
  recommendations: { playlist: PlaylistRecord };
  /** Present for an episode. */
  series?: SeriesRecord;
}
