import { useInfiniteQuery, type InfiniteData, type InfiniteQueryObserverResult } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { queryClient } from './client';
import { areSame, idOf, mayGoOn } from './mayGoOn';
import { useWantsNews } from './useWantsNews';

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

/** What a mounted list knows of itself: which of its pages the viewer sees, and whether it only makes up for others. */
export interface ListView {
  from: number;
  to: number;
  isCatchingUp: boolean;
}

type Pages<Item> = InfiniteData<readonly Item[]>;

const allOf = <Item>(known: readonly Item[] = [], data?: Pages<Item>) => withoutRepeats([...known, ...(data?.pages.flat() ?? [])]);

/** So much has come to the list's top that all of this page was further up before. */
const hasMovedOn = (page: readonly unknown[], above: readonly (readonly unknown[])[]) => {
  const known = new Set(above.flat().map(idOf));
  return page.length > 0 && page.every((item) => idOf(item) !== undefined && known.has(idOf(item)));
};

/** How the list is read, and what of it is read again. */
export function readingOf<Item>(query: PagesQuery<Item>, view: ListView) {
  const { key, readPage, size, start = 0, waits = false, byButton = false, fresh = Infinity, forAll, showsPlace } = query;
  // A list that waits is kept up to date once somebody has asked for more of it.
  const isLoaded = queryClient.getQueryData(key) !== undefined;
  /** The list as it is being put together anew, from its first page on. */
  let above: (readonly Item[])[] = [];

  async function pageAt(place: number): Promise<readonly Item[]> {
    const held = queryClient.getQueryData<Pages<Item>>(key)?.pages ?? [];
    if (!place && !view.isCatchingUp) held.forEach((page) => outdated.add(page));
    const before = held[place];
    if (before && (!outdated.has(before) || place < view.from || place > view.to)) return before;
    const page = await readPage(start + place);
    if (!page) throw new Error('The page did not come.');
    if (!before) return page;
    // One that says the same as before stays in its place.
    outdated.delete(before);
    if (areSame(page, before)) return page;
    // What somebody has come back to stays before them. What is new waits at the top, and from there the rest is read anew.
    if (hasMovedOn(page, above)) return before;
    held.slice(place + 1).forEach((later) => outdated.add(later));
    return page;
  }

  return {
    queryKey: key,
    // A list that is read anew asks for each of its pages, one after the other. It may have a hundred.
    async queryFn({ pageParam }: { pageParam: number }) {
      const place = pageParam - start;
      const page = await pageAt(place);
      above = [...above.slice(0, place), page];
      return page;
    },
    initialPageParam: start,
    getNextPageParam: (_last: readonly Item[], pages: (readonly Item[])[]) => (mayGoOn(pages, size) ? start + pages.length : undefined),
    staleTime: fresh,
    enabled: !waits || isLoaded,
    retry: (failures: number) => !byButton && (waits || isLoaded) && failures < RETRIES,
    retryDelay: (failures: number) => PAUSE * (failures + 1),
    meta: { forAll, showsPlace, isLasting: fresh === Infinity },
  };
}

/** What shows of a list, and what can be done with it. */
export function readPages<Item>(
  { known, waits = false }: PagesQuery<Item>,
  view: ListView,
  {
    data,
    errorUpdateCount,
    isError,
    isFetching,
    isFetchNextPageError,
    hasNextPage,
    fetchNextPage,
    refetch,
  }: InfiniteQueryObserverResult<Pages<Item>>,
  items = allOf(known, data),
): ReadPages<Item> {
  const hasMore = data ? hasNextPage : waits;

  function see(from: number, to: number) {
    const pages = data?.pages ?? [];
    const first = known?.length ?? 0;
    const pageAt = (share: number) => Math.floor(((share * items.length - first) / (items.length - first || 1)) * pages.length);
    view.from = pageAt(from);
    view.to = pageAt(to);
    // After all tries it rests until there is a connection again, or somebody comes back or asks for more.
    if (isFetching || isError || !pages.some((page, place) => outdated.has(page) && place >= view.from && place <= view.to)) return;
    view.isCatchingUp = true;
    void refetch({ cancelRefetch: false }).finally(() => (view.isCatchingUp = false));
  }

  return {
    items,
    pages: data?.pages.length ?? 0,
    state: data || waits ? 'ready' : errorUpdateCount ? 'failed' : 'loading',
    hasMore,
    isReading: isFetching,
    moreFailed: isFetchNextPageError,
    more: async () => !isFetching && hasMore && !(await fetchNextPage({ cancelRefetch: false })).isFetchNextPageError,
    again: refetch,
    see,
  };
}

export function usePages<Item>(query: PagesQuery<Item>): ReadPages<Item> {
  const { key, known } = query;
  const [view] = useState<ListView>({ from: 0, to: Infinity, isCatchingUp: false });
  const reading = useInfiniteQuery({ ...readingOf(query, view), subscribed: useWantsNews(key) }, queryClient);
  const { data } = reading;
  const items = useMemo(() => allOf(known, data), [known, data]);
  return readPages(query, view, reading, items);
}
