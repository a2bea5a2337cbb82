import type { ThemeConfig } from '../services/records';

interface Row {
  sliderWidth: number;
  numberOfCards: number;
  showHorizontal?: boolean;
  isWeb: boolean;
}

/** How wide a card's place in its row is: the next card always looks in from the right. */
export function cardWidth(
  { sliderWidth, numberOfCards, showHorizontal, isWeb }: Row,
  { creatorMode, creatorType }: Pick<ThemeConfig, 'creatorMode' | 'creatorType'>,
): number {
  if (!numberOfCards) return sliderWidth * 0.28;
  const width = (sliderWidth / numberOfCards) * (isWeb ? 0.95 : 0.85);
  if (!creatorMode || Number(creatorType) !== 1) return width;
  return width * (showHorizontal ? 0.85 : 0.97);
}
