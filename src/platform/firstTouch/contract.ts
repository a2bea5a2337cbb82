/** Browsers let a page sound only after its visitor has touched it, some only during a touch, and pause a film that tries before. */
export interface FirstTouch {
  /** Calls back when something may sound: at once where an earlier touch counts. Returns what ends the waiting. */
  wait(onTouched: () => void): () => void;
}
