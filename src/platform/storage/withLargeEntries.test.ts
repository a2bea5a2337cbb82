/*
 * Saves texts and reads them back over a fake store that, like the phone's database, accepts a
 * large entry but throws when it is read.
 */
import { expect, it } from 'vitest';
import type { KeyValueStore } from './contract';
import { withLargeEntries } from './withLargeEntries';

it('what an Android phone could not read back comes back, and a small entry after it too', async () => {
  const entries = new Map<string, string>();
  const disk = new Map<string, string>();
  const store = withLargeEntries(
    {
      async get(key) {
        const text = entries.get(key) ?? null;
        if (text && new TextEncoder().encode(text).length > 2 ** 21) throw new Error('Row too big to fit into CursorWindow');
        return text;
      },
      set: async (key, value) => void entries.set(key, value),
    } as KeyValueStore,
    { write: async (name, text) => void disk.set(name, text), read: async (name) => disk.get(name)! },
  );
  // 700,000 letters of three bytes make 2,100,000 bytes, just above the fake's 2,097,152, so they
  // must go to a file. 599,999 make 1,799,997 and fit in the entry. "small" has to replace the
  // mark that the large text before it left.
  for (const text of ['भ'.repeat(700_000), 'a'.repeat(3_000_000), 'small', 'भ'.repeat(599_999)]) {
    await store.set('configuration', text);
    // Compared beforehand, so that a failure doesn't print millions of letters.
    expect((await store.get('configuration')) === text).toBe(true);
  }
  expect(await store.get('other')).toBeNull();
});
