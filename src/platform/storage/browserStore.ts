import type { KeyValueStore } from './contract';

/**
 * A part of the browser's storage: only keys under `prefix` belong to it. Where a browser keeps nothing, since its owner
 * wants that or there is no room left, it is kept for as long as the page: people can still sign in.
 */
export function browserStore(area: () => Storage, prefix: string): KeyValueStore {
  const refused = new Map<string, string>();
  const ask = <Answer>(question: (storage: Storage) => Answer): Answer | undefined => {
    try {
      return question(area());
    } catch {
      return undefined;
    }
  };
  const own = () => ask((storage) => Object.keys(storage).filter((key) => key.startsWith(prefix))) ?? [];
  const remove = (key: string) => {
    refused.delete(key);
    ask((storage) => storage.removeItem(prefix + key));
  };
  return {
    get: async (key) => refused.get(key) ?? ask((storage) => storage.getItem(prefix + key)) ?? null,
    async set(key, value) {
      const isKept = ask((storage) => (storage.setItem(prefix + key, value), true));
      if (isKept) return void refused.delete(key);
      // What stood there before would come back with the next page.
      remove(key);
      refused.set(key, value);
    },
    remove: async (key) => remove(key),
    keys: async () => [...own().map((key) => key.slice(prefix.length)), ...refused.keys()],
    async clear() {
      refused.clear();
      own().forEach((key) => ask((storage) => storage.removeItem(key)));
    },
  };
}
