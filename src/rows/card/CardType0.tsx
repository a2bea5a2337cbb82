import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { openExternal } from '../../base/openExternal';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { BadgesComponent } from '../badges/BadgesComponent';
import { ContentProgress } from '../badges/ContentProgress';
import { POSTER, shapedPicture, WIDE } from './cardPicture';
import type { DrawnCardProps } from './CardProps';
import { ContentDetails, hasDetails } from './ContentDetails';
import { imageButton } from './imageButton';

/** A plain dark ground, for pictures that come without a hash of their own. */
const USUAL_BLURHASH = 'L02rs+j[fQj[_3j[fQj[fQfQfQfQ';

/** How wide a desktop card is, with the gap on its right. A cell of a grid says its own width. */
export function createStyles(
  { sidebar, leftSideGap }: { sidebar?: boolean; leftSideGap?: boolean | number },
  windowWidth: number,
  numberOfCards: number | undefined,
  horizontal: boolean,
  narrowed = false,
) {
  const available = windowWidth - (narrowed ? 38 : 0);
  return {
    card: {
      width: numberOfCards ? available / numberOfCards : '100%',
      // A row gives each card a little less, so that the next one looks in.
      maxWidth: '100%',
      paddingRight: numberOfCards ? (sidebar || leftSideGap ? 30 : 20) : 0,
      marginBottom: 40,
    } satisfies ViewStyle,
    image: { width: '100%', aspectRatio: horizontal ? WIDE : POSTER } satisfies ViewStyle,
  };
}

type Props = DrawnCardProps & {
  /** Cards stand a little closer. */
  narrowed?: boolean;
  /** Lies over the picture, in place of the badges. */
  overlay?: ReactNode;
  /** Stands below the picture, in place of what the row wants to show there. */
  details?: ReactNode;
};

/** The plain card of the desktop: square corners, the words below the picture. */
export function CardType0({ narrowed, overlay, details, ...props }: Props) {
  const { content, horizontal, numberOfCards, row, theme } = props;
  const windowWidth = useDimensionsContext()?.width ?? 0;
  const styles = createStyles(theme, windowWidth, numberOfCards, horizontal, narrowed);
  const { uri, blurhash } = shapedPicture(content, horizontal);
  const name = content.title || content.name;

  // Over a trailer, a press chooses a film and opens none.
  const isChosen = row.isTrailerCarousel && row.selectedContentId === content._id;

  const press = () => {
    if (row.selectedContentId === content._id) return;
    if (content.link) void openExternal(content.link);
    else if (row.playIcon !== content._id) props.open();
  };

  return (
    <View style={styles.card}>
      <Touchable
        accessibilityRole={imageButton}
        accessibilityLabel={`Video title${name}`}
        accessibilityValue={{ text: content.title }}
        pressedOpacity={0.8}
        onPress={press}
        onLongPress={props.onLongPress}
        style={[styles.image, isChosen && { borderWidth: 3, borderColor: props.palette.textColor }]}
      >
        {overlay ? (
          <View style={{ position: 'absolute', top: 8, left: 8, right: 8, zIndex: 10, alignItems: 'flex-end' }}>{overlay}</View>
        ) : (
          <BadgesComponent
            content={content}
            theme={theme}
            playlistType={props.playlist.type}
            contentIndex={props.index + 1}
            numberOfCards={numberOfCards}
            horizontalHero={horizontal}
          />
        )}
        <ImageComponent
          source={{ uri }}
          blurhash={blurhash || USUAL_BLURHASH}
          resizeMode="cover"
          upright={!horizontal}
          shownWidth={windowWidth / (numberOfCards || 6)}
          accessibilityRole="image"
          accessibilityLabel="Video thumbnail"
          accessibilityValue={{ text: name }}
          style={StyleSheet.absoluteFill}
        />
      </Touchable>
      <View style={{ paddingLeft: 4, paddingTop: details ? 8 : 0 }}>
        {row.showProgressBar && (content.currentTime ?? 0) > 0 && (
          <View style={{ marginVertical: 4 }}>
            <ContentProgress content={content} />
          </View>
        )}
        {details ?? (hasDetails(props.playlist) && <ContentDetails {...props} />)}
      </View>
    </View>
  );
}
