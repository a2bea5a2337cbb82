/*
 * Runs the secret store on a pretended phone made of maps, where keychain entries outlive a
 * deleted app and files don't. Each `start` makes a new store over the same maps, like another run
 * of the app, so what it finds comes from the phone and not from memory. Between the calls, the
 * tests lock the phone, let reads fail or fill the disk. A new phone is made before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createSecretStore, type Keychain } from './createSecretStore';

/** A phone with its keychain, which outlives the app's other files. Some entries can't be read while it is locked. */
function createPhone() {
  const entries = new Map<string, { value: string; lasting: boolean }>();
  let files = new Map<string, string>();
  const waiting: (() => void)[] = [];
  const keychain = (service: string): Keychain => ({
    async getItemAsync(key) {
      const entry = entries.get(service + key);
      // Only reads of entries that exist are counted, so looking in vain into the new keychain
      // uses up no failure.
      if (entry && phone.weakReads-- > 0) throw new Error('Could not decrypt the value.');
      if (entry && phone.isLocked && !entry.lasting) throw new Error('User interaction is not allowed.');
      return entry?.value ?? null;
    },
    // As on an iPhone: a new value leaves the protection as it was.
    async setItemAsync(key, value) {
      if (phone.isFull) throw new Error('Could not write the value.');
      entries.set(service + key, { value, lasting: entries.get(service + key)?.lasting ?? true });
    },
    deleteItemAsync: async (key) => void entries.delete(service + key),
  });
  const phone = {
    entries,
    isLocked: false,
    /** So many reads fail in the viewer's hands, and all writes while the disk is full. */
    weakReads: 0,
    isFull: false,
    unlock() {
      phone.isLocked = false;
      waiting.splice(0).forEach((tell) => tell());
    },
    deleteApp: () => void (files = new Map()),
    /** As the version before this one kept them. */
    earlier(key: string, value: string) {
      // The prefix is that of the `earlier` keychain, so the store finds this entry only after the
      // new keychain has answered with null.
      entries.set(`app ${key}`, { value, lasting: false });
      files.set('secure-store-names', JSON.stringify([key]));
    },
    start: () =>
      createSecretStore({
        keychain: keychain('lasting '),
        earlier: keychain('app '),
        storage: {
          get: async (key) => files.get(key) ?? null,
          set: async (key, value) => void files.set(key, value),
        },
        isInUse: () => !phone.isLocked,
        untilInUse: () => new Promise((resolve) => void waiting.push(resolve)),
      }),
  };
  return phone;
}

let phone: ReturnType<typeof createPhone>;
beforeEach(() => void (phone = createPhone()));

it('a locked phone does not take its viewer for nobody', async () => {
  phone.earlier('user', 'asha');
  phone.isLocked = true;
  const answer = vi.fn();
  const asked = phone.start().get('user').then(answer);
  // Lets all promises that are ready run first; an answer of null given too early would show in
  // the next line.
  await new Promise((resolve) => setTimeout(resolve));
  expect(answer).not.toHaveBeenCalled();
  phone.unlock();
  await asked;
  expect(answer).toHaveBeenCalledWith('asha');
  // Reading has moved the entry to the lasting keychain, which is why the next run can read it
  // behind the lock.
  expect([...phone.entries.keys()]).toEqual(['lasting user']);

  phone.isLocked = true;
  expect(await phone.start().get('user')).toBe('asha');
});

it('an app that was deleted is nobody when it comes back, and what it keeps then can be read behind the lock', async () => {
  phone.earlier('user', 'asha');
  phone.deleteApp();
  const store = phone.start();
  // The entry still lies in the keychain, but its name went with the files, and without a name it
  // counts as absent.
  expect(await store.get('user')).toBeNull();
  await store.set('user', 'ravi');
  phone.isLocked = true;
  expect(await phone.start().get('user')).toBe('ravi');
});

it('what is removed after an update is not left behind in its earlier place', async () => {
  phone.earlier('user', 'asha');
  // Nothing was read before, so the value has not moved and must be deleted where it first lay.
  await phone.start().remove('user');
  expect(phone.entries.size).toBe(0);
});

it('the last of several changes counts, in memory and on the phone', async () => {
  const store = phone.start();
  // The four calls start without waiting for each other; the store works them off in the order
  // they were made.
  await Promise.all([store.set('user', 'asha'), store.set('authorization', 'a'), store.set('user', 'ravi'), store.remove('authorization')]);
  // The first store can answer from memory, the second has to read the phone.
  for (const each of [store, phone.start()]) {
    expect([await each.get('user'), await each.get('authorization'), await each.keys()]).toEqual(['ravi', null, ['user']]);
  }
  await store.clear();
  expect([phone.entries.size, await phone.start().keys()]).toEqual([0, []]);
});

it('after an update, neither a failed read nor a failed write costs the viewer their session', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  phone.earlier('user', 'asha');
  phone.weakReads = 1;
  phone.isFull = true;
  // The one failed read is made good by a retry after a pause. Then the move fails on the full
  // disk, but the value is still returned and the old entry stays.
  expect(await phone.start().get('user')).toBe('asha');
  expect([...phone.entries.keys()]).toEqual(['app user']);

  // The first two failures each use up a pause, and the third reaches the caller. Nothing is
  // remembered for the key, so the same store can still find the value later.
  phone.weakReads = Infinity;
  const store = phone.start();
  await expect(store.get('user')).rejects.toThrow('decrypt');
  phone.weakReads = 0;
  phone.isFull = false;
  expect(await store.get('user')).toBe('asha');

  await store.set('user', 'ravi');
  await store.remove('user');
  expect(phone.entries.size).toBe(0);
});
