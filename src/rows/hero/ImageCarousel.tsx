/*
 * Draws a playlist as a carousel of pages, one at a time, that open their item when pressed. The
 * row's edges and the content width give the page width, and from this and the window's height
 * follow the picture's height and whether the words stand on it or beside it. The page renderer
 * reads all of these, and the slideshow supplies the autoplay and, where there is one, the pause
 * button.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { PauseButton } from '../../component/UI/carousel/PauseButton';
import { SnapCarousel } from '../../component/UI/carousel/SnapCarousel';
import { fading, softly } from '../../component/UI/gradient/fading';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useIsDesktop } from '../../core/form';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { inBrowser } from '../../platform/target';
import type { ContentRecord } from '../../services/records';
import { heroPicture } from '../card/cardPicture';
import { imageButton } from '../card/imageButton';
import { PlaylistNameComponent } from '../PlaylistNameComponent';
import { rowEdges } from '../rowEdges';
import type { RowProps } from '../RowProps';
import { useContentWidth } from '../useSliderWidth';
import { desktopHero } from './desktopHero';
import { ImageCarouselContent } from './ImageCarouselContent';
import { useSlideshow } from './useSlideshow';

/** The picture runs out into the ground on which the words stand. Where it can't, it has round corners like any card. */
const SINKING = inBrowser ? fading(softly('right', 40)) : { borderRadius: 16 };

/**
 * Three evenly spaced stops: clear at the top, about 65% black halfway (a6 is 166 of 255) and
 * about 88% at the foot, where the words are.
 */
const SHADE = ['#00000000', '#000000a6', '#000000e0'] as const;

/**
 * Kept outside the component so that the carousel gets the same function on each render.
 */
const keyOf = ({ _id }: ContentRecord) => _id;

/** The hero of desktops and tablets: a page an item, with its words beside a large picture or, in a narrow window, on its foot. */
export function ImageCarousel(props: RowProps) {
  const { playlist, navigation } = props;
  const theme = useThemeConfig();
  const { cardType, playlistConfiguration } = theme;
  const { primaryColor, textColor } = useColorPalette();
  const { indent, inset, right } = rowEdges(theme, useIsDesktop());
  const left = indent + inset;
  // With a content width of 1200, a left edge of 60 and a right one of 40, a page is 1100 wide.
  // The carousel below gets 1160, since each page carries the left edge as its own margin.
  const pageWidth = useContentWidth() - left - right;
  const { onPicture, height } = desktopHero(pageWidth, useDimensionsContext()?.height);
  const { autoplay, pause } = useSlideshow(playlist);
  // Type 1 has a tinted ground and type 3 a border. Both make the page's edge visible, so words
  // beside the picture need padding to stand off from it.
  const isFramed = cardType === 1 || cardType === 3;

  // Values from the component that are used in here must be in the dependency list, or pages keep
  // old sizes and colours. The data context is no such value: it is read at the moment of the
  // press.
  const renderItem = useCallback(
    (item: ContentRecord) => {
      const { uri, blurhash } = heroPicture(item, true);
      // Later children are painted over earlier ones, so on the picture the order has to be
      // picture, shade, words. Beside it the words come first and stand on the left. The image is
      // absolute and gives no height, which is why its box has a minimum. The tint appends 0d,
      // about 5% opacity, to the text colour, which must therefore be a six-digit hex colour.
      return (
        // What is left of the page keeps the next one's words clear of this one's picture while they turn.
        <Touchable
          accessibilityRole={imageButton}
          pressedOpacity={0.9}
          onPress={() => NavigationUtility.navigate(navigation, item, playlist._id, false, DataContext.get())}
          style={[
            styles.page,
            { marginLeft: left },
            cardType === 1 && { backgroundColor: `${textColor}0d` },
            cardType === 3 && { borderWidth: 2, borderColor: primaryColor },
            // Else the words begin where the rows below do.
            isFramed && !onPicture && { paddingLeft: 32 },
          ]}
        >
          {!onPicture && <ImageCarouselContent content={item} playlist={playlist} />}
          <View style={[onPicture ? styles.whole : [styles.half, SINKING], { minHeight: height }]}>
            <ImageComponent
              source={{ uri }}
              shownWidth={onPicture ? pageWidth : pageWidth / 2}
              blurhash={blurhash}
              resizeMode="cover"
              style={StyleSheet.absoluteFill}
            />
          </View>
          {onPicture && <LinearGradient pointerEvents="none" colors={SHADE} style={styles.shade} />}
          {onPicture && <ImageCarouselContent onPicture content={item} playlist={playlist} />}
        </Touchable>
      );
    },
    [navigation, playlist, left, pageWidth, height, onPicture, isFramed, cardType, primaryColor, textColor],
  );

  // The heading loses its press handler, and the undefined has to follow the spread to win. The
  // space below it is 4 for titles at the bottom, 16 for a visible name and otherwise 0. Slider
  // and item are equally wide, so exactly one page shows. The pause button sits 12 further in than
  // the right edge.
  return (
    <View style={{ marginBottom: 24 }}>
      <View style={{ marginLeft: left, marginBottom: playlistConfiguration?.title === 'bottom' ? 4 : props.visibleName ? 16 : 0 }}>
        <PlaylistNameComponent {...props} onPress={undefined} />
      </View>
      <SnapCarousel
        data={playlist.content ?? []}
        keyOf={keyOf}
        renderItem={renderItem}
        sliderWidth={left + pageWidth}
        itemWidth={left + pageWidth}
        autoplay={autoplay}
        arrows="together"
      />
      {pause && <PauseButton {...pause} style={[styles.pause, { right: right + 12 }]} />}
    </View>
  );
}

/**
 * The clipping on the page is what gives the picture and its shade the round corners. The half
 * picture stretches, so it grows with words that are taller than its minimum height.
 */
const styles = StyleSheet.create({
  // All as high as the one with the most to say.
  page: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', borderRadius: 16, overflow: 'hidden' },
  half: { width: '50%', alignSelf: 'stretch', overflow: 'hidden' },
  pause: { position: 'absolute', top: 12, borderRadius: 16, backgroundColor: 'rgba(0,0,0,0.6)' },
  whole: { width: '100%' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '65%' },
});
