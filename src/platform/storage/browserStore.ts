import type { KeyValueStore } from './contract';

/** A part of the browser's storage: only keys under `prefix` belong to it. */
export function browserStore(area: () => Storage, prefix: string): KeyValueStore {
  const own = () => Object.keys(area()).filter((key) => key.startsWith(prefix));
  return {
    get: async (key) => area().getItem(prefix + key),
    set: async (key, value) => area().setItem(prefix + key, value),
    remove: async (key) => area().removeItem(prefix + key),
    keys: async () => own().map((key) => key.slice(prefix.length)),
    clear: async () => own().forEach((key) => area().removeItem(key)),
  };
}
