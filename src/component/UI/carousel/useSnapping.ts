import { startTransition, use, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { AccessibilityInfo, type NativeScrollEvent, type ScrollView } from 'react-native';
import { NavigationContext } from '@react-navigation/native';
import { builtSlides } from './builtSlides';

/** Calls `step` every `delay` milliseconds while its screen has the focus; never for a delay of 0, or for who wants less motion. */
function useAutoplay(delay: number, step: () => void) {
  const navigation = use(NavigationContext);
  const latest = useRef(step);
  useEffect(() => {
    latest.current = step;
  });
  useEffect(() => {
    if (!delay) return;
    const timer = setInterval(() => {
      if (!navigation || navigation.isFocused()) latest.current();
    }, delay);
    const stop = () => clearInterval(timer);
    void AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => isReduced && stop());
    return stop;
  }, [delay, navigation]);
}

interface Options {
  count: number;
  itemWidth: number;
  /** Slides that the window shows, cut ones included. */
  inView: number;
  /** Offset at which the last slide is in sight. */
  lastOffset: number;
  firstItem: number;
  autoplay: number;
  onIndexChange?: (index: number) => void;
  onSnapToItem?: (index: number) => void;
}

/** No scroll event for this long means that the carousel rests. */
const REST = 100;

/** Where a carousel stands, which of its slides are built for that, and how it is moved. */
export function useSnapping({ count, itemWidth, inView, lastOffset, firstItem, autoplay, ...told }: Options) {
  const scroller = useRef<ScrollView>(null);
  const place = useRef({ index: firstItem, settled: firstItem, held: false, hovered: false });
  const [built, setBuilt] = useState({ around: firstItem, awake: false });
  const [ends, setEnds] = useState({ atStart: !firstItem, atEnd: lastOffset < 1 });

  const snapToItem = (index: number, animated = true) => {
    const target = Math.min(Math.max(index, 0), count - 1);
    scroller.current?.scrollTo({ x: target * itemWidth, animated });
  };

  const latest = useRef({ snapToItem, told });
  useLayoutEffect(() => {
    latest.current = { snapToItem, told };
  });

  // It starts where it stood before; slides that became wider would leave it between two of them.
  useLayoutEffect(() => {
    const { index } = place.current;
    if (index) latest.current.snapToItem(index, false);
  }, [itemWidth]);

  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  const settle = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      const { index, settled, held } = place.current;
      if (held) settle();
      else if (index !== settled) {
        place.current.settled = index;
        latest.current.told.onSnapToItem?.(index);
      }
    }, REST);
  };

  const follow = ({ contentOffset }: NativeScrollEvent) => {
    const index = Math.min(Math.max(Math.round(contentOffset.x / itemWidth), 0), count - 1);
    settle();
    if (!built.awake || Math.abs(index - built.around) >= inView) setBuilt({ around: index, awake: true });
    const atStart = contentOffset.x < 1;
    const atEnd = contentOffset.x > lastOffset - 1;
    if (atStart !== ends.atStart || atEnd !== ends.atEnd) setEnds({ atStart, atEnd });
    if (index === place.current.index) return;
    place.current.index = index;
    told.onIndexChange?.(index);
  };

  useAutoplay(count > 1 ? autoplay : 0, () => {
    const { index, held, hovered } = place.current;
    if (!held && !hovered) snapToItem(ends.atEnd ? 0 : index + 1);
  });

  const wake = () => {
    // In slices, so that the gesture that woke it runs on.
    if (!built.awake) startTransition(() => setBuilt((now) => ({ ...now, awake: true })));
  };
  return {
    scroller,
    range: builtSlides({ ...built, inView, count }),
    awake: built.awake,
    ...ends,
    snapToItem,
    /** By so many windows of slides. */
    movePage: (pages: number) => snapToItem(place.current.index + pages * Math.max(1, inView - 1)),
    follow,
    /** Somebody is about to move it: the slides on both sides get ready. */
    wake,
    hold(held: boolean) {
      place.current.held = held;
      if (held) wake();
    },
    hover(hovered: boolean) {
      place.current.hovered = hovered;
      if (hovered) wake();
    },
  };
}
