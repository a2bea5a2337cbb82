import type { useColorPalette } from '../../core/hooks/ThemeHooks';
import type { Navigator } from '../../core/utilities/NavigationUtility';
import type { ContentRecord, PlaylistRecord, ThemeConfig } from '../../services/records';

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
  /** Whether cards say who made their films; false on a creator's own page. */
  showCreator?: boolean;
  /** The row lies over a playing trailer. */
  isTrailerCarousel?: boolean;
}

export interface CardProps {
  content: ContentRecord;
  /** Place in the list, from 0. */
  index: number;
  /** The list that the item stands in: it decides the shape of its cards and the words under them. */
  playlist: PlaylistRecord;
  row: CardSettings;
  /** The card fills a cell of a grid. */
  inGrid?: boolean;
}

/** What each kind of card draws from. */
export interface DrawnCardProps extends CardProps {
  /** Read once a card: each reader of its own would watch them too. */
  theme: ThemeConfig;
  palette: ReturnType<typeof useColorPalette>;
  /** A 16:9 card; a poster otherwise. */
  horizontal: boolean;
  /** How many stand side by side; none in a grid. */
  numberOfCards?: number;
  /** Opens the item where it belongs, or does what the row does with it. */
  open: () => void;
  onLongPress?: () => void;
}
