/*
 * Runs the phone's secret store and general storage together, over mocks of the keychain,
 * AsyncStorage and the file system that keep their content in maps. Each `start` loads both
 * modules anew, so a second one has nothing in memory and must find everything in those maps. The
 * mocked keychain writes its options into the name of an entry, which shows how it was kept.
 */
import { AppState } from 'react-native';
import { expect, it, vi } from 'vitest';

/** A phone that is locked now and then: its keychain, its entries and its files outlive the app's end. */
const phone = vi.hoisted(() => ({
  isLocked: false,
  keychain: new Map<string, string>(),
  entries: new Map<string, string>(),
  disk: new Map<string, string>(),
}));
/**
 * Hoisted, so that it is there whenever one of the lifted mock factories runs.
 */
const store = vi.hoisted(() => (entries: Map<string, string>) => ({
  getItem: async (key: string) => entries.get(key) ?? null,
  setItem: async (key: string, value: string) => void entries.set(key, value),
  removeItem: async (key: string) => void entries.delete(key),
  getAllKeys: async () => [...entries.keys()],
  clear: async () => entries.clear(),
}));
vi.mock('@react-native-async-storage/async-storage', () => ({ default: store(phone.entries) }));
vi.mock('expo-secure-store', () => {
  const { getItem, setItem, removeItem } = store(phone.keychain);
  const unlocked = () => {
    if (phone.isLocked) throw new Error('User interaction is not allowed.');
  };
  type Options = { keychainService?: string; keychainAccessible?: string };
  // Whatever is not kept so can't be read while the phone is locked.
  const name = (key: string, { keychainService, keychainAccessible }: Options = {}) => `${keychainService} ${keychainAccessible} ${key}`;
  return {
    AFTER_FIRST_UNLOCK: 'behind the lock',
    // While the phone is locked a read throws, whatever its options; writing and deleting still
    // work.
    getItemAsync: async (key: string, options?: Options) => (unlocked(), getItem(name(key, options))),
    setItemAsync: (key: string, value: string, options?: Options) => setItem(name(key, options), value),
    deleteItemAsync: (key: string, options?: Options) => removeItem(name(key, options)),
  };
});
vi.mock('expo-file-system', () => ({
  Paths: { document: 'documents' },
  File: class {
    parentDirectory = { create: () => undefined };
    readonly uri: string;
    constructor(...parts: string[]) {
      // A key such as `home/rows` can't be a file's name as it stands: its slash would ask for a
      // folder.
      if (parts.at(-1)!.includes('/')) throw new Error('There is no such folder.');
      this.uri = parts.join('/');
    }
    write = (text: string) => void phone.disk.set(this.uri, text);
    text = async () => phone.disk.get(this.uri)!;
  },
}));

/** Without their ending they would be the browser's. */
const SECRETS = './index.ts';
const ENTRIES = '../storage/index.ts';
// The secret store imports `../storage` itself, so that path has to lead to the phone's file as
// well.
vi.mock('../storage', () => import(ENTRIES));
const start = async () => {
  vi.resetModules();
  const { secureStore } = (await import(SECRETS)) as typeof import('./index');
  const { storage } = (await import(ENTRIES)) as typeof import('../storage');
  return { secureStore, storage };
};

it('a secret lies in the keychain alone, readable behind the lock, and everything is found by the next run', async () => {
  const before = await start();
  await before.secureStore.set('user', 'asha');
  const large = 'a'.repeat(700_000);
  await before.storage.set('home/rows', large);
  await before.storage.set('language', 'hi');
  // The name holds both options, and a single entry means that the keychain got nothing else.
  expect([...phone.keychain]).toEqual([['lasting behind the lock user', 'asha']]);
  // The names of secrets may lie in the open storage, their values may not.
  expect(JSON.stringify([...phone.entries, ...phone.disk])).not.toContain('asha');

  const { secureStore, storage } = await start();
  expect([await secureStore.get('user'), await storage.get('language')]).toEqual(['asha', 'hi']);
  // Compared beforehand, so that a failure does not print 700,000 letters.
  expect((await storage.get('home/rows')) === large).toBe(true);
  await secureStore.remove('user');
  await storage.remove('language');
  expect([phone.keychain.size, await storage.get('language')]).toEqual([0, null]);
  await storage.clear();
  expect(await storage.keys()).toEqual([]);
});

it('what can not be read behind the lock is read when somebody looks at the app again', async () => {
  const app = AppState as unknown as { currentState: string; addEventListener(name: string, listener: (state: string) => void): object };
  const listeners = new Set<(state: string) => void>();
  // The set lets the test play the changes of state itself, and see whether a listener is left
  // behind.
  vi.spyOn(app, 'addEventListener').mockImplementation(
    (_name, listener) => (listeners.add(listener), { remove: () => listeners.delete(listener) }),
  );
  // `doMock` is not lifted to the top, so it can use `app`; it counts for the modules that the
  // next `start` loads.
  vi.doMock('react-native', () => ({ AppState: app }));
  await (await start()).secureStore.set('user', 'asha');
  const { secureStore } = await start();
  const answer = vi.fn();
  // The second store has read nothing yet, so it can't answer from memory and meets the lock.
  [phone.isLocked, app.currentState] = [true, 'background'];
  void secureStore.get('user').then(answer);
  // A listener shows that a read has failed and the store now waits for the phone to be used.
  await vi.waitFor(() => expect(listeners.size).toBe(1));
  listeners.forEach((tell) => tell('inactive'));
  // `inactive` must not end the wait, since the phone is still locked.
  expect(listeners.size).toBe(1);
  [phone.isLocked, app.currentState] = [false, 'active'];
  listeners.forEach((tell) => tell('active'));
  await vi.waitFor(() => expect(answer).toHaveBeenCalledWith('asha'));
  expect(listeners.size).toBe(0);
});
