/*
 * Puts a Card into the cell that its frame calls for and sets the progress bar and details below
 * it. The measures come from cardFrames; here the frame decides on the shadow, the border, the
 * clipping and whether there is anything below the card.
 */
import { View } from 'react-native';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { BgColorTool } from '../badges/BgColorTool';
import { ContentProgress } from '../badges/ContentProgress';
import { Card } from './Card';
import { cellStyle, getBottomMargin, getCard1ShadowStyle, type CardFrame } from './cardFrames';
import type { DrawnCardProps } from './CardProps';
import { ContentDetails, hasDetails } from './ContentDetails';

/** A card in its box, with the watched part and the details below it. */
export function FramedCard({ frame, ...card }: DrawnCardProps & { frame: CardFrame }) {
  const { backgroundColor } = useColorPalette();
  const isPlain = frame === 'genreCard';
  // The margin is 12 in a row, and in a grid 7 for horizontal cards or 2 for others. For frames
  // without a shadow the second entry is false, which React Native skips.
  const box = [
    { width: '100%', marginBottom: getBottomMargin(card) } as const,
    frame === 'CardType1' && getCard1ShadowStyle(BgColorTool(backgroundColor), card),
  ];
  // The caller's style comes last, so it wins over the cell's.
  return (
    <View style={[cellStyle(frame, card), card.style]}>
      <View style={frame === 'CardType4' && { borderRadius: 14, overflow: 'hidden' }}>
        <View style={box}>
          <Card {...card} borderOn={frame === 'CardType3'} />
        </View>
        {!isPlain && card.showProgressBar && <ContentProgress content={card.content} />}
        {!isPlain && hasDetails(card) && <ContentDetails {...card} />}
      </View>
    </View>
  );
}
