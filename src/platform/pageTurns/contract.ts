import type { View } from 'react-native';

/** 1 is the next page, -1 the one before. */
export type Turn = 1 | -1;

/** What turns pages beside a finger: a wheel, a trackpad and the keys. */
export interface PageTurns {
  /** One gesture turns one page, however long it goes on. Returns the operation that ends that. */
  listen(pages: View, turn: (by: Turn) => void): () => void;
  /** The same for pages side by side, which have arrows for the keyboard. */
  rollAcross(pages: View, turn: (by: Turn) => void): () => void;
}
