/*
 * Checks where the browser's secret store puts its entries, and which storage events reach
 * somebody who watches one of them.
 */
import { expect, it, vi } from 'vitest';
import { secureStore } from '.';

it('a sign-in that waits ends with its tab, and signing out leaves nothing of either', async () => {
  await secureStore.set('user', 'asha');
  await secureStore.set('pendingUser', 'ravi');
  expect((await secureStore.keys()).toSorted()).toEqual(['pendingUser', 'user']);
  // The waiting sign-in can be read through the store, but is not in the storage that outlives the
  // tab.
  expect([JSON.stringify(window.localStorage), await secureStore.get('pendingUser')]).toEqual([
    expect.not.stringContaining('ravi'),
    'ravi',
  ]);
  await secureStore.clear();
  expect([await secureStore.keys(), await secureStore.get('user')]).toEqual([[], null]);
});

it('a tab hears what another one has changed of the entry, and that everything has gone', () => {
  const hear = vi.fn();
  const end = secureStore.watch('user', hear);
  const tell = (key: string | null, storageArea = window.localStorage) =>
    window.dispatchEvent(Object.assign(new Event('storage'), { key, storageArea }));
  // Two of these four count: the entry's full name with its prefix, and null, which stands for a
  // cleared storage.
  for (const key of ['vantor-secure:user', 'vantor-secure:cities', 'user', null]) tell(key);
  tell(null, window.sessionStorage);
  expect(hear).toHaveBeenCalledTimes(2);
  end();
  tell(null);
  expect(hear).toHaveBeenCalledTimes(2);
});
