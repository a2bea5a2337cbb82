import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** So much of what stands before the pressed one stays in sight. */
const BEFORE = 100;

/** For a row of tabs that may be wider than its room: the pressed one comes into sight. */
export function useStrip() {
  const strip = useRef<ScrollView>(null);
  const places = useRef(new Map<string, number>());
  return {
    strip,
    /** For each tab's `onLayout`. */
    keepPlace: (key: string) => (event: LayoutChangeEvent) => void places.current.set(key, event.nativeEvent.layout.x),
    show: (key: string) => strip.current?.scrollTo({ x: Math.max((places.current.get(key) ?? 0) - BEFORE, 0), animated: true }),
  };
}
