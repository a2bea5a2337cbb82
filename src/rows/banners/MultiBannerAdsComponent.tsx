/*
 * Shows a row's banners one at a time over the full width, with dots below when there are several.
 * The carousel reports its position into `index`, which marks the dot; a pressed dot goes back
 * through the carousel's ref. A pressed banner opens the quiz or goes to `usePressedLink`, whose
 * dialog is drawn beside the carousel.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { PaginationDots } from '../../component/UI/carousel/PaginationDots';
import { SnapCarousel, type SnapCarouselHandle } from '../../component/UI/carousel/SnapCarousel';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useIsDesktop } from '../../core/form';
import { useColorPalette, useScreenEnabled, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { RouteNames } from '../../routes/RouteNames';
import type { ContentRecord } from '../../services/records';
import { imageButton } from '../card/imageButton';
import { rowEdges } from '../rowEdges';
import type { RowProps } from '../RowProps';
import { useContentWidth } from '../useSliderWidth';
import { usePressedLink } from './usePressedLink';

/**
 * Width to height: a picture 640 wide is 100 high.
 */
const SHAPE = 6.4;
const USUAL_DELAY = 3000;
const keyOf = ({ _id }: ContentRecord) => _id;

/** Wide banners that lead out of the app or, on a phone, to the quiz: one at a time. */
export function MultiBannerAdsComponent({ playlist, navigation }: RowProps) {
  const theme = useThemeConfig();
  const { multiBannerAds } = theme;
  const { textColor } = useColorPalette();
  const { indent, inset, right } = rowEdges(theme, useIsDesktop());
  // A slide is as wide as the carousel, so the row's edges are kept as margins inside each slide.
  const left = indent + inset;
  const hasQuiz = useScreenEnabled('quiz');
  const width = useContentWidth();
  const [index, setIndex] = useState(0);
  const carousel = useRef<SnapCarouselHandle>(null);
  const { ask, dialog } = usePressedLink(50);

  // Quiz banners drop out while the quiz screen is off; the others stay. The dots and the empty
  // check below count this filtered list, not `playlist.content`.
  const banners = useMemo(() => (playlist.content ?? []).filter(({ isQuiz }) => hasQuiz || !isQuiz), [playlist.content, hasQuiz]);
  const renderItem = useCallback(
    (banner: ContentRecord) => {
      // In a browser a quiz banner takes the same way as the rest, and its dialog appears only if
      // it has a link. Without `navigation` a press on the quiz does nothing.
      const press = () => {
        const push = navigation?.push as ((route: string) => void) | undefined;
        if (banner.isQuiz && PlatformUtility.isNative()) push?.(RouteNames.Quiz);
        else ask(banner);
      };
      return (
        <Touchable
          accessibilityRole={imageButton}
          accessibilityLabel={`Video thumbnail ${banner.title}`}
          pressedOpacity={1}
          onPress={press}
          style={{ marginLeft: left, marginRight: right }}
        >
          <ImageComponent
            source={{ uri: banner.horizontalThumbnail }}
            resizeMode="contain"
            borderRadius={8}
            style={{ width: '100%', aspectRatio: SHAPE, backgroundColor: `${textColor}14` }}
          />
        </Touchable>
      );
    },
    [navigation, ask, left, right, textColor],
  );

  // Also true for a row of quiz banners alone while the quiz is off. It stands after the hooks,
  // which must run on every draw.
  if (!multiBannerAds || !banners.length) return null;
  const moves = playlist.autoMove && PlatformUtility.isWeb();
  // `delay` is in seconds: 5 becomes 5000 ms. A missing one gives NaN and a zero gives 0, and both
  // fall back to `USUAL_DELAY`. An `autoplay` of 0 is passed where the row is not to move by
  // itself, as on native platforms.
  return (
    <View style={{ marginBottom: 16 }}>
      <SnapCarousel
        ref={carousel}
        data={banners}
        keyOf={keyOf}
        renderItem={renderItem}
        sliderWidth={width}
        itemWidth={width}
        inactiveOpacity={-1}
        autoplay={moves ? Number(playlist.delay) * 1000 || USUAL_DELAY : 0}
        onIndexChange={setIndex}
      />
      {banners.length > 1 && (
        <PaginationDots count={banners.length} index={index} onSelect={(banner) => carousel.current?.snapToItem(banner)} />
      )}
      {dialog}
    </View>
  );
}
