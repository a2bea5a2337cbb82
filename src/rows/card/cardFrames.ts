import { StyleSheet, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import type { DrawnCardProps } from './CardProps';

/** The boxes that the ordinary cards come in. */
export type CardFrame = 'genreCard' | 'CardType1' | 'CardType2' | 'CardType3' | 'CardType4';

type Place = Pick<DrawnCardProps, 'inGrid' | 'horizontal'> & { isDesktop: boolean };

const isWeb = PlatformUtility.isWeb();

const styles = StyleSheet.create({
  row: { paddingLeft: 3, paddingRight: 8 },
  shadowedRow: { paddingLeft: 4, paddingRight: isWeb ? 16 : 8, paddingTop: 6 },
  // A phone's grid: the share that a cell leaves free on each side stands for the gaps.
  posters: { width: '100%', paddingHorizontal: '3.5%', paddingBottom: '5%' },
  wide: { width: '100%', paddingTop: 3, paddingHorizontal: '3.5%' },
  filled: { width: '100%' },
  underRow: { marginBottom: 12 },
  underPosters: { marginBottom: 2 },
  underWide: { marginBottom: 7 },
});

/** The room that a card leaves free between itself and its neighbours. */
export function cellStyle(frame: CardFrame, { inGrid, horizontal, isDesktop }: Place): ViewStyle {
  if (inGrid && isDesktop) return styles.filled;
  if (inGrid) return horizontal ? styles.wide : styles.posters;
  return frame === 'CardType1' ? styles.shadowedRow : styles.row;
}

export function getBottomMargin({ inGrid, horizontal, isDesktop }: Place): ViewStyle {
  if (!inGrid || isDesktop) return styles.underRow;
  return horizontal ? styles.underWide : styles.underPosters;
}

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
