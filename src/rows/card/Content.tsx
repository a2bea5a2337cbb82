/*
 * Turns one catalogue item into the kind of card that chooseCard names, and decides what a press
 * on it does. Content reads the theme, the palette and the card count and hands them down together
 * with open. A press that reaches open goes to the row's own handler if there is one, else through
 * the press guard to openItem, which picks the screen.
 */
import { type ComponentType, memo } from 'react';
import { View } from 'react-native';
import { openExternal } from '../../base/openExternal';
import { loadedPart } from '../../component/UI/loadedScreen';
import { Shape } from '../../component/UI/shape/Shape';
import { DataContext } from '../../core/context/DataContext';
import { useIsDesktop, usePlatform } from '../../core/form';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { NavigationUtility, type Navigator } from '../../core/utilities/NavigationUtility';
import { RouteNames } from '../../routes/RouteNames';
import type { ContentRecord } from '../../services/records';
import { useNumberOfCards } from '../useNumberOfCards';
import { cellStyle, type CardFrame } from './cardFrames';
import { POSTER, WIDE } from './cardPicture';
import type { CardProps, DrawnCardProps } from './CardProps';
import { CardType0 } from './CardType0';
import { type CardName, chooseCard, type CreatorCardName } from './chooseCard';
import { FramedCard } from './Card';
import { usePressGuard } from './usePressGuard';

type Verb = (route: string, params: object) => void;

/** Takes the viewer from a card to the screen of its item. What goes wrong is logged; the viewer stays. */
function openItem(navigation: Navigator, item: ContentRecord, playlistId = '') {
  try {
    // A navigator without push uses navigate in its place; with neither, the genre and reel
    // branches do nothing.
    const go = navigation?.navigate as Verb | undefined;
    const push = (navigation?.push as Verb | undefined) ?? go;
    // The order decides: a genre opens as a list even in the advertisement playlist, its id 42
    // becoming 42_gn. A short reel passes over the reel screen and goes on to the last two
    // branches.
    if (item.isGenre) {
      push?.(RouteNames.MORE_PLAYLIST, { id: `${item._id}_gn`, title: ContentUtility.getUrlTitle(item.name ?? item.title) });
    } else if (item.isReel && !item.isShortReel) push?.(RouteNames.REELS, { reelId: item._id });
    else if (playlistId === 'advertisement_playlist') void openExternal(item.link);
    else NavigationUtility.navigate(navigation, item, playlistId, false, DataContext.get());
  } catch (error) {
    console.error('The card could not be opened:', error);
  }
}

/**
 * Called once for each kind while the module loads. Called during a render, it would make a new
 * component type each time, and React would mount the card afresh.
 */
const framed = (frame: CardFrame) => (props: DrawnCardProps) => <FramedCard {...props} frame={frame} />;

/** Keeps a card's place until its code is here. */
function CardShape({ horizontal, inGrid }: DrawnCardProps) {
  // CreatorCard uses the frame CardType4 too, so its side padding is the same before and after
  // loading.
  const place = { inGrid, isDesktop: useIsDesktop() };
  return (
    <View style={cellStyle('CardType4', place)}>
      <Shape style={{ aspectRatio: horizontal ? WIDE : POSTER, marginBottom: 56 }} />
    </View>
  );
}

const CreatorCards = loadedPart(() => import('./creator/CreatorCards'), CardShape);
const creators = (kind: CreatorCardName) => (props: DrawnCardProps) => <CreatorCards {...props} kind={kind} />;

/** Every kind of card. */
const CARDS: Record<CardName, ComponentType<DrawnCardProps>> = {
  genreCard: framed('genreCard'),
  CardType0,
  CardType1: framed('CardType1'),
  CardType2: framed('CardType2'),
  CardType3: framed('CardType3'),
  CardType4: framed('CardType4'),
  CreatorCard: creators('CreatorCard'),
  CreatorCard2: creators('CreatorCard2'),
  CreatorCardType0: creators('CreatorCardType0'),
  TrendingCreatorCard: creators('TrendingCreatorCard'),
};

/** One item of the catalogue as a card of the kind that the theme wants; a press opens it. */
export const Content = memo(function Content(props: CardProps) {
  // memo compares props shallowly, so a row object built anew at each render makes every card of
  // that row draw again.
  const { content, index, playlist, row, inGrid } = props;
  const theme = useThemeConfig();
  const palette = useColorPalette();
  const guard = usePressGuard();
  const numberOfCards = useNumberOfCards(playlist);
  const Card = CARDS[chooseCard(content, playlist.type, theme, usePlatform())];

  // A row's onPress replaces everything below it, the guard and beforeContentNavigation included.
  // A value of false counts as no handler.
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
      numberOfCards={inGrid ? undefined : numberOfCards}
      open={open}
      onLongPress={row.onLongPress && (() => row.onLongPress?.(index, content))}
    />
  );
});
