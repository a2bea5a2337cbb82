export interface Background {
  /**
   * Calls when the app goes out of sight, which is also the last that it hears before it ends. Returns the
   * operation that stops that.
   */
  watch(listener: () => void): () => void;
}
