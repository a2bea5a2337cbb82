import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** So much of what stands before the chosen one stays in sight. */
const BEFORE = 100;

/** For a row of tabs that may be wider than its room: the chosen one comes into sight, wherever it was chosen. */
export function useStrip(chosen: string | undefined) {
  const strip = useRef<ScrollView>(null);
  const places = useRef(new Map<string, number>());
  const show = (x: number | undefined) => x !== undefined && strip.current?.scrollTo({ x: Math.max(x - BEFORE, 0), animated: true });
  useEffect(() => void (chosen && show(places.current.get(chosen))), [chosen]);
  return {
    strip,
    /** For each tab's `onLayout`. */
    keepPlace:
      (key: string) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        const isNew = !places.current.has(key);
        places.current.set(key, nativeEvent.layout.x);
        if (isNew && key === chosen) show(nativeEvent.layout.x);
      },
  };
}
