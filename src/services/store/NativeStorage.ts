import { secureStore } from '../../platform/secureStore';
import { storage } from '../../platform/storage';
import { CREDENTIAL_KEYS, isCacheKey, type StorageKey } from './storageKeys';

const ONE_DAY = 86400000;

/** A value with its moment of writing, so that a reader can ask for it only while it is young enough. */
export interface TimedEntry<Value = unknown> {
  value: Value;
  time: string;
}

type Key = StorageKey | (string & {});

const storeOf = (key: string) => (CREDENTIAL_KEYS.has(key) ? secureStore : storage);
const isUsable = (key: Key | null | undefined): key is Key => Boolean(key) && key !== 'undefined';

/** What the app keeps across restarts, as JSON by key. No operation ever throws. */
export const NativeStorage = {
  async setItem(key: Key, value: unknown, timed = false): Promise<void> {
    if (!isUsable(key)) return;
    try {
      const entry = timed ? { value, time: new Date() } : value;
      await storeOf(key).set(key, JSON.stringify(entry ?? null));
    } catch (error) {
      console.error(`Error while storing ${key}:`, error);
    }
  },

  /**
   * The stored value, null when there is none. With a maximum age in milliseconds (true: one day) the
   * entry is read as a timed one, and an older one counts as missing. What the device refuses to read is undefined: it may
   * be there.
   */
  async getItem<Value = unknown>(key: Key, maxAge: number | boolean = false): Promise<Value | null | undefined> {
    if (!isUsable(key)) return undefined;
    let text: string | null;
    try {
      text = await storeOf(key).get(key);
    } catch (error) {
      console.error(`Error while reading ${key}:`, error);
      return undefined;
    }
    if (text === null) return null;
    try {
      const stored = JSON.parse(text);
      if (maxAge === false) return stored;
      if (!stored?.time) return undefined;
      const { value, time } = stored as TimedEntry<Value>;
      return NativeStorage.isCacheExpired(time, maxAge === true ? ONE_DAY : maxAge) ? null : value;
    } catch (error) {
      console.error(`The entry ${key} can't be read:`, error);
      return {} as Value;
    }
  },

  getItems: <Values extends unknown[] = unknown[]>(keys: Key[] = []) =>
    Promise.all(keys.map((key) => NativeStorage.getItem(key))) as Promise<Values>,

  async getStorageItems(keys: Key[] = []): Promise<Record<string, unknown>> {
    const values = await NativeStorage.getItems(keys);
    return Object.fromEntries(keys.map((key, index) => [key, values[index]]));
  },

  async removeItem(key: Key): Promise<void> {
    try {
      await storeOf(key).remove(key);
    } catch (error) {
      console.error(`Error while removing ${key}:`, error);
    }
  },

  async cleanDB(): Promise<void> {
    try {
      await Promise.all([storage.clear(), secureStore.clear()]);
    } catch (error) {
      console.error('Error while clearing the device store:', error);
    }
  },

  async getAllKeys(): Promise<string[] | undefined> {
    try {
      return (await Promise.all([storage.keys(), secureStore.keys()])).flat();
    } catch (error) {
      console.error('error while getting all keys: ', error);
      return undefined;
    }
  },

  /** Drops every cached copy of what the back end serves. */
  async resetCache(): Promise<void> {
    const keys = (await NativeStorage.getAllKeys()) ?? [];
    await Promise.all(keys.filter(isCacheKey).map(NativeStorage.removeItem));
  },

  isCacheExpired: (time: string | number | Date, maxAge = ONE_DAY) => Date.now() - new Date(time).getTime() > maxAge,
};
