import { useInfiniteQuery, type InfiniteData } from '@tanstack/react-query';
import { useMemo, useRef } from 'react';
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
  /** As with records. */
  showsPlace?: boolean;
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
  /** Reads anew what the viewer sees. The other pages follow when they are come to. */
  again(): Promise<unknown>;
  /** Which part of the items the viewer sees, as shares of all. A list that never tells is seen whole. */
  see(from: number, to: number): void;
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

/** Pages that nobody saw when their list was last read anew. */
const outdated = new WeakSet<readonly unknown[]>();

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
  showsPlace,
}: PagesQuery<Item>): ReadPages<Item> {
  // A list that waits is kept up to date once somebody has asked for more of it.
  const isLoaded = queryClient.getQueryData(key) !== undefined;
  const seen = useRef({ from: 0, to: Infinity });
  const isCatchingUp = useRef(false);
  const query = useInfiniteQuery(
    {
      queryKey: key,
      // A list that is read anew asks for each of its pages, one after the other. It may have a hundred.
      async queryFn({ pageParam }) {
        const held = queryClient.getQueryData<InfiniteData<readonly Item[]>>(key)?.pages ?? [];
        const place = pageParam - start;
        if (!place && !isCatchingUp.current) held.forEach((page) => outdated.add(page));
        const before = held[place];
        if (before && (!outdated.has(before) || place < seen.current.from || place > seen.current.to)) return before;
        const page = await readPage(pageParam);
        if (!page) throw new Error('The page did not come.');
        // One that says the same as before stays in its place.
        if (before) outdated.delete(before);
        return page;
      },
      initialPageParam: start,
      getNextPageParam: (_last, pages) => (mayGoOn(pages, size) ? start + pages.length : undefined),
      staleTime: fresh,
      enabled: !waits || isLoaded,
      subscribed: useIsSeen(),
      retry: (failures) => !byButton && (waits || isLoaded) && failures < RETRIES,
      retryDelay: (failures) => PAUSE * (failures + 1),
      meta: { forAll, showsPlace, isLasting: fresh === Infinity },
    },
    queryClient,
  );
  const { data, errorUpdateCount, isFetching, fetchNextPage, refetch } = query;
  const items = useMemo(() => withoutRepeats([...(known ?? []), ...(data?.pages.flat() ?? [])]), [known, data]);
  const hasMore = data ? query.hasNextPage : waits;

  function see(from: number, to: number) {
    const pages = data?.pages ?? [];
    const first = known?.length ?? 0;
    const pageAt = (share: number) => Math.floor(((share * items.length - first) / (items.length - first || 1)) * pages.length);
    seen.current = { from: pageAt(from), to: pageAt(to) };
    if (isFetching || !pages.some((page, place) => outdated.has(page) && place >= pageAt(from) && place <= pageAt(to))) return;
    isCatchingUp.current = true;
    void refetch({ cancelRefetch: false }).finally(() => (isCatchingUp.current = false));
  }

  return {
    items,
    pages: data?.pages.length ?? 0,
    state: data || waits ? 'ready' : errorUpdateCount ? 'failed' : 'loading',
    hasMore,
    isReading: isFetching,
    moreFailed: query.isFetchNextPageError,
    more: async () => !isFetching && hasMore && !(await fetchNextPage({ cancelRefetch: false })).isFetchNextPageError,
    again: refetch,
    see,
  };
}
