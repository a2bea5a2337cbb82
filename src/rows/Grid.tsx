/*
 * Shows a playlist as lines of equally wide cards in one scrolling view. Items come page by page
 * from `usePages` and are cut into lines, each with a height, an outline and a function that draws
 * it, for `LazyRows` to use. Scroll positions go both to the shared scroll news and to `tell`,
 * which also gets the layout heights and decides when another page is due.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { ListFoot } from '../component/UI/page/ListFoot';
import { ScrollViewElementWithScrollbar } from '../component/UI/ScrollViewElementWithScrollbar';
import { usePages } from '../core/data/usePages';
import { useIsDesktop, useMeasures } from '../core/form';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import type { ContentRecord } from '../services/records';
import { UNDER_CELL } from './card/cardFrames';
import { POSTER, WIDE } from './card/cardPicture';
import { Content } from './card/Content';
import { hasDetails } from './card/ContentDetails';
import { gridColumns } from './gridColumns';
import { LazyRows } from './LazyRows';
import { furtherItems } from './queries';
import type { DrawnRowProps } from './RowProps';
import { createScrollNews, ScrollNews } from './ScrollNews';
import { RowOutline } from './shapes/RowOutline';
import { useListEnd } from '../core/data/useListEnd';
import { useContentWidth } from './useSliderWidth';

/** So many points of scrolling ask for one page. */
const STEP = 100;
/** About what the words under a card take. */
const DETAILS_HEIGHT = 60;

/** All of a playlist, under each other. Further pages arrive while it is scrolled. */
export function Grid(props: DrawnRowProps) {
  const isDesktop = useIsDesktop();
  const { playlist } = props;
  const horizontal = Boolean(playlist.showHorizontal);
  const columns = gridColumns(horizontal, isDesktop);
  const { textColor } = useColorPalette();
  const { edge, right, across: gap, down } = useMeasures();
  // The list below takes this width and `edge` as its left margin, so the two have to change
  // together.
  const width = useContentWidth() - edge - right;
  const list = usePages(furtherItems(playlist, props.isWhole));
  const { items, pages } = list;
  // The creator is passed uncalled, so React runs it for the first render and the same object
  // serves the grid from then on.
  const [news] = useState(createScrollNews);
  // Nothing to scroll means that scrolling will never ask for the rest.
  const tell = useListEnd(list, ({ offset, window, content }) => offset > STEP * (pages + 1) || content <= window);

  // Gaps stand only between cells, one fewer than the columns: a width of 1000 with 4 columns and
  // gaps of 10 gives (1000 - 30) / 4 = 242.5.
  const cellWidth = (width - gap * (columns - 1)) / columns;
  // `props` is a dependency because the cells pass it on whole. A new props object therefore
  // rebuilds the lines, while a render caused by the grid's own hooks keeps them unless another
  // dependency changed.
  const rows = useMemo(() => {
    const ratio = horizontal ? WIDE : POSTER;
    const height = cellWidth / ratio + down + (hasDetails(playlist) ? DETAILS_HEIGHT : 0);
    const shape = <RowOutline untitled left={0} width={cellWidth} gap={gap} ratio={ratio} count={columns} textColor={textColor} />;
    // A place without an item still gets its empty view, keyed by its index. Without it, the cards
    // of a short last line would stretch to fill the width.
    const cell = (item: ContentRecord | undefined, index: number) => (
      <View key={item?._id ?? index} style={styles.cell}>
        {item && <Content content={item} index={index} playlist={playlist} row={props} inGrid />}
      </View>
    );
    // With 10 items in 4 columns this makes 3 lines; the last starts at item 8 and has two empty
    // cells.
    return Array.from({ length: Math.ceil(items.length / columns) }, (_none, line) => ({
      key: String(line),
      first: line * columns,
      height,
      shape,
      draw: () => (
        <View style={[styles.line, { gap, paddingBottom: down - UNDER_CELL }]}>
          {Array.from({ length: columns }, (_empty, column) => cell(items[line * columns + column], line * columns + column))}
        </View>
      ),
    }));
  }, [items, columns, cellWidth, horizontal, gap, down, textColor, playlist, props]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    news.scrolled(nativeEvent.contentOffset.y);
    // The measures arrive one by one: the offset here, the window and content heights from the two
    // `onLayout` handlers.
    tell({ offset: nativeEvent.contentOffset.y });
  };
  return (
    <ScrollNews value={news}>
      <View style={styles.fill} onLayout={({ nativeEvent }) => tell({ window: nativeEvent.layout.height })}>
        <ScrollViewElementWithScrollbar scrollRef={news.view} onScroll={onScroll} scrollViewConfig={{ onScroll, scrollEventThrottle: 16 }}>
          <View
            accessibilityLabel={`${playlist.name} Playlist`}
            onLayout={({ nativeEvent }) => tell({ content: nativeEvent.layout.height })}
            style={[styles.list, { width, marginLeft: edge }]}
          >
            <LazyRows rows={rows} />
            <ListFoot {...list} />
          </View>
        </ScrollViewElementWithScrollbar>
      </View>
    </ScrollNews>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingBottom: 16 },
  line: { flexDirection: 'row' },
  cell: { flex: 1 },
});
