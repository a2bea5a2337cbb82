import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { WIDE } from '../card/cardPicture';
import { useContentWidth } from '../useSliderWidth';

/** Share of the row that a card takes, but in a lying window of its height; and room above and below it. */
const CARD_SHARE = 0.9;
const MOST = 0.55;
export const CARD_GAP = 8;

/** The size of a row of playing cards, and of a card in it. */
export function useVideoCardsConfig() {
  const width = useContentWidth();
  const { height: windowHeight = Infinity } = useDimensionsContext() ?? {};
  const cardWidth = Math.min(width * CARD_SHARE, windowHeight * MOST * WIDE);
  return { width, cardWidth, itemWidth: cardWidth + width * 0.01, height: cardWidth / WIDE + 2 * CARD_GAP };
}
