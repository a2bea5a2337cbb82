import { createContext, memo, startTransition, use, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Dimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { Contained } from '../component/UI/Contained';
import { useAfter } from '../core/hooks/useAfter';
import { inBrowser } from '../platform/target';
import { isWithin, nearRows, stepTowards, type Range } from './rowRange';
import { ScrollNews } from './ScrollNews';

export interface LazyRow {
  key: string;
  /** A first guess of the row's height. Once it has been built, its own height counts. */
  height: number;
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

/** At which card each row stood when it was last built, by the row's id. */
export const RowPlaces = createContext(new Map<string, number>());

interface PlaceProps {
  row: LazyRow;
  isBuilt: boolean;
  isShaped: boolean;
  heights: Map<string, number>;
}

/** Drawn anew only when the list has another record for it, or when it comes and goes. */
const Place = memo(function Place({ row, isBuilt, isShaped, heights }: PlaceProps) {
  if (!isBuilt) return <View style={{ height: heights.get(row.key) ?? row.height, overflow: 'hidden' }}>{isShaped && row.shape}</View>;
  return (
    <View onLayout={({ nativeEvent }) => heights.set(row.key, nativeEvent.layout.height)}>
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
  const list = useRef<View>(null);
  const [heights] = useState(() => new Map<string, number>());
  const [places] = useState(() => new Map<string, number>());

  const heightOf = ({ key, height }: LazyRow) => heights.get(key) ?? height;
  const near = (top: number, ahead: number) => nearRows(rows.map(heightOf), top, Dimensions.get('window').height, ahead);
  const [built, setBuilt] = useState<ReadonlySet<number>>(() => {
    const shown = near(0, 0);
    return new Set(Array.from(rows.keys()).filter((row) => isWithin(row, shown)));
  });
  // The first that has something to show goes before the others.
  const first = rows.findIndex(({ height }) => height > 0);
  const isFirstSeen = useAfter(true);

  // The others are one stretch of free room.
  const [surroundings, setAround] = useState(() => near(0, AWAY));
  const around = rows.length > MANY ? surroundings : undefined;

  // Nobody sees the shapes before the first rows are there.
  const [isShaped, setIsShaped] = useState(false);
  const top = useRef<number>(undefined);
  const frame = useRef(0);

  // One row at a time, and that one in slices: more at once would hold up the scrolling that asks for them.
  const build = useEffectEvent(() => {
    cancelAnimationFrame(frame.current);
    if (top.current === undefined) return;
    const kept = built.size <= MOST_KEPT && !around ? ALL : near(top.current, AWAY);
    // Whoever scrolls on and on in a long list would else leave more behind than they ever let it give back.
    const left = around ? [...built].filter((row) => isWithin(row, kept)) : [];
    const next = stepTowards(around && left.length < built.size ? new Set(left) : built, near(top.current, AHEAD), kept);
    if (next === built) return;
    frame.current = requestAnimationFrame(() => startTransition(() => setBuilt(next)));
  });
  const standAt = useEffectEvent((y: number) => {
    top.current = y;
    if (around) {
      const wanted = near(y, AHEAD);
      if (wanted.from < around.from || wanted.to > around.to) setAround(near(y, AWAY));
    }
    build();
  });
  const look = useEffectEvent(() => list.current?.measureInWindow((_x, y) => standAt(y)));

  useEffect(() => build(), [built]);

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
  }, [news, rows.length]);

  const drawn: ReactNode[] = [];
  let free = 0;
  const leaveFree = (next: string) => {
    if (free) drawn.push(<View key={`before ${next}`} style={{ height: free }} />);
    free = 0;
  };
  rows.forEach((row, index) => {
    const isBuilt = built.has(index) && (isFirstSeen || index <= first);
    if (around && !isBuilt && !isWithin(index, around)) {
      free += heightOf(row);
      return;
    }
    leaveFree(row.key);
    drawn.push(<Place key={row.key} row={row} isBuilt={isBuilt} isShaped={isShaped} heights={heights} />);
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
