import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { SnapCarousel } from '../../component/UI/carousel/SnapCarousel';
import { fading } from '../../component/UI/gradient/fading';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useIsDesktop } from '../../core/form';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import type { ContentRecord } from '../../services/records';
import { shapedPicture, WIDE } from '../card/cardPicture';
import { imageButton } from '../card/imageButton';
import { PlaylistNameComponent } from '../PlaylistNameComponent';
import { rowEdges } from '../rowEdges';
import type { RowProps } from '../RowProps';
import { useContentWidth } from '../useSliderWidth';
import { autoplayOf } from './autoplayOf';
import { ImageCarouselContent } from './ImageCarouselContent';

/** The picture runs out into the ground on which the words stand. */
const SINKING = fading('linear-gradient(to right, transparent, black 30%)');

const keyOf = ({ _id }: ContentRecord) => _id;

/** The desktop's hero: a page for each item, with its words beside a large picture. */
export function ImageCarousel(props: RowProps) {
  const { playlist, navigation } = props;
  const theme = useThemeConfig();
  const { cardType, playlistConfiguration } = theme;
  const { primaryColor, textColor } = useColorPalette();
  const { indent, inset, right } = rowEdges(theme, useIsDesktop());
  const left = indent + inset;
  const pageWidth = useContentWidth() - left - right;

  const renderItem = useCallback(
    (item: ContentRecord) => {
      const { uri, blurhash } = shapedPicture(item, true);
      return (
        <Touchable
          accessibilityRole={imageButton}
          accessibilityLabel={item.title || item.seriesName}
          pressedOpacity={0.9}
          onPress={() => NavigationUtility.navigate(navigation, item, playlist._id, false, DataContext.get())}
          style={[
            styles.page,
            cardType === 1 && { backgroundColor: `${textColor}0d` },
            cardType === 3 && { borderWidth: 2, borderColor: primaryColor },
          ]}
        >
          <ImageCarouselContent content={item} playlist={playlist} />
          <View style={[styles.picture, { minHeight: pageWidth / 2 / WIDE }, SINKING]}>
            <ImageComponent
              source={{ uri }}
              shownWidth={pageWidth / 2}
              blurhash={item.horizontalThumbnail ? blurhash : undefined}
              resizeMode="cover"
              style={StyleSheet.absoluteFill}
            />
          </View>
        </Touchable>
      );
    },
    [navigation, playlist, pageWidth, cardType, primaryColor, textColor],
  );

  return (
    <View style={{ marginLeft: left, marginBottom: 16 }}>
      <View style={{ marginBottom: playlistConfiguration?.title === 'bottom' ? 4 : props.visibleName ? 16 : 0 }}>
        <PlaylistNameComponent {...props} onPress={undefined} />
      </View>
      <SnapCarousel
        data={playlist.content ?? []}
        keyOf={keyOf}
        renderItem={renderItem}
        sliderWidth={pageWidth}
        itemWidth={pageWidth}
        autoplay={autoplayOf(playlist)}
        keepArrows
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // All as high as the one with the most to say.
  page: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', borderRadius: 16, overflow: 'hidden' },
  picture: { width: '50%', alignSelf: 'stretch' },
});
