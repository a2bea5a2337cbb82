import { createContext } from 'react';

/** Scrolling by less than this changes nothing for the rows. */
const STEP = 120;

export interface ScrollNewsValue {
  listen: (listener: () => void) => () => void;
  scrolled: (offset: number) => void;
}

/** Tells the lists inside a scroll view that it has moved. */
export function createScrollNews(): ScrollNewsValue {
  const listeners = new Set<() => void>();
  let told = 0;
  return {
    listen(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    scrolled(offset) {
      if (Math.abs(offset - told) < STEP) return;
      told = offset;
      listeners.forEach((listener) => listener());
    },
  };
}

export const ScrollNews = createContext<ScrollNewsValue | undefined>(undefined);
