import { useCallback, useEffect, useRef } from 'react';
import { DataContext } from '../core/context/DataContext';
import { person } from '../core/context/person';
import { showLeftPlace } from '../core/data/showLeftPlace';
import { ContinueWatchingContext } from '../core/lists/ContinueWatchingContext';
import { ContinueWatchingUtility } from '../core/utilities/ContinueWatchingUtility';
import { background } from '../platform/background';
import type { PlayerNews } from '../playback/hosted/playerNews';
import { followPlace, onLeaving, type Place } from './leftPlace';
import type { PlayerItem } from './usePlayerItem';

/** Follows where the viewer is in the film, and keeps it in their list when the player closes. */
export function useViewersPlace(item: PlayerItem, trailer: boolean) {
  const place = useRef<Place>(undefined);
  const latest = useRef(item);
  latest.current = item;

  useEffect(() => {
    if (trailer) return;
    const viewer = person.get();
    // Somebody who comes after them finds nothing of it in their own list.
    const outcomeNow = () => (person.get() === viewer ? onLeaving(place.current) : 'leave');

    /** Nobody keeps a guest's place. */
    const show = (currentTime: number) => {
      if (DataContext.get().isUserAuthorized) showLeftPlace(latest.current.key, Math.round(currentTime));
    };
    const keep = () => {
      const { currentTime, duration } = place.current!;
      const { key } = latest.current;
      const lists = ContinueWatchingContext.get();
      show(currentTime);
      ContinueWatchingUtility.addContentToContinueWatching(key, currentTime, duration, lists, latest.current);
    };
    // Nothing tells of a tab that is closed, or of an app that the system ends in the background.
    const stopWatching = background.watch(() => {
      if (outcomeNow() === 'keep') keep();
    });

    return () => {
      stopWatching();
      const { key, recommendations, series } = latest.current;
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
      );
    };
  }, [trailer]);

  return useCallback((message: PlayerNews) => void (place.current = followPlace(place.current, message)), []);
}
