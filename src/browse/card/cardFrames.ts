import { Dimensions, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import type { CardProps } from './CardProps';

/** The boxes that the ordinary cards come in. */
export type CardFrame = 'genreCard' | 'CardType1' | 'CardType2' | 'CardType3' | 'CardType4';

type Place = Pick<CardProps, 'moreFrom' | 'horizontalMoreFrom' | 'verticalMoreFrom'>;

const windowWidth = Dimensions.get('window').width;
const isWeb = PlatformUtility.isWeb();

/** Room between a card and its neighbours in a row. */
const SIDES: Record<CardFrame, ViewStyle> = {
  CardType1: { paddingLeft: 4, paddingRight: isWeb ? 16 : 8, paddingTop: 6 },
  genreCard: { paddingLeft: 3, paddingRight: 8 },
  CardType2: { paddingLeft: 3, paddingRight: 8 },
  CardType3: { paddingLeft: 3, paddingRight: 8 },
  CardType4: { paddingLeft: 3, paddingRight: 8 },
};

/** A cell of a phone's grid. The share that it leaves free on each side stands for the gaps. */
const gridCell = (horizontal: boolean): ViewStyle =>
  horizontal
    ? { width: '100%', maxWidth: windowWidth / 2, borderRadius: 8, paddingTop: 3, paddingHorizontal: '3.5%' }
    : { width: '100%', maxWidth: (windowWidth - 18) / 3, borderRadius: 5, paddingHorizontal: '3.5%', paddingBottom: '5%' };

export const cellStyle = (frame: CardFrame, { moreFrom, horizontalMoreFrom, verticalMoreFrom }: Place): ViewStyle => {
  if (moreFrom) return gridCell(Boolean(horizontalMoreFrom));
  return verticalMoreFrom ? { width: '100%' } : SIDES[frame];
};

export function getBottomMargin({ moreFrom, horizontalMoreFrom }: Place): number {
  if (!moreFrom) return 12;
  return horizontalMoreFrom ? 7 : 2;
}

/** Round the card, so that it stands out from its ground. */
export const getCard1ShadowStyle = (colour: string, place: Place): ViewStyle => ({
  width: '100%',
  borderRadius: 20,
  shadowColor: colour,
  shadowRadius: 10,
  shadowOpacity: 1,
  shadowOffset: { width: 0, height: 0 },
  padding: isWeb ? 0 : place.moreFrom ? 1 : 4,
  elevation: PlatformUtility.isAndroid() ? 5 : 0,
});
