/*
 * Tries the store on `localStorage`, both when it works and when it refuses. A refusal is either a
 * `setItem` that throws or an area that can't be reached at all.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { browserStore } from './browserStore';

afterEach(() => void vi.restoreAllMocks());

it('keeps for the page what the browser refuses to keep', async () => {
  const store = browserStore(() => window.localStorage, 'a:');
  await store.set('user', 'asha');
  vi.spyOn(window.localStorage, 'setItem').mockImplementation(() => {
    throw new DOMException('Full', 'QuotaExceededError');
  });
  await store.set('user', 'ravi');
  // "ravi" is now held in memory only, and the stored "asha" is gone. Had it stayed, `keys` would
  // list "user" twice.
  expect([await store.get('user'), await store.keys()]).toEqual(['ravi', ['user']]);
  // The next page must not find whoever was there before.
  expect(await browserStore(() => window.localStorage, 'a:').get('user')).toBeNull();

  // The area is asked for anew inside each guarded step, so this error never reaches the caller.
  const blocked = browserStore(() => {
    throw new DOMException('Not allowed', 'SecurityError');
  }, 'a:');
  await blocked.set('user', 'asha');
  expect(await blocked.get('user')).toBe('asha');
  await blocked.clear();
  expect([await blocked.get('user'), await blocked.keys()]).toEqual([null, []]);
});

it('neither reads nor clears what is another’s on the same site', async () => {
  const [own, others] = ['a:', 'b:'].map((prefix) => browserStore(() => window.localStorage, prefix));
  await own!.set('user', 'asha');
  await others!.set('user', 'ravi');
  expect(await own!.keys()).toEqual(['user']);
  await own!.clear();
  expect([await own!.get('user'), await others!.get('user')]).toEqual([null, 'ravi']);
});
