import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { WIDE } from '../card/cardPicture';
import { useContentWidth } from '../useSliderWidth';

/** Share of the row that a card takes, but in a lying window of its height. */
const CARD_SHARE = 0.9;
const MOST = 0.55;
/** Above the cards, and between them and the next row's title. */
const ROOM = { paddingTop: 8, paddingBottom: 20 };

/** The size of a row of playing cards, and of a card in it. */
export function useVideoCardsConfig() {
  const width = useContentWidth();
  const { height: windowHeight = Infinity } = useDimensionsContext() ?? {};
  const cardWidth = Math.min(width * CARD_SHARE, windowHeight * MOST * WIDE);
  return {
    width,
    cardWidth,
    itemWidth: cardWidth + width * 0.01,
    place: { height: cardWidth / WIDE + ROOM.paddingTop + ROOM.paddingBottom, ...ROOM },
  };
}
