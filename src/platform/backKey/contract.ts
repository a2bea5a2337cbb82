/** The phone's own way back. */
export interface BackKey {
  /** The newest listener is asked first; one that answers true has dealt with the press. Returns the operation that ends it. */
  listen(listener: () => boolean): () => void;
}
