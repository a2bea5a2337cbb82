import type { PlaylistRecord } from '../services/records';
import type { CardSettings } from './card/CardProps';

/** What a screen says about one of its rows. Everything that a card reads travels on to the cards. */
export interface RowProps extends CardSettings {
  playlist: PlaylistRecord;
  /** A carousel of large slides. */
  isHero?: boolean;
  /** A grid that loads further pages while it is scrolled. */
  vertical?: boolean;
  /** The configuration's "more like this" settings are laid over the playlist. */
  recommendations?: boolean;
  /** The row has a title. */
  visibleName?: boolean;
  /** Shown in place of the playlist's own name. */
  name?: string;
  showMore?: boolean;
  horizontal?: boolean;
  showHorizontal?: boolean;
  /** First on its screen. */
  isFirstPlaylist?: boolean;
  isOverlayPlaylist?: boolean;
  hideSeriesName?: boolean;
  playlistName?: string;
  castName?: string;
  genre?: string;
  castPlaylist?: unknown;
  /** Called before the whole list opens. One that throws keeps the viewer here. */
  beforeShowMoreNavigation?: () => void;
  updateDummyHeight?: (height: number) => void;
}
