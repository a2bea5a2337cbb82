import type { Navigator } from '../../core/utilities/NavigationUtility';
import type { PlaylistRecord } from '../../services/records';

export interface FirstPlaylistProps {
  firstPlaylist: PlaylistRecord;
  /** The row of cards over the trailers. */
  overlayPlaylist?: PlaylistRecord;
  channelId?: string;
  homeChannelId?: string;
  navigation: Navigator;
  loading?: boolean;
  /** Told once the size of the display is known. */
  loaded?: (isLoaded: boolean) => void;
}
