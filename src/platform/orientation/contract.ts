export type Orientation = 'portrait' | 'landscape';

export interface OrientationControl {
  /** On a platform that can't turn its screen these do nothing. */
  lock(orientation: Orientation): Promise<void>;
  unlock(): Promise<void>;
  /** Calls at every turn of the device. Returns the operation that ends it. */
  watch(listener: (orientation: Orientation) => void): () => void;
}
