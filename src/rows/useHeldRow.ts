import { use, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { useWindowWidth } from '../core/providers/DimensionsProvider';
import type { RowHeights } from './rowHeights';
import { rowAt } from './rowRange';
import { ScrollNews } from './ScrollNews';

interface Row {
  key: string;
  height: number;
  first?: number;
}

/** Nobody has scrolled who finds it so near to where it was brought: other rows have found their heights. */
const SAME = 40;

/** Which of the rows holds what another one began with, in a window of another width. */
const heirOf = ({ key, first }: Row, rows: readonly Row[]) =>
  first === undefined
    ? rows.findIndex((row) => row.key === key)
    : rows.findLastIndex((row) => row.first !== undefined && row.first <= first);

/** What holds everything that a scroll view scrolls. Its type leaves it out. */
const contentOf = (view: ScrollView) => (view as unknown as { getInnerViewRef: () => View | null }).getInnerViewRef();

/**
 * In a window of another width rows have other heights, and a grid has other rows. The one that stood at the scroll view's
 * upper edge is brought back there. It wants to hear by `stand` how much of the list lies above that edge, and tells by
 * `moved` how much is going to, so that the row is built, whose view gives itself to `mark`.
 */
export function useHeldRow(rows: readonly Row[], heights: RowHeights, moved: (above: number) => void) {
  const news = use(ScrollNews);
  const width = useWindowWidth();
  const known = useRef(width);
  const mark = useRef<View>(null);
  /** The row at the edge, how high it was, and how far below the edge it began. None while the list's beginning shows. */
  const standing = useRef<{ row: Row; height: number; below: number }>(undefined);
  const [held, setHeld] = useState<{ key: string; below: number }>();

  const beginOf = (place: number) => rows.slice(0, place).reduce((sum, row) => sum + heights.of(row), 0);
  const hold = useEffectEvent(() => {
    if (known.current === width) return;
    known.current = width;
    if (!standing.current) return;
    const { row, height, below } = standing.current;
    const place = heirOf(row, rows);
    const heir = rows[place];
    if (!heir) return;
    const now = height ? (below * heights.of(heir)) / height : below;
    setHeld({ key: heir.key, below: now });
    moved(beginOf(place) - now);
  });
  useLayoutEffect(() => hold(), [rows, width]);

  useLayoutEffect(() => {
    const scroller = news?.view.current;
    const content = scroller && contentOf(scroller);
    if (held && content) mark.current?.measureLayout(content, (_x, y) => scroller.scrollTo({ y: y - held.below, animated: false }));
  }, [news, held]);

  return {
    mark,
    heldKey: held?.key,
    stand(above: number) {
      const place = held ? rows.findIndex(({ key }) => key === held.key) : -1;
      // Who makes a window narrower and wide again sees the same as before.
      if (place >= 0 && Math.abs(beginOf(place) - above - held!.below) < SAME) return;
      const at = above > 0 ? rowAt(rows.map(heights.of), above) : undefined;
      standing.current = at && { row: rows[at.row]!, height: heights.of(rows[at.row]!), below: at.below };
    },
  };
}
