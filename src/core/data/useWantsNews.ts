import { hashKey, QueryObserver } from '@tanstack/react-query';
import { useEffect } from 'react';
import { queryClient } from './client';
import { useIsSeen } from './useIsSeen';

/** Keeps the data without a request or a redrawing. Returns the operation that ends that. */
export function keepData(hash: string): () => void {
  const query = queryClient.getQueryCache().get(hash);
  if (!query) return () => undefined;
  // An observer lends a query its options, so these are the query's own.
  return new QueryObserver(queryClient, { ...query.options, queryKey: query.queryKey, enabled: false }).subscribe(() => undefined);
}

/**
 * Whether a component wants news of its data: while its screen shows. Data that nobody wants news of are dropped after a
 * while, and a film may lie over their screen for hours: there they stay until somebody comes back, or the screen goes.
 */
export function useWantsNews(key: readonly unknown[]): boolean {
  const isSeen = useIsSeen();
  const hash = hashKey(key);
  useEffect(() => (isSeen ? undefined : keepData(hash)), [isSeen, hash]);
  return isSeen;
}
