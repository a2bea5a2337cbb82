import { NavigationContext } from '@react-navigation/native';
import { memo, startTransition, use, useEffect, useImperativeHandle, useMemo, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type ViewStyle,
} from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { focusWalk } from '../../../platform/focusWalk';
import { inBrowser } from '../../../platform/target';
import { builtSlides } from './builtSlides';
import { SideArrows } from './SideArrows';
import { slideMotion, type CarouselLayout } from './slideMotion';

export interface SnapCarouselHandle {
  snapToItem(index: number, animated?: boolean): void;
}

export interface SnapCarouselProps<Item> {
  ref?: Ref<SnapCarouselHandle>;
  data: readonly Item[];
  /** Draws one slide. Keep it the same function while it draws the same: slides redraw when it changes. */
  renderItem: (item: Item, index: number) => ReactNode;
  /** Identifies a slide; its place does when it is not given. */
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
  /** Milliseconds between steps; nothing or 0 stands still. */
  autoplay?: number;
  /** The slide nearest to its resting place, while the carousel moves. */
  onIndexChange?: (index: number) => void;
  /** Another slide has come to rest. */
  onSnapToItem?: (index: number) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  accessibilityLabel?: string;
}

/** No scroll event for this long means that the carousel rests. */
const REST = 100;

const Slide = memo(function Slide<Item>({ item, index, draw }: { item: Item; index: number; draw: (item: Item, index: number) => ReactNode }) {
  return draw(item, index);
}) as <Item>(props: { item: Item; index: number; draw: (item: Item, index: number) => ReactNode }) => ReactNode;

/**
 * A row of equally wide slides that comes to rest at one of them. Scrolling and snapping are the platform's
 * own. All slides keep their place, and only those near the window are built.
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
  onIndexChange,
  onSnapToItem,
  onLayout,
  accessibilityLabel,
}: SnapCarouselProps<Item>) {
  const count = data.length;
  const navigation = use(NavigationContext);
  const scroller = useRef<ScrollView>(null);
  const [position] = useState(() => new Animated.Value(firstItem * itemWidth));
  const place = useRef({ index: firstItem, settled: firstItem, held: false, hovered: false });
  // The slide around which slides are built, and whether anybody has moved or pointed at the carousel yet.
  const [built, setBuilt] = useState({ around: firstItem, awake: false });
  const [arrows, setArrows] = useState({ index: firstItem, visible: false });

  const edge = align === 'center' ? Math.max(0, (sliderWidth - itemWidth) / 2) : inset;
  const inView = Math.max(1, Math.ceil((sliderWidth - edge) / itemWidth));
  const lastStart = Math.max(0, count * itemWidth + 2 * edge - sliderWidth);
  const range = builtSlides({ ...built, inView, count });
  const width = useMemo<ViewStyle>(() => ({ width: itemWidth, ...(inBrowser && SNAP_TO[align]) }), [itemWidth, align]);
  const hasArrows = PlatformUtility.isDesktopWeb() && lastStart > 1;
  const starts = useMemo(
    () => Array.from({ length: count }, (_none, index) => Math.min(index * itemWidth, lastStart)),
    [count, itemWidth, lastStart],
  );

  const snapToItem = (index: number, animated = true) => {
    const target = Math.min(Math.max(index, 0), count - 1);
    scroller.current?.scrollTo({ x: target * itemWidth, animated });
  };
  useImperativeHandle(ref, () => ({ snapToItem }));

  const wake = () => {
    if (!built.awake) startTransition(() => setBuilt((known) => ({ ...known, awake: true })));
  };

  const latest = useRef({ snapToItem, onSnapToItem });
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const settle = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      const { index, settled, held } = place.current;
      if (held) return settle();
      if (index !== settled) {
        place.current.settled = index;
        latest.current.onSnapToItem?.(index);
      }
    }, REST);
  };

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.x;
    const index = Math.min(Math.max(Math.round(offset / itemWidth), 0), count - 1);
    settle();
    if (!built.awake || Math.abs(index - built.around) >= inView) {
      startTransition(() => setBuilt({ around: index, awake: true }));
    }
    if (index === place.current.index) return;
    place.current.index = index;
    onIndexChange?.(index);
    if (hasArrows) setArrows((known) => ({ ...known, index }));
  };

  useEffect(() => {
    latest.current = { snapToItem, onSnapToItem };
  });
  // Slides that became wider or narrower would leave the row between two of them.
  useEffect(() => {
    const { index } = place.current;
    if (index) latest.current.snapToItem(index, false);
  }, [itemWidth]);
  useEffect(() => () => clearTimeout(rest.current), []);

  useEffect(() => {
    if (!autoplay || count < 2) return;
    const timer = setInterval(() => {
      const { index, held, hovered } = place.current;
      // A hidden screen's carousel waits where it is.
      if (held || hovered || (navigation && !navigation.isFocused())) return;
      const atEnd = index >= count - 1 || index * itemWidth >= lastStart;
      latest.current.snapToItem(atEnd ? 0 : index + 1);
    }, autoplay);
    return () => clearInterval(timer);
  }, [autoplay, count, itemWidth, lastStart, navigation]);

  const hold = (held: boolean) => () => {
    place.current.held = held;
    if (held) wake();
  };
  const hover = (hovered: boolean) => () => {
    place.current.hovered = hovered;
    if (hovered) wake();
    if (hasArrows) setArrows((known) => ({ ...known, visible: hovered }));
  };
  const isPile = layout === 'tinder';
  const moves = isPile || inactiveScale !== 1 || inactiveOpacity !== 1;

  return (
    <View
      {...focusWalk.row}
      onPointerEnter={hover(true)}
      onPointerLeave={hover(false)}
      onTouchStart={hold(true)}
      onTouchEnd={hold(false)}
      onTouchCancel={hold(false)}
      onFocus={wake}
      onLayout={onLayout}
      accessibilityLabel={accessibilityLabel}
      style={{ width: sliderWidth }}
    >
      <Animated.ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        snapToOffsets={starts}
        contentOffset={{ x: firstItem * itemWidth, y: 0 }}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: position } } }], {
          useNativeDriver: !inBrowser,
          listener: follow,
        })}
        style={inBrowser && [styles.snapping, { scrollPaddingHorizontal: edge } as ViewStyle]}
        contentContainerStyle={{ paddingHorizontal: edge }}
      >
        {data.map((item, index) => {
          const isBuilt = index >= range.from && index < range.to;
          return (
            <View key={keyOf?.(item, index) ?? index} {...focusWalk.step} style={isPile ? [width, { zIndex: count - index }] : width}>
              {isBuilt && moves && (
                // Inside the slide's box, since a browser snaps to where a box is drawn and not to where it belongs.
                <Animated.View style={slideMotion({ position, index, itemWidth, layout, inactiveScale, inactiveOpacity })}>
                  <Slide item={item} index={index} draw={renderItem} />
                </Animated.View>
              )}
              {isBuilt && !moves && <Slide item={item} index={index} draw={renderItem} />}
            </View>
          );
        })}
      </Animated.ScrollView>
      {hasArrows && arrows.visible && (
        <SideArrows
          back={arrows.index > 0}
          forward={arrows.index * itemWidth < lastStart - 1}
          onMove={(direction) => snapToItem(place.current.index + direction * Math.max(1, Math.floor(sliderWidth / itemWidth)))}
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
  // The browser's own snapping. It also stops the page from going back when the row is at its start.
  snapping: { scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain' } as ViewStyle,
});
