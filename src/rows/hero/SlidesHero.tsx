import { useRef, useState } from 'react';
import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { PaginationDots } from '../../component/UI/carousel/PaginationDots';
import { SnapCarousel, type SnapCarouselHandle } from '../../component/UI/carousel/SnapCarousel';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { NavigationUtility, type Navigator } from '../../core/utilities/NavigationUtility';
import type { ContentRecord } from '../../services/records';
import { BadgesComponent } from '../badges/BadgesComponent';
import { cardPicture } from '../card/cardPicture';
import { ContentDetails } from '../card/ContentDetails';
import { imageButton } from '../card/imageButton';
import { usePressGuard } from '../card/usePressGuard';
import { PlaylistNameComponent } from '../PlaylistNameComponent';
import type { RowProps } from '../RowProps';
import { autoplayOf } from './autoplayOf';
import type { HeroLayout } from './heroLayout';
import { slideFrame } from './slideFrame';

/** Opens what a slide shows. All slides of a hero share one guard. */
function useOpenSlide(navigation: Navigator) {
  const guard = usePressGuard();
  return (item: ContentRecord, playlistId = '') =>
    guard(() => NavigationUtility.navigate(navigation, item, playlistId, false, DataContext.get()));
}

const keyOf = ({ _id }: ContentRecord) => _id;

/** A hero of the phone: one large picture after another, nearly as wide as the window. */
export function SlidesHero({ hero, ...props }: RowProps & { hero: HeroLayout }) {
  const { playlist, navigation } = props;
  const theme = useThemeConfig();
  const { cardType, playlistConfiguration } = theme;
  const palette = useColorPalette();
  const { width = 0 } = useDimensionsContext() ?? {};
  const [index, setIndex] = useState(0);
  const carousel = useRef<SnapCarouselHandle>(null);
  const contentNavHandler = useOpenSlide(navigation);

  const slideWidth = width * hero.share;
  const layout = PlatformUtility.isMobileWeb() ? 'default' : hero.layout;
  const gap = layout === 'tinder' ? 0 : 8;
  const frame = slideFrame(cardType, palette);
  // The browser lays posters out from the left; wide slides stay in the middle everywhere.
  const atStart = PlatformUtility.isMobileWeb() && !hero.horizontal;

  const renderItem = (item: ContentRecord) => {
    const { uri, blurhash } = cardPicture({ ...item, isGenre: false, thumbnail: undefined }, hero.horizontal);
    const hasPicture = hero.horizontal ? item.horizontalThumbnail : item.verticalThumbnail;
    return (
      <View style={{ paddingHorizontal: gap / 2 }}>
        <View style={frame.box}>
          <Touchable
            accessibilityRole={imageButton}
            accessibilityLabel={`Video thumbnail ${item.title}`}
            accessibilityValue={{ text: item.title }}
            pressedOpacity={0.9}
            onPress={() => contentNavHandler(item, playlist._id)}
            style={frame.button}
          >
            <BadgesComponent content={item} theme={theme} playlistType={playlist.type} horizontalHero={hero.horizontal} />
            <ImageComponent
              source={{ uri }}
              blurhash={hasPicture ? blurhash : undefined}
              resizeMode="stretch"
              upright={!hero.horizontal}
              borderRadius={10}
              style={{ width: '100%', aspectRatio: hero.ratio, backgroundColor: `${palette.textColor}1a` }}
            />
          </Touchable>
        </View>
        {hero.details && (
          <View style={{ marginTop: 8 }}>
            <ContentDetails
              content={item}
              playlist={playlist}
              numOfLinesForTitle={hero.horizontal ? 1 : undefined}
              open={() => contentNavHandler(item, playlist._id)}
            />
          </View>
        )}
      </View>
    );
  };

  return (
    <View>
      <View style={{ alignItems: 'center', paddingHorizontal: 8, marginBottom: playlistConfiguration?.title === 'bottom' ? 0 : 8 }}>
        <PlaylistNameComponent {...props} onPress={undefined} />
      </View>
      <View style={{ marginBottom: hero.space }}>
        <SnapCarousel
          ref={carousel}
          data={playlist.content ?? []}
          keyOf={keyOf}
          renderItem={renderItem}
          sliderWidth={width}
          itemWidth={slideWidth}
          align={atStart ? 'start' : 'center'}
          inset={atStart ? 8 - gap / 2 : 0}
          layout={layout}
          inactiveScale={PlatformUtility.isMobileWeb() || hero.horizontal ? 1 : 0.93}
          autoplay={autoplayOf(playlist)}
          onIndexChange={setIndex}
        />
      </View>
      {hero.dots && (
        <PaginationDots
          count={playlist.content?.length ?? 0}
          index={index}
          onSelect={(slide) => carousel.current?.snapToItem(slide)}
        />
      )}
    </View>
  );
}
