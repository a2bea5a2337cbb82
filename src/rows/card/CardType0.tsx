import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { openExternal } from '../../base/openExternal';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useWindowWidth } from '../../core/providers/DimensionsProvider';
import { BadgesComponent } from '../badges/BadgesComponent';
import { ContentProgress } from '../badges/ContentProgress';
import { cellStyle } from './cardFrames';
import { POSTER, shapedPicture, WIDE } from './cardPicture';
import type { DrawnCardProps } from './CardProps';
import { ContentDetails, hasDetails } from './ContentDetails';
import { imageButton } from './imageButton';

/** A plain dark ground, for pictures that come without a hash of their own. */
const USUAL_BLURHASH = 'L02rs+j[fQj[_3j[fQj[fQfQfQfQ';

type Props = DrawnCardProps & {
  /** Facts about the item. They stand below the words: the poster has its title on it. */
  facts?: ReactNode;
  /** Stands below the picture, in place of what the row wants to show there. */
  details?: ReactNode;
};

/** The plain card of the desktop: the words below the picture, and square corners unless other cards stand beside it. */
export function CardType0({ facts, details, ...props }: Props) {
  const { content, horizontal, numberOfCards, row, theme } = props;
  const windowWidth = useWindowWidth();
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
    <View style={[cellStyle('CardType4', { inGrid: props.inGrid, isDesktop: true }), !props.inGrid && styles.card]}>
      <Touchable
        accessibilityRole={imageButton}
        accessibilityLabel={`Video title${name}`}
        accessibilityValue={{ text: content.title }}
        pressedOpacity={0.8}
        onPress={press}
        onLongPress={props.onLongPress}
        style={[
          { aspectRatio: horizontal ? WIDE : POSTER },
          theme.creatorMode && styles.round,
          isChosen && { borderWidth: 3, borderColor: props.palette.textColor },
        ]}
      >
        <BadgesComponent
          content={content}
          theme={theme}
          playlistType={props.playlist.type}
          contentIndex={props.index + 1}
          numberOfCards={numberOfCards}
          horizontalHero={horizontal}
        />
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
      <View style={{ paddingTop: details ? 8 : 0 }}>
        {row.showProgressBar && (content.currentTime ?? 0) > 0 && (
          <View style={{ marginVertical: 4 }}>
            <ContentProgress content={content} />
          </View>
        )}
        {details ?? (hasDetails(props.playlist) && <ContentDetails {...props} />)}
        {facts && <View style={styles.facts}>{facts}</View>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 16 },
  round: { borderRadius: 14, overflow: 'hidden' },
  facts: { flexDirection: 'row', marginVertical: 4 },
});
