import { useEffect, useState, type Ref } from 'react';
import { FlatList, StyleSheet, type FlatListProps, type ViewStyle } from 'react-native';
import { useNewest } from '../../../base/useNewest';
import { type ListRest, useListEnd, WHOLE } from '../../../core/data/useListEnd';
import { ListFoot } from './ListFoot';

type Taken = 'data' | 'onViewableItemsChanged' | 'ListFooterComponent';

interface Props<Item> extends Omit<FlatListProps<Item>, Taken> {
  ref?: Ref<FlatList<Item>>;
  data: readonly Item[];
  /** Where the items come from, when there may be more of them. */
  rest?: ListRest;
  /** So many windows full of items are wanted below the one that shows. */
  ahead?: number;
}

/**
 * The toolkit's own list, of what comes page by page. It draws its items later than it gets them, and is only as high as what
 * it has drawn: what counts is which items show. Its `onEndReached` tells only once for each height, even while nothing can
 * be asked for yet.
 */
export function EndlessList<Item>({ rest = WHOLE, ahead = 2, style, ...list }: Props<Item>) {
  const { length } = list.data;
  const tell = useNewest(useListEnd(rest, ({ offset, window, content }) => content - offset - window < ahead * window));
  useEffect(() => tell.current({ content: length }), [tell, length]);
  // A list takes no other function later.
  const [onViewableItemsChanged] = useState((): FlatListProps<Item>['onViewableItemsChanged'] => ({ viewableItems }) => {
    const places = viewableItems.map(({ index }) => index ?? 0);
    // Whoever scrolls fast sees none for a moment.
    if (places.length) tell.current({ offset: Math.min(...places), window: places.length });
  });
  return (
    <FlatList
      {...list}
      style={[styles.list, style]}
      onViewableItemsChanged={onViewableItemsChanged}
      ListFooterComponent={length ? <ListFoot {...rest} /> : null}
    />
  );
}

const styles = StyleSheet.create({
  // The list keeps its place itself. A browser that did so too would take the foot for what is looked at, and run with it to
  // the end of all pages.
  list: { overflowAnchor: 'none' } as ViewStyle,
});
