import { pause } from '../../base/pause';
import type { KeyValueStore, SharedStore } from '../storage/contract';

/** Of `expo-secure-store`. It throws for an entry that it can't read now: behind the phone's lock, or in a weak moment. */
export interface Keychain {
  getItemAsync(key: string): Promise<string | null>;
  setItemAsync(key: string, value: string): Promise<void>;
  deleteItemAsync(key: string): Promise<void>;
}

interface Device {
  keychain: Keychain;
  /**
   * Where earlier versions kept their entries, some so that they could be read only while the phone was unlocked. A changed
   * value keeps its old protection, so entries move.
   */
  earlier: Pick<Keychain, 'getItemAsync' | 'deleteItemAsync'>;
  storage: Pick<KeyValueStore, 'get' | 'set'>;
  isInUse(): boolean;
  /** Resolves when somebody looks at the app, and so has unlocked the phone. */
  untilInUse(): Promise<void>;
}

/**
 * The entries of this installation. A keychain can't list them, and keeps them when the app is deleted: what isn't named
 * here is not there. The names alone are no secret.
 */
const NAMES = 'secrets';
/** The same of the first versions. */
const FIRST_NAMES = 'secure-store-names';

export function createSecretStore({ keychain, earlier, storage, isInUse, untilInUse }: Device): SharedStore {
  /** What has been read once, or written: a song that goes on in a pocket still knows whose it is. */
  const known = new Map<string, string | null>();
  let loading: Promise<Set<string>> | undefined;
  let turn: Promise<unknown> = Promise.resolve();
  /** A keychain may need a moment. One that never answers must not hold up every request, so a run has these once. */
  const pauses = [100, 400];

  /** What can't be read is not missing. Behind the lock, the answer comes when the phone is in use. */
  async function readable<Value>(read: () => Promise<Value>): Promise<Value> {
    for (;;) {
      try {
        return await read();
      } catch (error) {
        if (!isInUse()) await untilInUse();
        else if (pauses.length) await pause(pauses.shift()!);
        else throw error;
      }
    }
  }

  async function load() {
    const names = (await readable(() => storage.get(NAMES))) ?? (await readable(() => storage.get(FIRST_NAMES)));
    return new Set<string>(JSON.parse(names ?? '[]'));
  }

  const names = () =>
    (loading ??= load().catch((error) => {
      loading = undefined;
      throw error;
    }));

  /** One after the other: the last change wins, and nothing is read in the middle of one. */
  function inTurn(work: (held: Set<string>) => Promise<void>): Promise<void> {
    const done = turn.then(async () => work(await names()));
    turn = done.catch(() => undefined);
    return done;
  }

  async function find(key: string): Promise<string | null> {
    const here = await readable(() => keychain.getItemAsync(key));
    if (here !== null) return here;
    const value = await readable(() => earlier.getItemAsync(key));
    if (value === null) return null;
    try {
      await keychain.setItemAsync(key, value);
      await earlier.deleteItemAsync(key);
    } catch (error) {
      // It is still in its old place, or in both.
      console.error(`The entry ${key} could not be moved:`, error);
    }
    return value;
  }

  const keepNames = (held: Set<string>) => storage.set(NAMES, JSON.stringify([...held]));

  async function drop(held: Set<string>, key: string) {
    // Left alone, the earlier one would be found again.
    await earlier.deleteItemAsync(key);
    await keychain.deleteItemAsync(key);
    known.set(key, null);
    held.delete(key);
  }

  return {
    async get(key) {
      const learn = async (held: Set<string>) => {
        if (!known.has(key)) known.set(key, held.has(key) ? await find(key) : null);
      };
      if (!known.has(key)) await inTurn(learn);
      return known.get(key) ?? null;
    },
    set: (key, value) =>
      inTurn(async (held) => {
        await keychain.setItemAsync(key, value);
        known.set(key, value);
        if (!held.has(key)) await keepNames(held.add(key));
      }),
    remove: (key) =>
      inTurn(async (held) => {
        if (!held.has(key)) return;
        await drop(held, key);
        await keepNames(held);
      }),
    keys: async () => [...(await names())],
    clear: () =>
      inTurn(async (held) => {
        for (const key of held) await drop(held, key);
        await keepNames(held);
      }),
    // A phone runs the app once.
    watch: () => () => undefined,
  };
}
