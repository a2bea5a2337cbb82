import { type ComponentType, memo } from 'react';
import { openExternal } from '../../base/openExternal';
import { PlatformUtility } from '../../base/PlatformUtility';
import { DataContext } from '../../core/context/DataContext';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { CardUtility } from '../../core/utilities/CardUtility';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { NavigationUtility, type Navigator } from '../../core/utilities/NavigationUtility';
import { RouteNames } from '../../routes/RouteNames';
import type { ContentRecord } from '../../services/records';
import type { CardFrame } from './cardFrames';
import type { CardProps, DrawnCardProps } from './CardProps';
import { CardType0 } from './CardType0';
import { type CardName, chooseCard } from './chooseCard';
import { FramedCard } from './FramedCard';
import { usePressGuard } from './usePressGuard';

type Verb = (route: string, params: object) => void;

/** Takes the viewer from a card to the screen of its item. What goes wrong is logged; the viewer stays. */
function openItem(navigation: Navigator, item: ContentRecord, playlistId = '') {
  try {
    const go = navigation?.navigate as Verb | undefined;
    const push = (navigation?.push as Verb | undefined) ?? go;
    if (item.isGenre) {
      push?.(RouteNames.MORE_PLAYLIST, { id: `${item._id}_gn`, title: ContentUtility.getUrlTitle(item.name ?? item.title) });
    } else if (item.isReel && !item.isShortReel) go?.(RouteNames.REELS, { reelId: item._id });
    else if (playlistId === 'advertisement_playlist') void openExternal(item.link);
    else NavigationUtility.navigate(navigation, item, playlistId, false, DataContext.get());
  } catch (error) {
    console.error('The card could not be opened:', error);
  }
}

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
  const { content, index, playlist, row, inGrid } = props;
  const theme = useThemeConfig();
  const palette = useColorPalette();
  const guard = usePressGuard();
  const Card = CARDS[chooseCard(content, playlist.type, theme, PlatformUtility)];

  const open = () => {
    if (row.onPress) return row.onPress(content, ContentUtility.getContentType(content));
    row.beforeContentNavigation?.();
    guard(() => openItem(row.navigation, content, playlist._id));
  };
  return (
    <Card
      {...props}
      theme={theme}
      palette={palette}
      horizontal={Boolean(playlist.showHorizontal)}
      numberOfCards={inGrid ? undefined : CardUtility.getNumberOfCards(playlist)}
      open={open}
      onLongPress={row.onLongPress && (() => row.onLongPress?.(index, content))}
    />
  );
});
