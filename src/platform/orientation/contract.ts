export type Orientation = 'portrait' | 'landscape';

export interface OrientationControl {
  /** Whether the app can turn the screen. */
  canLock: boolean;
  /** On a platform that can't turn its screen these do nothing. */
  lock(orientation: Orientation): Promise<void>;
  unlock(): Promise<void>;
  /** How the device lies now. */
  current(): Promise<Orientation>;
  /** Calls at every turn of the device. Returns the operation that ends it. */
  watch(listener: (orientation: Orientation) => void): () => void;
}
