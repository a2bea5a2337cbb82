import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { ListFoot } from '../component/UI/page/ListFoot';
import { useIsDesktop } from '../core/form';
import { type LazyRow, LazyRows } from './LazyRows';
import { createScrollNews, ScrollNews } from './ScrollNews';
import { type ListRest, useListEnd, WHOLE } from '../core/data/useListEnd';

interface Props {
  label: string;
  /** Stands above the rows. On a phone it stays there while they scroll. */
  head?: ReactNode;
  rows: readonly LazyRow[];
  /** Drawn below them, in place of how the rest fares. */
  foot?: ReactNode;
  /** Where the rows come from, when there are more of them. */
  list?: ListRest;
  /** So many windows full of rows are wanted below the one that shows. */
  ahead?: number;
}

const AT_THE_END = 50;

/** A screen that scrolls. Its rows are built when they come near, and grow in number. */
export function LazyPage({ label, head, rows, foot, list = WHOLE, ahead = 0 }: Props) {
  const isDesktop = useIsDesktop();
  const [news] = useState(createScrollNews);
  const tell = useListEnd(list, ({ offset, window, content }) => content - offset - window <= Math.max(AT_THE_END, ahead * window));
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    news.scrolled(nativeEvent.contentOffset.y);
    tell({ offset: nativeEvent.contentOffset.y });
  };
  return (
    <ScrollNews value={news}>
      {/* A long text about somebody, once opened, leaves room for the rows. */}
      {!isDesktop && head && <ScrollView style={styles.head}>{head}</ScrollView>}
      <ScrollView
        ref={news.view}
        accessibilityLabel={label}
        onScroll={onScroll}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }: LayoutChangeEvent) => tell({ window: nativeEvent.layout.height })}
        onContentSizeChange={(_width, height) => tell({ content: height })}
        contentContainerStyle={styles.content}
      >
        {isDesktop && head}
        <LazyRows rows={rows} />
        {foot ?? <ListFoot {...list} />}
      </ScrollView>
    </ScrollNews>
  );
}

const styles = StyleSheet.create({
  head: { flexGrow: 0, flexShrink: 0, maxHeight: '55%' },
  content: { flexGrow: 1, paddingBottom: 32 },
});
