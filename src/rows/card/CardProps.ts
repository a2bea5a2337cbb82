import type { StyleProp, ViewStyle } from 'react-native';
import type { useColorPalette } from '../../core/hooks/ThemeHooks';
import type { Navigator } from '../../core/utilities/NavigationUtility';
import type { ContentRecord, ThemeConfig } from '../../services/records';

export type ContentType = 'video' | 'series';
/** A host's own answer to a press, in place of opening the item. */
export type CardPress = (item: ContentRecord, contentType: ContentType) => void;

/** What a row may ask of all its cards. */
export interface CardSettings {
  navigation?: Navigator;
  onPress?: CardPress | false;
  onLongPress?: (index: number, item: ContentRecord) => void;
  /** Called at every press that opens an item, before it does. */
  beforeContentNavigation?: () => void;
  /** Id of the item that is playing now. */
  playIcon?: string | null;
  /** Id of the item that is being opened. */
  selectedContentId?: string;
  showProgressBar?: boolean;
  badgesShow?: boolean;
  isTrailerCarousel?: boolean;
  castId?: string;
}

export interface CardProps extends CardSettings {
  content: ContentRecord;
  /** The row's playlist. */
  playlistId?: string;
  playlistType?: string;
  playlistName?: string;
  playlistShowName?: boolean;
  playlistShowDescription?: boolean;
  playlistShowGenre?: boolean;
  playlistShowTime?: boolean;
  numberOfCards?: number;
  /** A 16:9 card; a poster otherwise. */
  horizontal?: boolean;
  /** Place in the row, from 1, and from 0. */
  contentIndex?: number;
  _index?: number;
  /** A cell of a phone's grid, of 16:9 cards with `horizontalMoreFrom`. */
  moreFrom?: boolean;
  horizontalMoreFrom?: boolean;
  /** A cell of a desktop's grid: the card fills it. */
  verticalMoreFrom?: boolean;
  castContent?: unknown;
  style?: StyleProp<ViewStyle>;
}

/** What each kind of card draws from. */
export interface DrawnCardProps extends CardProps {
  contentType: ContentType;
  /** Read once a card: each reader of its own would watch them too. */
  theme: ThemeConfig;
  palette: ReturnType<typeof useColorPalette>;
  /** Opens the item where it belongs. */
  navigationHandler: (item: ContentRecord, playlistId?: string) => void;
}
