import {
  createContext,
  memo,
  startTransition,
  use,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ReactNode,
  type RefObject,
} from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useNewest } from '../base/useNewest';
import { Contained } from '../component/UI/Contained';
import { useAfter } from '../core/hooks/useAfter';
import { useDimensionsContext } from '../core/providers/DimensionsProvider';
import { inBrowser } from '../platform/target';
import { createRowHeights, type RowHeights } from './rowHeights';
import { isWithin, nearRows, stepTowards, type Range } from './rowRange';
import { ScrollNews } from './ScrollNews';
import { useHeldRow } from './useHeldRow';

export interface LazyRow {
  key: string;
  /** A first guess of the row's height. Once it has been built, its own height counts. */
  height: number;
  /** For a list whose rows hold more or fewer items in another window: the place of its first one. */
  first?: number;
  draw: () => ReactNode;
  /** Stands in the row's place while it is not built: whoever scrolls faster than the device can build sees it. */
  shape?: ReactNode;
}

/** How far beyond the window rows are built, and how far away they are given back, in window heights. */
const AHEAD = 1;
const AWAY = 2.5;
/** A browser keeps so many: to build a row again costs it more than to pass by it. */
const MOST_KEPT = inBrowser ? 40 : 0;

/** A list of more rows than this has places only for those that are built or near. */
const MANY = 50;
const ALL: Range = { from: 0, to: Infinity };

/** The card at which each row stood when it was last built, by the row's id. */
export const RowPlaces = createContext(new Map<string, string>());

interface PlaceProps {
  row: LazyRow;
  isBuilt: boolean;
  isShaped: boolean;
  heights: RowHeights;
  onHeight: (row: LazyRow, height: number) => void;
  /** Wanted of the row that is to stand where it stood. */
  mark?: RefObject<View | null>;
}

/** Drawn anew only when the list has another record for it, or when it comes and goes. */
const Place = memo(function Place({ row, isBuilt, isShaped, heights, onHeight, mark }: PlaceProps) {
  if (!isBuilt) {
    return (
      <View ref={mark} style={{ height: heights.of(row), overflow: 'hidden' }}>
        {isShaped && row.shape}
      </View>
    );
  }
  return (
    // An element of its own: a browser measures only what wanted to be measured from its beginning.
    <View key="built" ref={mark} onLayout={({ nativeEvent }) => onHeight(row, nativeEvent.layout.height)}>
      <Contained of={row}>
        <Drawn row={row} />
      </Contained>
    </View>
  );
});

const Drawn = ({ row }: { row: LazyRow }) => row.draw();

/**
 * Rows under each other, of which only those near the window are built. The others keep their place, so
 * that nothing moves when they come and go. It hears of scrolling through the `ScrollNews` around it; without
 * any it builds what a window holds.
 */
export function LazyRows({ rows, style }: { rows: readonly LazyRow[]; style?: StyleProp<ViewStyle> }) {
  const news = use(ScrollNews);
  const { width = 0, height: windowHeight = 0 } = useDimensionsContext() ?? {};
  const list = useRef<View>(null);
  const [heights] = useState(createRowHeights);
  const [places] = useState(() => new Map<string, string>());

  const near = (top: number, ahead: number) => nearRows(rows.map(heights.of), top, windowHeight, ahead);
  const [built, setBuilt] = useState<ReadonlySet<number>>(() => {
    const shown = near(0, 0);
    return new Set(Array.from(rows.keys()).slice(shown.from, shown.to));
  });
  // The first that has something to show goes before the others.
  const first = rows.findIndex(({ height }) => height > 0);
  const isFirstSeen = useAfter(true);

  // The others are one stretch of free room.
  const [surroundings, setAround] = useState(() => near(0, AWAY));
  const around = rows.length > MANY ? surroundings : undefined;

  // Nobody sees the shapes before the first rows are there.
  const [isShaped, setIsShaped] = useState(false);
  /** Where the list and the scroll view around it begin in the window. */
  const top = useRef<number>(undefined);
  const edge = useRef(0);
  const frame = useRef(0);

  const build = useNewest(() => {
    cancelAnimationFrame(frame.current);
    if (top.current === undefined) return;
    const wanted = near(top.current, AHEAD);
    if (around && (wanted.from < around.from || wanted.to > around.to)) setAround(near(top.current, AWAY));
    const kept = built.size <= MOST_KEPT && !around ? ALL : near(top.current, AWAY);
    // Whoever scrolls on and on in a long list would else leave more behind than they ever let it give back.
    const left = around ? [...built].filter((row) => isWithin(row, kept)) : [];
    const next = stepTowards(around && left.length < built.size ? new Set(left) : built, wanted, kept);
    if (next === built) return;
    // One row at a time, and that one in slices: more at once would hold up the scrolling that asks for them.
    frame.current = requestAnimationFrame(() => startTransition(() => setBuilt(next)));
  });
  const [onHeight] = useState(() => (row: LazyRow, height: number) => {
    if (heights.of(row) === height) return;
    heights.keep(row, height);
    // A low one lets others come near, and then there may be nothing to scroll.
    build.current();
  });
  const { mark, heldKey, stand } = useHeldRow(rows, heights, (above) => {
    top.current = edge.current - above;
    const shown = near(top.current, 0);
    setBuilt((now) => new Set([...now, ...Array.from(rows.keys()).slice(shown.from, shown.to)]));
    setAround(near(top.current, AWAY));
  });
  const look = useEffectEvent(() => {
    news?.view.current?.getNativeScrollRef()?.measureInWindow((_x, y) => (edge.current = y));
    list.current?.measureInWindow((_x, y) => {
      top.current = y;
      stand(edge.current - y);
      build.current();
    });
  });

  useEffect(() => build.current(), [build, built, rows, windowHeight]);

  useEffect(() => {
    // What the window shows comes first; what lies beyond it waits until that has been drawn.
    const timer = setTimeout(() => {
      // Not with the rows: on a slow phone those keep it waiting.
      setIsShaped(true);
      look();
    }, 100);
    const end = news?.listen(() => look());
    return () => {
      clearTimeout(timer);
      cancelAnimationFrame(frame.current);
      end?.();
    };
  }, [news, rows.length, width]);

  const drawn: ReactNode[] = [];
  let free = 0;
  const leaveFree = (next: string) => {
    if (free) drawn.push(<View key={`before ${next}`} style={{ height: free }} />);
    free = 0;
  };
  rows.forEach((row, index) => {
    const isBuilt = built.has(index) && (isFirstSeen || index <= first);
    if (around && !isBuilt && !isWithin(index, around)) {
      free += heights.of(row);
      return;
    }
    leaveFree(row.key);
    const own = { row, isBuilt, isShaped, heights, onHeight, mark: row.key === heldKey ? mark : undefined };
    drawn.push(<Place key={row.key} {...own} />);
  });
  leaveFree('end');

  return (
    <RowPlaces value={places}>
      <View ref={list} style={style}>
        {drawn}
      </View>
    </RowPlaces>
  );
}
