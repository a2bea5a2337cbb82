import { useEffect, useEffectEvent, useRef } from 'react';
import type { ReadPages } from './usePages';

/** How the rest of a list fares, and how to get it. */
export type ListRest = Pick<ReadPages<unknown>, 'hasMore' | 'isReading' | 'moreFailed' | 'more'> & Partial<Pick<ReadPages<unknown>, 'see'>>;

export const WHOLE: ListRest = { hasMore: false, isReading: false, moreFailed: false, more: async () => false };

interface Place {
  /** How far the list was scrolled, and how much shows of how much there is: in points, or in items. */
  offset: number;
  window: number;
  content: number;
}

/** What has just been drawn tells its height within this time. */
const SETTLED = 100;

/**
 * Asks for more of a list while its end is near, and tells it which part of it is seen. Whoever scrolls or measures the list
 * says so by the answered function. It also looks by itself whenever nothing is being read any more: the last news may have
 * come while another page was on its way, and nobody can scroll on at the end of a list.
 */
export function useListEnd({ hasMore, isReading, moreFailed, more, see }: ListRest, isNear: (place: Place) => boolean) {
  const place = useRef<Place>({ offset: 0, window: 0, content: 0 });
  const canAsk = hasMore && !isReading && !moreFailed;
  const look = () => {
    const { offset, window, content } = place.current;
    // A list begins at its top.
    if (!window || !content) return see?.(0, 0);
    see?.((offset - window) / content, (offset + 2 * window) / content);
    if (canAsk && isNear(place.current)) void more();
  };
  const lookNow = useEffectEvent(look);
  useEffect(() => lookNow(), []);
  useEffect(() => {
    if (isReading) return;
    const timer = setTimeout(() => lookNow(), SETTLED);
    return () => clearTimeout(timer);
  }, [canAsk, isReading]);
  return (change: Partial<Place>) => {
    Object.assign(place.current, change);
    look();
  };
}
