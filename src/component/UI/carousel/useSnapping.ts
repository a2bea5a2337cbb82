import { startTransition, use, useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { AccessibilityInfo, type NativeScrollEvent, type ScrollView } from 'react-native';
import { NavigationContext } from '@react-navigation/native';
import { useNewest } from '../../../base/useNewest';
import { builtSlides } from './builtSlides';

/** So long a carousel stays where somebody has moved it, before it counts its time anew. */
const STAY = 3000;

/**
 * Calls `step` every `delay` milliseconds while its screen has the focus; never for a delay of 0, or for who wants less
 * motion. What it answers with puts the next step off.
 */
function useAutoplay(delay: number, step: () => void): () => void {
  const navigation = use(NavigationContext);
  const stepNow = useEffectEvent(step);
  const putOff = useRef(() => {});
  useEffect(() => {
    if (!delay) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = (time: number) => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        wait(delay);
        if (!navigation || navigation.isFocused()) stepNow();
      }, time);
    };
    wait(delay);
    putOff.current = () => wait(STAY + delay);
    const stop = () => {
      clearTimeout(timer);
      putOff.current = () => {};
    };
    void AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => isReduced && stop());
    return stop;
  }, [delay, navigation]);
  return useCallback(() => putOff.current(), []);
}

interface Options {
  count: number;
  itemWidth: number;
  /** Slides that the window shows, cut ones included. */
  inView: number;
  /** Those of them that are not cut. */
  whole: number;
  /** Offset at which the last slide is in sight, and the slide that stands at the beginning then. */
  lastOffset: number;
  furthest: number;
  firstItem: number;
  autoplay: number;
  /** Pushed on at its end, it comes round to its first slide. */
  comesRound: boolean;
  onIndexChange?: (index: number) => void;
  onSnapToItem?: (index: number) => void;
}

/** No scroll event for this long means that the carousel rests. */
const REST = 100;

/** So far a finger has to go before it counts as a push. A phone's own scrolling takes the finger over soon after that. */
const PUSH = 8;

type Finger = { pageX: number; pageY: number };

/** Where a carousel stands, which of its slides are built for that, and how it is moved. */
export function useSnapping({ count, itemWidth, inView, whole, lastOffset, furthest, firstItem, autoplay, comesRound, ...told }: Options) {
  const scroller = useRef<ScrollView>(null);
  const pushedFrom = useRef<Finger>(undefined);
  const place = useRef({
    index: firstItem,
    settled: firstItem,
    offset: firstItem * itemWidth,
    /** Where it was sent, until it has come there or somebody takes it in hand. */
    goal: undefined as number | undefined,
    movesItself: false,
    held: false,
    hovered: false,
    focused: false,
  });
  const [built, setBuilt] = useState({ around: firstItem, awake: false });

  const [ends, setEnds] = useState({ atStart: !firstItem, atEnd: lastOffset < 1 });
  const findEnds = () => {
    const { offset } = place.current;
    const [atStart, atEnd] = [offset < 1, offset > lastOffset - 1];
    setEnds((last) => (last.atStart === atStart && last.atEnd === atEnd ? last : { atStart, atEnd }));
  };

  const snapToItem = (index: number, animated = true) => {
    const target = Math.min(Math.max(index, 0), count - 1);
    place.current.goal = target;
    scroller.current?.scrollTo({ x: target * itemWidth, animated });
  };

  // It starts where it stood before; slides that became wider would leave it between two of them.
  const keepPlace = useEffectEvent(() => {
    const { index } = place.current;
    if (index) snapToItem(index, false);
  });
  useLayoutEffect(() => keepPlace(), [itemWidth]);

  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  const listeners = useNewest(told);
  const settle = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      const { index, settled, offset, goal, held } = place.current;
      place.current.movesItself = false;
      findEnds();
      if (held) settle();
      // Of two movements at once, such as its own and that of a browser which shows what has the focus, one may end the other.
      else if (inView === 1 && goal !== undefined && Math.abs(offset - goal * itemWidth) > 2) snapToItem(goal);
      else if (index !== settled) {
        Object.assign(place.current, { settled: index, goal: undefined });
        listeners.current.onSnapToItem?.(index);
      }
    }, REST);
  };

  // Slides come and go, and a window gets room for more of them.
  const fit = useEffectEvent(() => {
    if (place.current.index > furthest) snapToItem(furthest, false);
    settle();
  });
  useLayoutEffect(() => fit(), [lastOffset]);

  const follow = ({ contentOffset }: NativeScrollEvent) => {
    const index = Math.min(Math.max(Math.round(contentOffset.x / itemWidth), 0), count - 1);
    place.current.offset = contentOffset.x;
    settle();
    if (!place.current.movesItself) putOff();
    if (!built.awake || Math.abs(index - built.around) >= inView) setBuilt({ around: index, awake: true });
    findEnds();
    if (index === place.current.index) return;
    place.current.index = index;
    told.onIndexChange?.(index);
  };

  const putOff = useAutoplay(count > 1 ? autoplay : 0, () => {
    const { index, held, hovered, focused } = place.current;
    if (held || hovered || focused) return;
    place.current.movesItself = true;
    snapToItem(ends.atEnd ? 0 : index + 1);
  });

  const wake = () => {
    // In slices, so that the gesture that woke it runs on.
    if (!built.awake) startTransition(() => setBuilt((now) => ({ ...now, awake: true })));
  };
  return {
    scroller,
    range: builtSlides({ ...built, around: Math.min(built.around, furthest), inView, count }),
    awake: built.awake,
    ...ends,
    snapToItem,
    /** By so many windows of slides. */
    movePage: (pages: number) =>
      snapToItem(comesRound && ends.atEnd && pages > 0 ? 0 : place.current.index + pages * Math.max(1, inView - 1)),
    follow,
    /** The keyboard has come to this slide, which shows whole; to none when it has left. */
    focus(slide: number | undefined) {
      place.current.focused = slide !== undefined;
      if (slide === undefined) return;
      wake();
      const { index } = place.current;
      if (slide < index || slide >= index + whole) snapToItem(slide < index ? slide : slide - whole + 1);
    },
    hold(held: boolean, finger: Finger | undefined) {
      Object.assign(place.current, { held, movesItself: false, goal: undefined });
      const from = pushedFrom.current;
      pushedFrom.current = held && comesRound && ends.atEnd ? finger : undefined;
      if (held) wake();
      else if (from && finger && from.pageX - finger.pageX > Math.max(PUSH, Math.abs(from.pageY - finger.pageY))) snapToItem(0);
    },
    hover(hovered: boolean) {
      place.current.hovered = hovered;
      if (hovered) wake();
    },
  };
}
