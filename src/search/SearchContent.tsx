/*
 * Shows the cards of a search, or of the list that stands before one, in one endless list whose
 * head scrolls along. All its data comes from the caller's search state: found brings the items,
 * their title and how the loading went, while asked, tab and cast say what they belong to. When
 * there are no items, that state picks the shapes, a failure or a notice. A pressed card goes to
 * openResult with the same tab, text and cast, which decide the list it is opened in.
 */
import { useCallback, useEffect, useRef, type ReactElement } from 'react';
import { type FlatList, View } from 'react-native';
import { shorten } from '../base/shorten';
import { EndlessList } from '../component/UI/page/EndlessList';
import { Notice } from '../component/UI/page/Notice';
import { formStyles, measures, useIsDesktop } from '../core/form';
import { useTitleColour } from '../core/hooks/ThemeHooks';
import { headingText } from '../core/text/headingProps';
import { Text } from '../core/text/Text';
import { useAppNavigation } from '../routes/navigation';
import type { ContentRecord } from '../services/records';
import { openResult } from './openResult';
import { ResultShapes } from './ResultShapes';
import { SearchCards, searchColumns } from './SearchCards';
import type { Search } from './useSearch';

/** Of a text that is said again: enough to know it by. */
const LONGEST = 60;

/** What was found, or what most people look for. `head` scrolls with it. */
export function SearchContent({
  found,
  tab,
  asked,
  cast,
  clear,
  head,
}: Pick<Search, 'found' | 'tab' | 'asked' | 'cast' | 'clear'> & { head: ReactElement }) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  const columns = searchColumns(isDesktop);
  const navigation = useAppNavigation();
  const titleColour = useTitleColour();
  const list = useRef<FlatList<ContentRecord>>(null);
  const { title, items, state, rest, again } = found;
  const text = asked?.text ?? '';
  const castId = cast?._id;

  // The list stays mounted when the text or the tab changes, and would keep its old offset: new
  // results would then begin somewhere in their middle.
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [text, tab]);

  // SearchCards is memoised, so a new function on each render would draw all mounted cards again.
  // It may change only with what openResult needs to know.
  const open = useCallback(
    (item: ContentRecord) => {
      // Nobody waits for this promise, so a rejection must be caught here or it would go
      // unhandled.
      openResult(navigation, item, { tab, text, castId }).catch((error) => console.error('Failed to navigate', error));
    },
    [navigation, tab, text, castId],
  );

  // The order counts: loading and failure come before the text is looked at, so "No Content" is
  // said only when neither holds. With the text "boat" on the tab videos it reads: No Content
  // available for "boat" in videos.
  const nothing =
    state === 'loading' ? (
      <ResultShapes />
    ) : state === 'failed' ? (
      <Notice text="The search failed." detail="Check your connection." retry={again} />
    ) : text ? (
      <Notice
        text={`No Content available for "${shorten(text, LONGEST)}" in ${tab}`}
        detail={tab === 'casts' ? 'Choose somebody above.' : 'Another word, or another tab, may find it.'}
        action={{ title: 'See what others watch', onPress: clear }}
      />
    ) : (
      <Notice text="No Content Available" detail="Type a name above to look for it." />
    );
  // FlatList throws when a list of one column gets a columnWrapperStyle, hence the false on a
  // phone. The title needs items or a text, so an empty list before a search has no heading, and a
  // failed one has none either.
  return (
    <EndlessList
      // Another number of columns needs another list.
      key={columns}
      ref={list}
      data={items}
      numColumns={columns}
      keyExtractor={({ _id }) => _id}
      keyboardShouldPersistTaps="handled"
      // A phone's keyboard covers the results. With a desktop's, who scrolls may still be typing.
      keyboardDismissMode={isDesktop ? 'none' : 'on-drag'}
      showsVerticalScrollIndicator={isDesktop}
      style={styles.list}
      contentContainerStyle={styles.content}
      columnWrapperStyle={isDesktop && styles.columns}
      rest={rest}
      ListHeaderComponent={
        <View style={styles.head}>
          {head}
          {Boolean(title) && state !== 'failed' && Boolean(items.length || text) && (
            <Text bold accessibilityRole="header" {...headingText(2)} style={[styles.title, { color: titleColour }]}>
              {title}
            </Text>
          )}
        </View>
      }
      ListEmptyComponent={
        <View accessibilityLiveRegion="polite" style={styles.nothing}>
          {nothing}
        </View>
      }
      renderItem={({ item }) => <SearchCards item={item} open={open} />}
    />
  );
}

const useStyles = formStyles((isDesktop) => {
  // The content's gap also falls between the head and the first cards. The head's margin of 12 -
  // down makes up for it: the two add up to 12 whatever down is.
  const { edge, across, down } = measures(isDesktop);
  return {
    list: { flex: 1 },
    content: { flexGrow: 1, gap: down, paddingBottom: 24 },
    columns: { gap: across, paddingLeft: edge },
    head: { gap: 10, marginBottom: 12 - down },
    title: { fontSize: 18, paddingHorizontal: edge },
    nothing: { flexGrow: 1, minHeight: 200 },
  };
});
