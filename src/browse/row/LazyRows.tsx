import { createContext, startTransition, use, useCallback, useEffect, useRef, useState, type ReactNode } from 'react';
import { Dimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { ScrollNews } from './ScrollNews';

export interface LazyRow {
  key: string;
  /** A first guess of the row's height. Once it has been built, its own height counts. */
  height: number;
  draw: () => ReactNode;
}

/** How far beyond the window rows are built, in window heights. */
const AHEAD = 0.75;

/** Where the rows of a list stood when they were last built, by the row's id. */
export const RowPlaces = createContext(new Map<string, number>());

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

  const latest = useRef(rows);
  latest.current = rows;

  /** The rows that reach into the window when the list starts `top` below the window's own top. */
  const near = useCallback((top: number, ahead: number) => {
    const { height } = Dimensions.get('window');
    const [start, end] = [-ahead * height, (1 + ahead) * height];
    let y = top;
    let from = -1;
    let to = 0;
    latest.current.forEach((row, index) => {
      const bottom = y + (heights.current.get(row.key) ?? row.height);
      if (bottom >= start && y <= end) {
        if (from < 0) from = index;
        to = index + 1;
      }
      y = bottom;
    });
    return { from: Math.max(0, from), to };
  }, []);

  const [range, setRange] = useState(() => near(0, 0));

  const look = useCallback(() => {
    list.current?.measureInWindow((_x, top) => {
      const next = near(top, AHEAD);
      startTransition(() => setRange((known) => (known.from === next.from && known.to === next.to ? known : next)));
    });
  }, [near]);

  useEffect(() => {
    // What the window shows comes first; what lies beyond it waits until that has been drawn.
    const timer = setTimeout(look, 100);
    const end = news?.listen(look);
    return () => {
      clearTimeout(timer);
      end?.();
    };
  }, [look, news, rows.length]);

  return (
    <RowPlaces value={places}>
      <View ref={list} style={style}>
        {rows.map(({ key, height, draw }, index) => {
          const isBuilt = index >= range.from && index < range.to;
          return (
            <View
              key={key}
              onLayout={isBuilt ? ({ nativeEvent }) => heights.current.set(key, nativeEvent.layout.height) : undefined}
              style={isBuilt ? undefined : { height: heights.current.get(key) ?? height }}
            >
              {isBuilt && draw()}
            </View>
          );
        })}
      </View>
    </RowPlaces>
  );
}
