import { memo, type ComponentType } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import type { CardFrame } from './cardFrames';
import type { CardProps, DrawnCardProps } from './CardProps';
import { CardType0 } from './CardType0';
import { chooseCard, type CardName } from './chooseCard';
import { FramedCard } from './FramedCard';
import { openItem } from './openItem';
import { usePressGuard } from './usePressGuard';

const framed = (frame: CardFrame) => (props: DrawnCardProps) => <FramedCard {...props} frame={frame} />;

const CardType4 = framed('CardType4');

/** Every kind of card. One that isn't built yet is drawn as the nearest that is. */
const CARDS: Record<CardName, ComponentType<DrawnCardProps>> = {
  genreCard: framed('genreCard'),
  CardType0,
  CardType1: framed('CardType1'),
  CardType2: framed('CardType2'),
  CardType3: framed('CardType3'),
  CardType4,
  CreatorCard: CardType4,
  CreatorCard2: CardType4,
  CreatorCardType0: CardType4,
  TrendingCreatorCard: CardType4,
};

/** One item of the catalogue as a card of the kind that the theme wants; a press opens it. */
export const Content = memo(function Content(props: CardProps) {
  const { content, playlistType, beforeContentNavigation, navigation } = props;
  const theme = useThemeConfig();
  const palette = useColorPalette();
  const guard = usePressGuard();
  const Card = CARDS[chooseCard(content, playlistType, theme, PlatformUtility)];

  const navigationHandler: DrawnCardProps['navigationHandler'] = (item, playlistId) => {
    beforeContentNavigation?.();
    guard(() => openItem(navigation, item, playlistId));
  };
  return (
    <Card
      {...props}
      theme={theme}
      palette={palette}
      contentType={ContentUtility.getContentType(content)}
      navigationHandler={navigationHandler}
    />
  );
});
