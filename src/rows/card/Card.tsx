import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { BgColorTool, readableOn } from '../../base/colours';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { loadedPart } from '../../component/UI/loadedScreen';
import { SpinnerAnimation } from '../../component/UI/spinner/SpinnerAnimation';
import { useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { useWindowWidth } from '../../core/providers/DimensionsProvider';
import { inBrowser } from '../../platform/target';
import { TileBox, TileButton } from '../../platform/tile';
import { BadgesComponent } from '../badges/BadgesComponent';
import { isPaid } from '../badges/cardBadges';
import { ContentProgress } from '../badges/ContentProgress';
import { InBoxTitle } from '../badges/InBoxTitle';
import { PlayIcon } from '../badges/PlayIcon';
import { cellStyle, getBottomMargin, getCard1ShadowStyle, type CardFrame } from './cardFrames';
import { cardPicture, POSTER, WIDE } from './cardPicture';
import type { DrawnCardProps } from './CardProps';
import { ContentDetails, hasDetails } from './ContentDetails';
import { PictureName } from './PictureName';

/** Any colour, for a tile without a picture. */
const generateColor = () =>
  `#${Math.floor(Math.random() * 0xffffff)
    .toString(16)
    .padStart(6, '0')}`;

const CreatorOverlay = loadedPart(() => import('./creator/CreatorOverlay'));
const LinkConfirmation = loadedPart(async () => ({
  default: (await import('../../component/UI/modal/LinkConfirmation')).LinkConfirmation,
}));

type Props = DrawnCardProps & {
  borderOn?: boolean;
  badgesShow?: boolean;
  /** Words of its own stand below the tile, and begin with the title. */
  isNamed?: boolean;
  /** Room below the tile. */
  bottom?: ViewStyle;
};

/** The tile of one item: its picture in the shape of its row, and what is to be said about it on top. */
function Card(props: Props) {
  const { content, horizontal, row, borderOn } = props;
  const { textColor, primaryColor } = props.palette;
  const { creatorMode, creatorType, contentComponents } = props.theme;
  const isDesktop = useIsDesktop();
  const windowWidth = useWindowWidth();
  const [asksForLink, setAsksForLink] = useState(false);
  const [isLost, setIsLost] = useState(false);
  const [colour] = useState(() => (content.isGenre ? generateColor() : undefined));

  const { uri, blurhash, ratio } = cardPicture(content, horizontal);
  const name = content.title || content.name;
  const hasPicture = ratio === 1 || (horizontal ? content.horizontalThumbnail : content.verticalThumbnail);
  const needsName = !content.isGenre && !props.isNamed && !props.playlist.showName && (!hasPicture || isLost);
  const isOpening = row.selectedContentId === content._id;
  // Over a trailer, a press chooses a film and opens none.
  const isChosen = isOpening && row.isTrailerCarousel;
  const isPlaying = row.playIcon === content._id;

  const press = () => {
    if (isOpening) return;
    // An item that has a link is an advert; it leads nowhere in the app, not even with an empty one.
    if (content.link != null) setAsksForLink(Boolean(content.link));
    else if (!isPlaying) props.open();
  };

  const tile = (
    <TileButton
      label={`Video tile${name}`}
      value={content.title}
      onPress={press}
      onLongPress={props.onLongPress}
      lifts={Boolean(contentComponents?.hoverEffect)}
      style={[
        styles.box,
        props.bottom,
        SHAPES[ratio],
        { backgroundColor: colour ?? `${textColor}33` },
        creatorMode && Number(creatorType) === 1 && { borderRadius: 8 },
        colour && { borderRadius: 4 },
        borderOn && { borderWidth: 2, borderColor: primaryColor },
        isChosen && { borderWidth: 3, borderColor: textColor },
      ]}
    >
      {uri && (
        <ImageComponent
          source={{ uri }}
          blurhash={blurhash}
          resizeMode="stretch"
          upright={ratio === POSTER}
          // A grid has about so many beside each other.
          shownWidth={windowWidth / (props.numberOfCards || (isDesktop ? 6 : 2.5))}
          accessibilityRole="image"
          accessibilityLabel="Video thumbnail"
          accessibilityValue={{ text: name }}
          onError={() => setIsLost(true)}
          style={styles.picture}
        />
      )}
      {needsName && (
        <PictureName name={name} place={props.playlist.type === 'top 10' ? 'top' : isPaid(content) ? 'aboveBadge' : undefined} />
      )}
      {isOpening && !isChosen && (
        <View style={[StyleSheet.absoluteFill, styles.veil]}>
          {/* Pictures are rather dark than light, also where the theme's words are black. */}
          <SpinnerAnimation type="Wave" size={25} color={readableOn('#333333', textColor)} />
        </View>
      )}
      {colour && <InBoxTitle content={content} gradientColor={`${colour}20`} numberOfCards={props.numberOfCards} />}
      {props.badgesShow !== false && (
        <BadgesComponent
          content={content}
          theme={props.theme}
          playlistType={props.playlist.type}
          contentIndex={props.index + 1}
          numberOfCards={props.numberOfCards}
          horizontalHero={horizontal}
        />
      )}
      {isPlaying && <PlayIcon />}
    </TileButton>
  );

  return (
    <>
      {tile}
      {asksForLink && <LinkConfirmation link={content.link!} title={content.title} onClose={() => setAsksForLink(false)} />}
    </>
  );
}

function ShadowBox({ children, ...place }: Parameters<typeof getBottomMargin>[0] & { children: ReactNode }) {
  const { backgroundColor } = useColorPalette();
  return <View style={[getBottomMargin(place), getCard1ShadowStyle(BgColorTool(backgroundColor), place)]}>{children}</View>;
}

type FramedProps = DrawnCardProps & {
  frame: CardFrame;
  badgesShow?: boolean;
  /** What stands below the tile, in place of what the row wants to show there. */
  details?: ReactNode;
};

/**
 * Among creators' films, which name who made them below the picture, a series without any words stands nameless. In a top 10
 * its number stands where they would.
 */
const lacksCreator = ({ frame, details, theme, content, playlist }: FramedProps, isDesktop: boolean) =>
  Boolean(theme.creatorMode && Number(theme.creatorType) !== 1 && !isDesktop && content.userInfo) &&
  frame !== 'genreCard' &&
  details === undefined &&
  playlist.type !== 'top 10' &&
  !hasDetails(playlist);

/** A card in its box, with the watched part and the details below it. */
export function FramedCard({ frame, details, ...card }: FramedProps) {
  const { content, playlist, row } = card;
  const hasWords = details !== undefined || (frame !== 'genreCard' && hasDetails(playlist));
  const place = { inGrid: card.inGrid, isDesktop: useIsDesktop(), hasWords };
  const bottom = frame === 'CardType1' ? undefined : getBottomMargin(place);
  const picture = <Card {...card} isNamed={Boolean(details)} borderOn={frame === 'CardType3'} bottom={bottom} />;
  const tile = lacksCreator({ frame, details, ...card }, place.isDesktop) ? (
    <View>
      {picture}
      <CreatorOverlay {...card} bottom={bottom} />
    </View>
  ) : (
    picture
  );
  return (
    <TileBox style={cellStyle(frame, place)}>
      {frame === 'CardType1' ? <ShadowBox {...place}>{tile}</ShadowBox> : tile}
      {frame !== 'genreCard' && row.showProgressBar && <ContentProgress content={content} />}
      {details ?? (hasWords && <ContentDetails {...card} />)}
    </TileBox>
  );
}

const styles = StyleSheet.create({
  wide: { aspectRatio: WIDE },
  poster: { aspectRatio: POSTER },
  square: { aspectRatio: 1 },
  box: {
    width: '100%',
    borderRadius: 14,
    overflow: 'hidden',
    ...(inBrowser && { transitionProperty: 'transform', transitionDuration: '0.2s' }),
  } as ViewStyle,
  picture: { width: '100%', height: '100%' },
  veil: {
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.1)',
  },
});
const SHAPES: Record<number, ViewStyle> = { [WIDE]: styles.wide, [POSTER]: styles.poster, 1: styles.square };
