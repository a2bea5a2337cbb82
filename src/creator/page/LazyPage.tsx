import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useIsDesktop } from '../../core/form';
import { type LazyRow, LazyRows } from '../../rows/LazyRows';
import { createScrollNews, ScrollNews } from '../../rows/ScrollNews';

interface Props {
  label: string;
  /** Stands above the rows. On a phone it stays there while they scroll. */
  head?: ReactNode;
  rows: readonly LazyRow[];
  /** Drawn below them. */
  foot?: ReactNode;
  /** Asked for when the end comes near. */
  more?: () => unknown;
  /**
   * So many windows full of rows are wanted below the one that shows, before anybody scrolls. Without any, only
   * scrolling to the end asks for more.
   */
  ahead?: number;
}

const AT_THE_END = 50;

/** A screen that scrolls. Its rows are built when they come near, and grow in number. */
export function LazyPage({ label, head, rows, foot, more, ahead = 0 }: Props) {
  const isDesktop = useIsDesktop();
  const [news] = useState(createScrollNews);
  const place = useRef({ offset: 0, window: 0, content: 0 });

  const look = (isScrolling: boolean) => {
    const { offset, window, content } = place.current;
    if (!window || !content || !(isScrolling || ahead)) return;
    if (content - offset - window <= Math.max(AT_THE_END, ahead * window)) more?.();
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    place.current.offset = nativeEvent.contentOffset.y;
    news.scrolled(nativeEvent.contentOffset.y);
    look(true);
  };
  return (
    <ScrollNews value={news}>
      {/* A long text about somebody, once opened, leaves room for the rows. */}
      {!isDesktop && head && <ScrollView style={styles.head}>{head}</ScrollView>}
      <ScrollView
        accessibilityLabel={label}
        onScroll={onScroll}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }: LayoutChangeEvent) => {
          place.current.window = nativeEvent.layout.height;
          look(false);
        }}
        onContentSizeChange={(_width, height) => {
          place.current.content = height;
          look(false);
        }}
        contentContainerStyle={styles.content}
      >
        {isDesktop && head}
        <LazyRows rows={rows} />
        {foot && <View style={styles.foot}>{foot}</View>}
      </ScrollView>
    </ScrollNews>
  );
}

const styles = StyleSheet.create({
  head: { flexGrow: 0, flexShrink: 0, maxHeight: '55%' },
  content: { flexGrow: 1, paddingBottom: 32 },
  foot: { minHeight: 72 },
});
