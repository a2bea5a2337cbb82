import type { KeyValueStore, SharedStore } from '../storage/contract';

/** Of `expo-secure-store`. It throws for an entry that it may not read behind the phone's lock. */
export interface Keychain {
  getItemAsync(key: string): Promise<string | null>;
  setItemAsync(key: string, value: string): Promise<void>;
  deleteItemAsync(key: string): Promise<void>;
}

interface Device {
  keychain: Keychain;
  storage: Pick<KeyValueStore, 'get' | 'set' | 'remove'>;
  isInUse(): boolean;
  /** Resolves when somebody looks at the app, and so has unlocked the phone. */
  untilInUse(): Promise<void>;
}

/**
 * The entries of this installation. A keychain can't list them, and keeps them when the app is deleted: what isn't named
 * here is not there. The names alone are no secret.
 */
const NAMES = 'secrets';
/** The same of earlier versions, whose entries could be read only while the phone was unlocked. */
const EARLIER_NAMES = 'secure-store-names';

const namesIn = (text: string | null) => new Set<string>(JSON.parse(text ?? '[]'));

export function createSecretStore({ keychain, storage, isInUse, untilInUse }: Device): SharedStore {
  /** What has been read once, or written: a song that goes on in a pocket still knows whose it is. */
  const known = new Map<string, string | null>();
  let loading: Promise<Set<string>> | undefined;
  let turn: Promise<unknown> = Promise.resolve();

  /** What can't be read behind the lock is not missing. The answer comes when the phone is in use. */
  async function readable<Value>(read: () => Promise<Value>): Promise<Value> {
    for (;;) {
      try {
        return await read();
      } catch (error) {
        if (isInUse()) throw error;
        await untilInUse();
      }
    }
  }

  async function takeOver(earlier: Set<string>) {
    for (const key of earlier) {
      const value = await readable(() => keychain.getItemAsync(key)).catch(() => null);
      // A changed value would keep its old protection.
      await keychain.deleteItemAsync(key);
      if (value !== null) await keychain.setItemAsync(key, value);
    }
    await storage.set(NAMES, JSON.stringify([...earlier]));
    await storage.remove(EARLIER_NAMES);
    return earlier;
  }

  async function load() {
    const kept = await readable(() => storage.get(NAMES));
    return kept === null ? takeOver(namesIn(await storage.get(EARLIER_NAMES))) : namesIn(kept);
  }

  const names = () =>
    (loading ??= load().catch((error) => {
      loading = undefined;
      throw error;
    }));

  /** One change after the other: the last one wins. */
  function change(make: (held: Set<string>) => Promise<void>): Promise<void> {
    const made = turn.then(async () => make(await names()));
    turn = made.catch(() => undefined);
    return made;
  }

  const keepNames = (held: Set<string>) => storage.set(NAMES, JSON.stringify([...held]));

  async function drop(held: Set<string>, key: string) {
    await keychain.deleteItemAsync(key);
    known.set(key, null);
    held.delete(key);
  }

  return {
    async get(key) {
      if (!known.has(key)) {
        const value = (await names()).has(key) ? await readable(() => keychain.getItemAsync(key)) : null;
        // It may have been written meanwhile.
        if (!known.has(key)) known.set(key, value);
      }
      return known.get(key) ?? null;
    },
    set: (key, value) =>
      change(async (held) => {
        if (!held.has(key)) {
          // An earlier installation may have left one, with the protection of its time.
          await keychain.deleteItemAsync(key);
          await keepNames(held.add(key));
        }
        await keychain.setItemAsync(key, value);
        known.set(key, value);
      }),
    remove: (key) =>
      change(async (held) => {
        if (!held.has(key)) return;
        await drop(held, key);
        await keepNames(held);
      }),
    keys: async () => [...(await names())],
    clear: () =>
      change(async (held) => {
        for (const key of held) await drop(held, key);
        await keepNames(held);
      }),
    // A phone runs the app once.
    watch: () => () => undefined,
  };
}
