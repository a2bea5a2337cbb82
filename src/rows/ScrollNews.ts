import { createContext } from 'react';
import type { ScrollView } from 'react-native';
import { createNews } from '../base/createSource';

/** Scrolling by less than this changes nothing for the rows. */
const STEP = 120;
/** Nothing heard for so long means that the view rests. */
const REST = 150;

export interface ScrollNewsValue {
  /** Where the scroll view puts itself. */
  view: { current: ScrollView | null };
  listen: (listener: () => void) => () => void;
  scrolled: (offset: number) => void;
}

/** Tells the lists inside a scroll view that it has moved, and where it came to rest. */
export function createScrollNews(): ScrollNewsValue {
  const { tell, subscribe } = createNews();
  let told = 0;
  let rest: ReturnType<typeof setTimeout>;
  return {
    view: { current: null },
    listen: subscribe,
    scrolled(offset) {
      clearTimeout(rest);
      if (Math.abs(offset - told) < STEP) {
        rest = setTimeout(tell, REST);
        return;
      }
      told = offset;
      tell();
    },
  };
}

export const ScrollNews = createContext<ScrollNewsValue | undefined>(undefined);
