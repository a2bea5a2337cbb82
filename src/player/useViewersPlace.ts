import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { DataContext } from '../core/context/DataContext';
import { person } from '../core/context/person';
import { detailsOnTheirWay } from '../core/data/contentDetails';
import { showLeftPlace } from '../core/data/showLeftPlace';
import { useRecord } from '../core/data/useRecord';
import { ContinueWatchingContext } from '../core/lists/ContinueWatchingContext';
import { getSeries } from '../core/utilities/contentLoading';
import { ContinueWatchingUtility, isNamed } from '../core/utilities/ContinueWatchingUtility';
import { background } from '../platform/background';
import type { PlayerNews } from '../playback/hosted/playerNews';
import { followPlace, onLeaving, type Place } from './leftPlace';
import type { PlayerItem } from './usePlayerItem';

/** The series of an episode, with the name and pictures that the list needs: a tab that closes has no time to ask for them. */
function useNamedSeries({ key, series }: PlayerItem) {
  const [, , , id] = key.split('-');
  const asked = id && !isNamed(series) ? { key: ['series', id], read: () => getSeries(id) } : undefined;
  const { data } = useRecord(asked);
  return data ? { ...data, seasons: series?.seasons ?? data.seasons } : series;
}

/** Follows where the viewer is in the film, and keeps it in their list when the player closes. */
export function useViewersPlace(item: PlayerItem, trailer: boolean) {
  const place = useRef<Place>(undefined);
  const named = useNamedSeries(item);
  const itemNow = useEffectEvent((): PlayerItem => ({ ...item, series: named }));

  useEffect(() => {
    if (trailer) return;
    const viewer = person.get();
    // Somebody who comes after them finds nothing of it in their own list.
    const outcomeNow = () => (person.get() === viewer ? onLeaving(place.current) : 'leave');

    /** Nobody keeps a guest's place. */
    const show = (currentTime: number) => {
      if (DataContext.get().isUserAuthorized) showLeftPlace(itemNow().key, Math.round(currentTime));
    };
    const keep = () => {
      const { currentTime, duration } = place.current!;
      const { key } = itemNow();
      const lists = ContinueWatchingContext.get();
      show(currentTime);
      ContinueWatchingUtility.addContentToContinueWatching(key, currentTime, duration, lists, itemNow());
    };
    // Nothing tells of a tab that is closed, or of an app that the system ends in the background.
    const stopWatching = background.watch(() => {
      if (outcomeNow() === 'keep') keep();
    });

    return () => {
      stopWatching();
      const { key, content, recommendations, series } = itemNow();
      const outcome = outcomeNow();
      if (outcome === 'keep') keep();
      if (outcome !== 'remove') return;
      if (!series) show(0);
      const episodes = recommendations?.playlist?.videos ?? recommendations?.playlist?.content;
      ContinueWatchingUtility.removeContentFromContinueWatching(
        key,
        place.current!.duration,
        episodes,
        series,
        ContinueWatchingContext.get(),
        DataContext.get(),
        { content, detailsOnTheirWay },
      );
    };
  }, [trailer]);

  return useCallback((message: PlayerNews) => void (place.current = followPlace(place.current, message)), []);
}
