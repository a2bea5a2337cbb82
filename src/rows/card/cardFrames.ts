import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { measures } from '../../core/form';
import type { DrawnCardProps } from './CardProps';

/** The boxes that the ordinary cards come in. */
export type CardFrame = 'genreCard' | 'CardType1' | 'CardType2' | 'CardType3' | 'CardType4';

type Place = Pick<DrawnCardProps, 'inGrid'> & {
  isDesktop: boolean;
  /** Words stand below the picture: close to it, and clear of the next row. */
  hasWords?: boolean;
};

const isWeb = PlatformUtility.isWeb();
/** Between a picture and its words, or what else stands below it in a grid. */
export const UNDER_CELL = 4;

const styles = StyleSheet.create({
  // Half of the distance on each side, so that every card of a row has a place of the same width.
  phoneRow: { paddingHorizontal: measures(false).across / 2 },
  desktopRow: { paddingHorizontal: measures(true).across / 2 },
  shadowed: { paddingTop: 6 },
  // The grid keeps its cells apart by itself.
  cell: { width: '100%' },
  underRow: { marginBottom: 12 },
  underCell: { marginBottom: UNDER_CELL },
  underWords: { paddingBottom: 12 - UNDER_CELL },
});

/** The room that a card leaves free between itself and its neighbours. */
export function cellStyle(frame: CardFrame, { inGrid, isDesktop, hasWords }: Place): StyleProp<ViewStyle> {
  if (inGrid) return styles.cell;
  const row = isDesktop ? styles.desktopRow : styles.phoneRow;
  return [row, frame === 'CardType1' && styles.shadowed, hasWords && styles.underWords];
}

export const getBottomMargin = ({ inGrid, hasWords }: Place): ViewStyle => (inGrid || hasWords ? styles.underCell : styles.underRow);

/** Round the card, so that it stands out from its ground. */
export const getCard1ShadowStyle = (colour: string, place: Place): ViewStyle => ({
  borderRadius: 20,
  shadowColor: colour,
  shadowRadius: 10,
  shadowOpacity: 1,
  shadowOffset: { width: 0, height: 0 },
  padding: isWeb ? 0 : place.inGrid ? 1 : 4,
  elevation: PlatformUtility.isAndroid() ? 5 : 0,
});
