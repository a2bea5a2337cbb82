import type { PlaylistRecord } from '../services/records';
import type { CardSettings } from './card/CardProps';

/** What a screen says about one of its rows, and about the cards in it. */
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
  showMore?: boolean;
  /** There is no longer list behind the row: nothing leads to one. */
  isWhole?: boolean;
  /** First on its screen. */
  isFirstPlaylist?: boolean;
  /** So much of the screen's width is taken by what stands beside the row. */
  beside?: number;
  /** The row lies over a picture. */
  isOverlayPlaylist?: boolean;
  /** Called before the whole list opens. One that throws keeps the viewer here. */
  beforeShowMoreNavigation?: () => void;
}

/** What each kind of row draws from. */
export interface DrawnRowProps extends RowProps {
  /** Opens the whole list. */
  showMoreHandler: () => void;
}
