export interface Network {
  isConnected(): Promise<boolean>;
  /** Reports the state at once and at every change. Returns the operation that ends it. */
  watch(listener: (connected: boolean) => void): () => void;
}
