import { memo, useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type ViewStyle } from 'react-native';
import { useIsDesktop } from '../../../core/form';
import { focusWalk } from '../../../platform/focusWalk';
import { pageTurns } from '../../../platform/pageTurns';
import { createScrollLink, LinkedScrollView, LinkedView } from '../../../platform/scrollLink';
import { inBrowser } from '../../../platform/target';
import { TileBox } from '../../../platform/tile';
import { SideArrows } from './SideArrows';
import { slideLook, type CarouselLayout } from './slideLook';
import { useHover } from './useHover';
import { useSnapping } from './useSnapping';

export interface SnapCarouselHandle {
  snapToItem: (index: number, animated?: boolean) => void;
}

type Draw<Item> = (item: Item, index: number) => ReactNode;

interface SnapCarouselProps<Item> {
  ref?: Ref<SnapCarouselHandle>;
  data: readonly Item[];
  /** Draws one slide. Slides are drawn anew whenever this is another function. */
  renderItem: Draw<Item>;
  /** Identifies a slide; its place does when this is not given. */
  keyOf?: (item: Item, index: number) => string;
  sliderWidth: number;
  itemWidth: number;
  /** Where the settled slide rests. */
  align?: 'start' | 'center';
  /** Free room before the first slide of a carousel that aligns at the start. */
  inset?: number;
  layout?: CarouselLayout;
  inactiveScale?: number;
  inactiveOpacity?: number;
  firstItem?: number;
  /** Milliseconds between steps; 0 stands still. */
  autoplay?: number;
  /** Whoever pushes on at its end comes round to its first slide. */
  comesRound?: boolean;
  /**
   * The desktop's arrows come with the mouse, one on each side. "kept" ones stay in sight; so do those that stand
   * "together" at the foot on the right, where slides begin with words. Small slides have the left one half "outside".
   */
  arrows?: 'kept' | 'together' | 'outside';
  /** The slide nearest to its resting place, while the carousel moves. */
  onIndexChange?: (index: number) => void;
  /** Another slide has come to rest. */
  onSnapToItem?: (index: number) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

interface SlideProps<Item> {
  item: Item;
  index: number;
  draw: Draw<Item>;
}

const Slide = memo(({ item, index, draw }: SlideProps<unknown>) => draw(item, index)) as <Item>(props: SlideProps<Item>) => ReactNode;

/**
 * A row of equally wide slides that comes to rest at one of them. Scrolling and snapping are the platform's
 * own. Only the slides near the window are built; the room of the others is kept.
 */
export function SnapCarousel<Item>({
  ref,
  data,
  renderItem,
  keyOf,
  sliderWidth,
  itemWidth,
  align = 'start',
  inset = 0,
  layout = 'default',
  inactiveScale = 1,
  inactiveOpacity = 1,
  firstItem = 0,
  autoplay = 0,
  comesRound = false,
  arrows,
  onLayout,
  ...told
}: SnapCarouselProps<Item>) {
  const isDesktop = useIsDesktop();
  const count = data.length;
  const edge = align === 'center' ? Math.max(0, (sliderWidth - itemWidth) / 2) : inset;
  const inView = Math.max(1, Math.ceil((sliderWidth - edge) / itemWidth));
  const whole = Math.max(1, Math.floor((sliderWidth - edge) / itemWidth));
  const lastOffset = Math.max(0, count * itemWidth + 2 * edge - sliderWidth);
  const furthest = Math.round(lastOffset / itemWidth);
  // Where it stood before may be behind the end of a list that has got shorter.
  const [start] = useState(() => Math.min(firstItem, furthest));

  const [link] = useState(() => createScrollLink(start * itemWidth));
  const [hovered, setHovered] = useState(false);
  const carousel = useSnapping({
    count,
    itemWidth,
    inView,
    whole,
    lastOffset,
    furthest,
    firstItem: start,
    autoplay,
    comesRound,
    ...told,
  });
  const { range, snapToItem } = carousel;
  // A browser turns a page only when it has been moved by half, which is many notches of a wheel.
  const row = useRef<View>(null);
  const turn = useEffectEvent(carousel.movePage);
  const isPage = isDesktop && inView === 1;
  useEffect(() => (isPage ? pageTurns.rollAcross(row.current!, (by) => turn(by)) : undefined), [isPage]);
  // Only a browser that moves the carousel needs a place for each slide to snap to: most rows are never moved. One with dots
  // may be sent to any slide.
  const places = inBrowser && (carousel.awake || ref) ? count : range.to;
  useImperativeHandle(ref, () => ({ snapToItem }));

  const box = useMemo<ViewStyle>(() => ({ width: itemWidth, ...(inBrowser && SNAP_TO[align]) }), [itemWidth, align]);
  const stops = useMemo(
    () => Array.from({ length: count }, (_none, index) => Math.min(index * itemWidth, lastOffset)),
    [count, itemWidth, lastOffset],
  );
  const isPile = layout === 'tinder';
  const moves = isPile || inactiveScale !== 1 || inactiveOpacity !== 1;
  const looks = useMemo(
    () => (moves ? stops.map((_stop, index) => slideLook({ index, itemWidth, layout, inactiveScale, inactiveOpacity })) : []),
    [moves, stops, itemWidth, layout, inactiveScale, inactiveOpacity],
  );

  const hover = useHover((isOver) => {
    carousel.hover(isOver);
    if (isDesktop) setHovered(isOver);
  });
  return (
    <View
      ref={row}
      {...focusWalk.row}
      {...hover}
      onTouchStart={({ nativeEvent }) => carousel.hold(true, nativeEvent.changedTouches[0])}
      onTouchEnd={({ nativeEvent }) => carousel.hold(false, nativeEvent.changedTouches[0])}
      onTouchCancel={({ nativeEvent }) => carousel.hold(false, nativeEvent.changedTouches[0])}
      onFocus={(event) => carousel.focus(focusWalk.reached(event))}
      onBlur={() => carousel.focus(undefined)}
      onLayout={onLayout}
      style={{ width: sliderWidth }}
    >
      <LinkedScrollView
        ref={carousel.scroller}
        link={link}
        horizontal
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        snapToOffsets={stops}
        contentOffset={{ x: start * itemWidth, y: 0 }}
        scrollEventThrottle={16}
        onScroll={carousel.follow}
        style={inBrowser && [styles.snapping, { scrollPaddingLeft: edge, scrollPaddingRight: edge } as ViewStyle]}
        contentContainerStyle={{ paddingHorizontal: edge }}
      >
        {data.slice(0, places).map((item, index) => {
          const slide = index >= range.from && index < range.to && <Slide item={item} index={index} draw={renderItem} />;
          return (
            <TileBox key={keyOf?.(item, index) ?? index} {...focusWalk.step} style={isPile ? [box, { zIndex: count - index }] : box}>
              {/* Inside the box: a browser snaps to where a box is drawn, and not to where it belongs. */}
              {slide && moves ? (
                <LinkedView link={link} look={looks[index]!}>
                  {slide}
                </LinkedView>
              ) : (
                slide
              )}
            </TileBox>
          );
        })}
        {places < count && <View style={{ width: (count - places) * itemWidth }} />}
      </LinkedScrollView>
      {isDesktop && (hovered || arrows === 'kept' || arrows === 'together') && (
        <SideArrows
          together={arrows === 'together'}
          outside={arrows === 'outside'}
          back={!carousel.atStart}
          forward={!carousel.atEnd || (comesRound && !carousel.atStart)}
          onMove={carousel.movePage}
        />
      )}
    </View>
  );
}

const SNAP_TO = {
  start: { scrollSnapAlign: 'start' } as ViewStyle,
  center: { scrollSnapAlign: 'center' } as ViewStyle,
};

const styles = StyleSheet.create({
  // At its ends the row keeps the gesture: the browser would take it for a step back.
  snapping: { scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain' } as ViewStyle,
});
