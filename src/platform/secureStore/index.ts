import * as SecureStore from 'expo-secure-store';
import { storage } from '../storage';
import type { SharedStore } from '../storage/contract';

// The keychain can't list its entries. The names alone are no secret, so they are kept beside it.
const NAMES = 'secure-store-names';

const names = async (): Promise<string[]> => JSON.parse((await storage.get(NAMES)) ?? '[]');

const keepNames = (change: (held: string[]) => string[]) => {
  const changed = pending.then(async () => storage.set(NAMES, JSON.stringify(change(await names()))));
  pending = changed.catch(() => undefined);
  return changed;
};
let pending: Promise<unknown> = Promise.resolve();

export const secureStore: SharedStore = {
  get: (key) => SecureStore.getItemAsync(key),
  async set(key, value) {
    await SecureStore.setItemAsync(key, value);
    await keepNames((held) => (held.includes(key) ? held : [...held, key]));
  },
  async remove(key) {
    await SecureStore.deleteItemAsync(key);
    await keepNames((held) => held.filter((name) => name !== key));
  },
  keys: names,
  async clear() {
    await Promise.all((await names()).map((key) => SecureStore.deleteItemAsync(key)));
    await keepNames(() => []);
  },
  // A phone runs the app once.
  watch: () => () => undefined,
};
