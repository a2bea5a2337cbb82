import { createContext, memo, startTransition, use, useCallback, useEffect, useRef, useState, type ReactNode } from 'react';
import { Dimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { Contained } from '../../component/UI/Contained';
import { nearRows, stepTowards, type Range } from './rowRange';
import { ScrollNews } from './ScrollNews';

export interface LazyRow {
  key: string;
  /** A first guess of the row's height. Once it has been built, its own height counts. */
  height: number;
  draw: () => ReactNode;
}

/** How far beyond the window rows are built, in window heights. */
const AHEAD = 0.75;

/** At which card each row stood when it was last built, by the row's id. */
export const RowPlaces = createContext(new Map<string, number>());

/** Drawn anew only when the list has another record for it. */
const Row = memo(({ row }: { row: LazyRow }) => row.draw());

/**
 * Rows under each other, of which only those near the window are built. The others keep their place, so
 * that nothing moves when they come and go. It hears of scrolling through the `ScrollNews` around it; without
 * any it builds what a window holds.
 */
export function LazyRows({ rows, style }: { rows: readonly LazyRow[]; style?: StyleProp<ViewStyle> }) {
  const news = use(ScrollNews);
  const list = useRef<View>(null);
  const heights = useRef(new Map<string, number>());
  const [places] = useState(() => new Map<string, number>());
  const heightOf = ({ key, height }: LazyRow) => heights.current.get(key) ?? height;

  const near = (top: number, ahead: number) => nearRows(rows.map(heightOf), top, Dimensions.get('window').height, ahead);
  const [built, setBuilt] = useState<Range>(() => near(0, 0));
  const [wanted, setWanted] = useState(built);

  const latest = useRef(near);
  useEffect(() => {
    latest.current = near;
  });
  const look = useCallback(() => {
    list.current?.measureInWindow((_x, top) => {
      const next = latest.current(top, AHEAD);
      setWanted((known) => (known.from === next.from && known.to === next.to ? known : next));
    });
  }, []);

  useEffect(() => {
    // What the window shows comes first; what lies beyond it waits until that has been drawn.
    const timer = setTimeout(look, 100);
    const end = news?.listen(look);
    return () => {
      clearTimeout(timer);
      end?.();
    };
  }, [look, news, rows.length]);

  // One row at a time, and that one in slices: more at once would hold up the scrolling that asks for them.
  useEffect(() => {
    if (built.from === wanted.from && built.to === wanted.to) return;
    const frame = requestAnimationFrame(() => startTransition(() => setBuilt(stepTowards(built, wanted))));
    return () => cancelAnimationFrame(frame);
  }, [built, wanted]);

  return (
    <RowPlaces value={places}>
      <View ref={list} style={style}>
        {rows.map((row, index) => {
          const isBuilt = index >= built.from && index < built.to;
          return (
            <View
              key={row.key}
              onLayout={isBuilt ? ({ nativeEvent }) => heights.current.set(row.key, nativeEvent.layout.height) : undefined}
              style={isBuilt ? undefined : { height: heightOf(row) }}
            >
              {isBuilt && (
                <Contained of={row}>
                  <Row row={row} />
                </Contained>
              )}
            </View>
          );
        })}
      </View>
    </RowPlaces>
  );
}
