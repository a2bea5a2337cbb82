/*
 * Puts a card's tile into the box of its frame and stacks the progress bar and the words below it.
 * The frame settles the outer padding, who carries the bottom margin and whether there is a
 * border, while the row and the playlist switch the parts below on or off. A genre tile gets
 * neither bar nor words of its own.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BgColorTool } from '../../base/colours';
import { useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { TileBox } from '../../platform/tile';
import { ContentProgress } from '../badges/ContentProgress';
import { Card } from './Card';
import { cellStyle, getBottomMargin, getCard1ShadowStyle, type CardFrame } from './cardFrames';
import type { DrawnCardProps } from './CardProps';
import { ContentDetails, hasDetails } from './ContentDetails';

function ShadowBox({ children, ...place }: Parameters<typeof getBottomMargin>[0] & { children: ReactNode }) {
  const { backgroundColor } = useColorPalette();
  return <View style={[getBottomMargin(place), getCard1ShadowStyle(BgColorTool(backgroundColor), place)]}>{children}</View>;
}

type Props = DrawnCardProps & {
  frame: CardFrame;
  badgesShow?: boolean;
  /** What stands below the tile, in place of what the row wants to show there. */
  details?: ReactNode;
};

/** A card in its box, with the watched part and the details below it. */
export function FramedCard({ frame, details, ...card }: Props) {
  const { content, playlist, row } = card;
  const place = { inGrid: card.inGrid, horizontal: card.horizontal, isDesktop: useIsDesktop() };
  // With CardType1 the ShadowBox already carries the bottom margin, so the tile gets none;
  // otherwise the gap would count twice. Other frames pass it to the tile, 12 in a row and 4 in a
  // grid.
  const tile = <Card {...card} borderOn={frame === 'CardType3'} bottom={frame === 'CardType1' ? undefined : getBottomMargin(place)} />;
  return (
    <TileBox style={cellStyle(frame, place)}>
      {frame === 'CardType1' ? (
        <ShadowBox {...place}>{tile}</ShadowBox>
      ) : (
        tile
      )}
      {frame !== 'genreCard' && row.showProgressBar && <ContentProgress content={content} />}
      {details ?? (frame !== 'genreCard' && hasDetails(playlist) && <ContentDetails {...card} />)}
    </TileBox>
  );
}
