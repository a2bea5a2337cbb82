import { WIDE } from '../card/cardPicture';
import { useContentWidth } from '../useSliderWidth';

/** Share of the row that a card takes, and room above and below it. */
const CARD_SHARE = 0.9;
export const CARD_GAP = 8;

/** The size of a row of playing cards, and of a card in it. */
export function useVideoCardsConfig() {
  const width = useContentWidth();
  const cardWidth = width * CARD_SHARE;
  return { width, cardWidth, itemWidth: width * 0.91, height: cardWidth / WIDE + 2 * CARD_GAP };
}
