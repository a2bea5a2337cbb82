import { useCallback, useEffect, useRef, type ReactElement } from 'react';
import { FlatList, View } from 'react-native';
import { Notice } from '../component/UI/page/Notice';
import { Spinner } from '../component/UI/spinner/Spinner';
import { formStyles, useIsDesktop } from '../core/form';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { useAppNavigation } from '../routes/navigation';
import type { ContentRecord } from '../services/records';
import { openResult } from './openResult';
import { SearchCards, searchGrid } from './SearchCards';
import type { Search } from './useSearch';

/** What was found, or what most people look for. `head` scrolls with it. */
export function SearchContent({ found, tab, asked, cast, head }: Pick<Search, 'found' | 'tab' | 'asked' | 'cast'> & { head: ReactElement }) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  const { columns } = searchGrid(isDesktop);
  const navigation = useAppNavigation();
  const { titleTextColor } = useThemeConfig().playlistConfiguration ?? {};
  const list = useRef<FlatList<ContentRecord>>(null);
  const { title, items, state, isReading, more, again } = found;
  const text = asked?.text ?? '';
  const castId = cast?._id;

  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [text, tab]);

  const open = useCallback(
    (item: ContentRecord) => {
      openResult(navigation, item, { tab, text, castId }).catch((error) => console.error('Failed to navigate', error));
    },
    [navigation, tab, text, castId],
  );

  const nothing =
    state === 'loading' ? (
      <Spinner visible />
    ) : state === 'failed' ? (
      <Notice text="The search failed." detail="Check your connection." retry={again} />
    ) : (
      text && <Notice text={`No Content available for "${text}" in ${tab}`} />
    );
  return (
    <FlatList
      // Another number of columns needs another list.
      key={columns}
      ref={list}
      data={items}
      numColumns={columns}
      keyExtractor={({ _id }) => _id}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      showsVerticalScrollIndicator={isDesktop}
      style={styles.list}
      contentContainerStyle={styles.content}
      columnWrapperStyle={isDesktop && styles.columns}
      onEndReached={more}
      onEndReachedThreshold={2}
      ListHeaderComponent={
        <View style={styles.head}>
          {head}
          {Boolean(title) && state !== 'failed' && (
            <Text bold accessibilityRole="header" style={[styles.title, titleTextColor ? { color: titleTextColor } : undefined]}>
              {title}
            </Text>
          )}
        </View>
      }
      ListEmptyComponent={<View style={styles.nothing}>{nothing}</View>}
      ListFooterComponent={items.length && isReading ? <View style={styles.foot}><Spinner visible size={32} /></View> : null}
      renderItem={({ item }) => <SearchCards item={item} open={open} />}
    />
  );
}

const useStyles = formStyles((isDesktop) => ({
  list: { flex: 1 },
  content: { flexGrow: 1, gap: 12, paddingBottom: 24 },
  columns: { gap: searchGrid(isDesktop).gap, paddingHorizontal: searchGrid(isDesktop).edge },
  head: { gap: 20 },
  title: { fontSize: 18, paddingHorizontal: searchGrid(isDesktop).edge },
  nothing: { flexGrow: 1, minHeight: 200 },
  foot: { height: 56 },
}));
