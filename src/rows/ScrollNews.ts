import { createContext } from 'react';
import { createNews } from '../base/createSource';

/** Scrolling by less than this changes nothing for the rows. */
const STEP = 120;

export interface ScrollNewsValue {
  listen: (listener: () => void) => () => void;
  scrolled: (offset: number) => void;
}

/** Tells the lists inside a scroll view that it has moved. */
export function createScrollNews(): ScrollNewsValue {
  const { tell, subscribe } = createNews();
  let told = 0;
  return {
    listen: subscribe,
    scrolled(offset) {
      if (Math.abs(offset - told) < STEP) return;
      told = offset;
      tell();
    },
  };
}

export const ScrollNews = createContext<ScrollNewsValue | undefined>(undefined);
