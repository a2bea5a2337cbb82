/** Text by key, kept across restarts. */
export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
  clear(): Promise<void>;
}

/** A store that another run of the app may change as well: a second tab of the browser. */
export interface SharedStore extends KeyValueStore {
  /** Calls when another run has changed the entry. Returns the operation that stops that. */
  watch(key: string, listener: () => void): () => void;
}
