import { useQuery } from '@tanstack/react-query';
import { queryClient } from './client';
import { useWantsNews } from './useWantsNews';

/** One thing to read of the back end. Each room lists its own in its `queries.ts`. */
export interface RecordQuery<Data> {
  /** Names what is read, and everything that it depends on. */
  key: readonly unknown[];
  /** Resolves with nothing when there is no such thing, and fails when the back end could not be asked. */
  read(): Promise<Data | null | undefined>;
  /** So many milliseconds it is as good as new; after them it is shown, and read again behind that. */
  fresh?: number;
  /** Shown until the answer comes. */
  meanwhile?: Data;
  /** Not worth a request here: it shows what others have read. */
  waits?: boolean;
  /** The same for everybody, but for marks of the viewer: it shows, and plays on, while it is read again for the next one. */
  forAll?: boolean;
  /** Its records say where the viewer left them: whoever leaves a film finds its new place there at once. */
  showsPlace?: boolean;
}

export interface ReadRecord<Data> {
  data: Data | undefined;
  /** "ready" also when there is nothing; "failed" only while there is nothing to show. */
  state: 'loading' | 'ready' | 'failed';
  /** Being read, perhaps behind what shows. */
  isReading: boolean;
  /** What shows is the back end's answer, and not what stood in for it. */
  isWhole: boolean;
  /** Reads it now, after a failure or because it has changed. */
  again(): Promise<unknown>;
}

const NOTHING: RecordQuery<never> = { key: ['nothing'], read: async () => null };

/** That there is no such thing is an answer too. */
function ask<Data>(read: RecordQuery<Data>['read']) {
  return async () => (await read()) ?? null;
}

/** The same outside a component: what is as good as new is not read again. */
export const readRecord = <Data>({ key, read, fresh = 0, forAll, showsPlace }: RecordQuery<Data>): Promise<Data | null> =>
  queryClient.fetchQuery({ queryKey: key, queryFn: ask(read), staleTime: fresh, meta: { forAll, showsPlace } });

/** A record of the back end, read when it is first wanted and kept for the next visit. Without a query nothing is read. */
export function useRecord<Data>(query: RecordQuery<Data> | undefined): ReadRecord<Data> {
  const { key, read, fresh = 0, meanwhile, waits = false, forAll, showsPlace } = query ?? (NOTHING as RecordQuery<Data>);
  const { data, errorUpdateCount, isFetching, isPlaceholderData, refetch } = useQuery(
    {
      queryKey: key,
      queryFn: ask(read),
      staleTime: fresh,
      enabled: Boolean(query) && !waits,
      subscribed: useWantsNews(key),
      placeholderData: meanwhile as never,
      meta: { forAll, showsPlace, isLasting: fresh === Infinity },
    },
    queryClient,
  );
  // An answer stays one when the next try fails.
  const isWhole = data !== undefined && !isPlaceholderData;
  return {
    data: (data as Data | null | undefined) ?? undefined,
    // What has failed stays so while it is tried again: a notice that came and went would flicker.
    state: data !== undefined ? 'ready' : errorUpdateCount ? 'failed' : 'loading',
    isReading: isFetching,
    isWhole,
    again: refetch,
  };
}
