/** Browsers let a page sound only after its visitor has touched it, and pause a film that tries before. */
export interface FirstTouch {
  /** Calls back when something may sound: at once where the visitor has touched the page already. Returns what ends the waiting. */
  wait(onTouched: () => void): () => void;
}
