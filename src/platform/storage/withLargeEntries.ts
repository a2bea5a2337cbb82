import type { KeyValueStore } from './contract';

interface TextFiles {
  write(name: string, text: string): Promise<void>;
  read(name: string): Promise<string>;
}

/** An Android phone's database writes an entry above 2 MB, but can't read it back. A letter takes up to three bytes. */
const MOST = 600_000;
const IN_FILE = 'in a file';

/** Keeps what is too large for an entry as a file, and notes in the entry that it does. */
export function withLargeEntries(store: KeyValueStore, files: TextFiles): KeyValueStore {
  return {
    ...store,
    async get(key) {
      const value = await store.get(key);
      return value === IN_FILE ? files.read(key) : value;
    },
    async set(key, value) {
      if (value.length > MOST) await files.write(key, value);
      await store.set(key, value.length > MOST ? IN_FILE : value);
    },
  };
}
