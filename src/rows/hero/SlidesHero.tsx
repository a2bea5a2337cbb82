/*
 * Lays out a hero row: the playlist's name, a snapping carousel of its items, and dots where the
 * layout wants them. The `hero` object supplies the sizes and the `Slide` component the look, so
 * several heroes can share this code. The carousel reports its position into `index`, which the
 * dots show; a press on a dot goes back to the carousel through its ref.
 */
import { useCallback, useRef, useState, type ComponentType } from 'react';
import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { PaginationDots } from '../../component/UI/carousel/PaginationDots';
import { SnapCarousel, type SnapCarouselHandle } from '../../component/UI/carousel/SnapCarousel';
import { DataContext } from '../../core/context/DataContext';
import { useIsDesktop, useMeasures } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useWindowWidth } from '../../core/providers/DimensionsProvider';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { usePressGuard } from '../card/usePressGuard';
import { PlaylistNameComponent } from '../PlaylistNameComponent';
import type { RowProps } from '../RowProps';
import type { HeroLayout } from './heroLayout';
import { useSlideshow } from './useSlideshow';

/**
 * What `SlidesHero` hands to each slide. `open` already holds the item, the playlist and the
 * shared guard, so a slide calls it without arguments.
 */
export interface SlideProps {
  item: ContentRecord;
  playlist: PlaylistRecord;
  hero: HeroLayout;
  /** Opens what the slide shows. */
  open: () => void;
}

/**
 * Stands outside the component so that it is the same function on every render.
 */
const keyOf = ({ _id }: ContentRecord) => _id;

/** A hero of the phone: one large picture after another, beginning at the left edge. */
export function SlidesHero({ hero, Slide, ...props }: RowProps & { hero: HeroLayout; Slide: ComponentType<SlideProps> }) {
  const isDesktop = useIsDesktop();
  const { playlist, navigation } = props;
  const { playlistConfiguration } = useThemeConfig();
  const width = useWindowWidth();
  const [index, setIndex] = useState(0);
  // With `autoMove` set, a `delay` of 5 and at least two items, `autoplay` is 5000, and 0 while
  // paused. `pause` is undefined when there is nothing to stop.
  const { autoplay, pause } = useSlideshow(playlist);
  const carousel = useRef<SnapCarouselHandle>(null);
  // All slides of a hero share one.
  const guard = usePressGuard();
  const { edge: titleEdge } = useMeasures();
  const { edge } = hero;
  // The web at phone size gets the plain layout even if the hero asks for a pile. `gap` must be
  // worked out after this, as it depends on the layout that is really used.
  const layout = !isDesktop && PlatformUtility.isWeb() ? 'default' : hero.layout;
  // Each slide pads half the gap on both sides, and `inset` takes that half off again. With an
  // edge of 16 and a gap of 12, the inset is 10, and 6 of padding brings the first picture to 16.
  const gap = layout === 'tinder' ? 0 : hero.gap;

  // Kept between renders, so that a new `index` alone doesn't give the carousel a new function.
  // Whatever it reads has to be in the dependency list, or slides would go on opening with old
  // values.
  const renderItem = useCallback(
    (item: ContentRecord) => (
      <View style={{ paddingHorizontal: gap / 2 }}>
        <Slide
          item={item}
          playlist={playlist}
          hero={hero}
          open={() => guard(() => NavigationUtility.navigate(navigation, item, playlist._id, false, DataContext.get()))}
        />
      </View>
    ),
    [playlist, navigation, hero, gap, guard, Slide],
  );

  // `onPress` comes after the spread, so the row's own handler never reaches the title. A missing
  // `content` counts as NaN in the check for dots, which is not above 1, so none are drawn.
  return (
    <View>
      <View style={{ paddingHorizontal: titleEdge, marginBottom: !props.visibleName || playlistConfiguration?.title === 'bottom' ? 0 : 8 }}>
        <PlaylistNameComponent {...props} onPress={undefined} />
      </View>
      <View style={{ marginBottom: hero.space }}>
        <SnapCarousel
          ref={carousel}
          data={playlist.content ?? []}
          keyOf={keyOf}
          renderItem={renderItem}
          sliderWidth={width}
          itemWidth={width * hero.share}
          inset={edge - gap / 2}
          inactiveOpacity={hero.fades ? -1 : 1}
          layout={layout}
          autoplay={autoplay}
          onIndexChange={setIndex}
        />
      </View>
      {hero.dots && Number(playlist.content?.length) > 1 && (
        <PaginationDots
          count={playlist.content?.length ?? 0}
          index={index}
          pause={pause}
          onSelect={(slide) => carousel.current?.snapToItem(slide)}
        />
      )}
    </View>
  );
}
