import { useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { queryClient } from './client';
import { idOf, mayGoOn } from './mayGoOn';
import { useIsSeen } from './useIsSeen';

/** A list of the back end that comes page by page. */
export interface PagesQuery<Item> {
  /** Names the list, and everything that it depends on. */
  key: readonly unknown[];
  readPage(page: number): Promise<readonly Item[] | null | undefined>;
  /** So many are asked for at once. A page without a quarter of them is the last. */
  size: number;
  /** The number of the first page that is asked for; 0 unless said otherwise. */
  start?: number;
  /** What came with the record that the list belongs to. */
  known?: readonly Item[];
  /** The list itself is read only when somebody asks for more than what is known. */
  waits?: boolean;
  /** Somebody presses for each page, and hears at once when it fails. */
  byButton?: boolean;
  fresh?: number;
  /** The same for everybody, as with records. What lasts is not even read again. */
  forAll?: boolean;
}

export interface ReadPages<Item> {
  items: readonly Item[];
  /** How many pages were read, beside what was known. */
  pages: number;
  state: 'loading' | 'ready' | 'failed';
  hasMore: boolean;
  isReading: boolean;
  /** The page after these did not come, after all tries. */
  moreFailed: boolean;
  /** The page after these, and whether it came. One that is on its way is not asked for again; one that failed is. */
  more(): Promise<boolean>;
  /** Begins again at the first page. */
  again(): Promise<unknown>;
}

/** Milliseconds before a failed page is asked for again, longer each time: at the end of a list nobody can scroll on. */
const PAUSE = 2000;
const RETRIES = 4;

/** Each id once, at its first place: a list that grew meanwhile brings known items again. */
function withoutRepeats<Item>(items: readonly Item[]): readonly Item[] {
  const ids = new Set<string>();
  return items.filter((item) => {
    const id = idOf(item);
    if (id === undefined) return true;
    return !ids.has(id) && ids.add(id);
  });
}

export function usePages<Item>({
  key,
  readPage,
  size,
  start = 0,
  known,
  waits = false,
  byButton = false,
  fresh = Infinity,
  forAll,
}: PagesQuery<Item>): ReadPages<Item> {
  // A list that waits is kept up to date once somebody has asked for more of it.
  const isLoaded = queryClient.getQueryData(key) !== undefined;
  const query = useInfiniteQuery(
    {
      queryKey: key,
      async queryFn({ pageParam }) {
        const page = await readPage(pageParam);
        if (!page) throw new Error('The page did not come.');
        return page;
      },
      initialPageParam: start,
      getNextPageParam: (_last, pages) => (mayGoOn(pages, size) ? start + pages.length : undefined),
      staleTime: fresh,
      enabled: !waits || isLoaded,
      subscribed: useIsSeen(),
      retry: (failures) => !byButton && (waits || isLoaded) && failures < RETRIES,
      retryDelay: (failures) => PAUSE * (failures + 1),
      meta: { forAll, isLasting: fresh === Infinity },
    },
    queryClient,
  );
  const { data, errorUpdateCount, isFetching, fetchNextPage, refetch } = query;
  const items = useMemo(() => withoutRepeats([...(known ?? []), ...(data?.pages.flat() ?? [])]), [known, data]);
  const hasMore = data ? query.hasNextPage : waits;
  return {
    items,
    pages: data?.pages.length ?? 0,
    state: data || waits ? 'ready' : errorUpdateCount ? 'failed' : 'loading',
    hasMore,
    isReading: isFetching,
    moreFailed: query.isFetchNextPageError,
    more: async () => !isFetching && hasMore && !(await fetchNextPage({ cancelRefetch: false })).isFetchNextPageError,
    again: refetch,
  };
}
