/** The loudness of the whole phone, from 0 to 1. */
export interface Volume {
  set(level: number): Promise<void>;
  /** Hears the phone's own volume keys. Returns the operation that ends it. */
  watch(listener: (level: number) => void): () => void;
}
