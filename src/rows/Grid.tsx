import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { ScrollViewElementWithScrollbar } from '../component/UI/ScrollViewElementWithScrollbar';
import { usePages } from '../core/data/usePages';
import { useIsDesktop } from '../core/form';
import type { ContentRecord } from '../services/records';
import { POSTER, WIDE } from './card/cardPicture';
import { Content } from './card/Content';
import { hasDetails } from './card/ContentDetails';
import { LazyRows } from './LazyRows';
import type { DrawnRowProps } from './Playlist';
import { furtherItems } from './queries';
import { createScrollNews, ScrollNews } from './ScrollNews';
import { useContentWidth } from './useSliderWidth';

const columnsOf = (horizontal: boolean, isDesktop: boolean) => (isDesktop ? (horizontal ? 5 : 6) : horizontal ? 2 : 3);
/** So many points of scrolling ask for one page. */
const STEP = 100;
/** About what the words under a card take. */
const DETAILS_HEIGHT = 60;

/** All of a playlist, under each other. Further pages arrive while it is scrolled. */
export function Grid(props: DrawnRowProps) {
  const isDesktop = useIsDesktop();
  const { playlist } = props;
  const horizontal = Boolean(playlist.showHorizontal);
  const columns = columnsOf(horizontal, isDesktop);
  const gap = isDesktop ? (horizontal ? 5 : 20) : 2;
  const width = useContentWidth() - (isDesktop ? 48 : 0);
  const { items, pages, more } = usePages(furtherItems(playlist));
  const [news] = useState(createScrollNews);
  const heights = useRef({ window: 0, list: 0 });
  const measure = (name: 'window' | 'list') => (event: LayoutChangeEvent) => {
    heights.current[name] = event.nativeEvent.layout.height;
    // Nothing to scroll means that scrolling will never ask for the rest.
    if (heights.current.list && heights.current.list <= heights.current.window) void more();
  };

  const cell = (item: ContentRecord, index: number) => (
    <View key={item._id ?? index} style={styles.cell}>
      <Content content={item} index={index} playlist={playlist} row={props} inGrid />
    </View>
  );

  const cellWidth = (width - gap * (columns - 1)) / columns;
  const height = cellWidth / (horizontal ? WIDE : POSTER) + 12 + (hasDetails(playlist) ? DETAILS_HEIGHT : 0);
  const lines = useMemo(
    () => Array.from({ length: Math.ceil(items.length / columns) }, (_none, line) => items.slice(line * columns, (line + 1) * columns)),
    [items, columns],
  );
  const rows = lines.map((line, index) => ({
    key: String(index),
    height,
    draw: () => (
      <View style={[styles.line, { gap }]}>
        {line.map((item, column) => cell(item, index * columns + column))}
        {Array.from({ length: columns - line.length }, (_none, empty) => (
          <View key={`empty-${empty}`} style={styles.cell} />
        ))}
      </View>
    ),
  }));

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    news.scrolled(nativeEvent.contentOffset.y);
    if (nativeEvent.contentOffset.y > STEP * (pages + 1)) void more();
  };
  return (
    <ScrollNews value={news}>
      <View style={styles.fill} onLayout={measure('window')}>
        <ScrollViewElementWithScrollbar onScroll={onScroll} scrollViewConfig={{ onScroll, scrollEventThrottle: 16 }}>
          <View
            accessibilityLabel={`${playlist.name} Playlist`}
            onLayout={measure('list')}
            style={[styles.list, { width }]}
          >
            <LazyRows rows={rows} />
          </View>
        </ScrollViewElementWithScrollbar>
      </View>
    </ScrollNews>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { alignSelf: 'center', paddingBottom: 16 },
  line: { flexDirection: 'row' },
  cell: { flex: 1 },
});
