/** The space bar of a keyboard, which pauses what plays. */
export interface SpaceKey {
  /** Hears of presses that are meant for nothing else on the page. Returns the operation that ends it. */
  listen(listener: () => void): () => void;
}
