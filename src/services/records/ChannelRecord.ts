import type { PlaylistRecord } from './PlaylistRecord';

export interface ChannelRecord {
  _id: string;
  name: string;
  logo?: string;
  showOnAppTopBar?: boolean;
  showOnAppBottomBar?: boolean;
  /** A channel without playlists is never shown. */
  playlists: PlaylistRecord[];
}
