import type { ContentRecord, PlaylistRecord } from '../services/records';

/** What the route "watch" takes. A link gives no more than `title`, `id`, `currentTime` and `trailer`. */
export interface PlayerRouteParams {
  /** The content key of the item. */
  id: string;
  /** Only for the address. */
  title?: string;
  /** Where to start, in seconds. */
  currentTime?: number;
  trailer?: boolean;
  /** A downloaded file, or a film that the viewer has uploaded: these need no player page. */
  offlineVideoUri?: string;
  uploadedVideoUrl?: string;
  isDolby?: boolean;
  /** The caller keeps the item in the mini player, with its list. */
  contentUrl?: string;
  video?: ContentRecord;
  playlist?: PlaylistRecord;
}
