/*
 * Checks what readers get back from the device store: timed entries by their age, credentials
 * apart from plain entries, damaged sessions as nobody, and what is left after a cache reset. Some
 * tests write through `NativeStorage`, others put raw text into `localStorage` to imitate damage
 * that `setItem` would not produce.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { NativeStorage } from './NativeStorage';
import { storedToken, storedUser } from './session';

// Entries are stamped and aged by the same faked clock, so ages are exact to the millisecond.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2027-01-01T00:00:00Z') }));
afterEach(() => void vi.useRealTimers());

const HOUR = 3600000;

it('gives a timed entry back while it is young enough', async () => {
  await NativeStorage.setItem('country-from-ip', 'India', true);
  vi.advanceTimersByTime(HOUR);
  expect(await NativeStorage.getItem('country-from-ip', HOUR)).toBe('India');
  expect(await NativeStorage.getItem('country-from-ip')).toEqual({ value: 'India', time: '2027-01-01T00:00:00.000Z' });
  // An age equal to the maximum still counts; one millisecond more makes the entry missing.
  vi.advanceTimersByTime(1);
  expect(await NativeStorage.getItem('country-from-ip', HOUR)).toBeNull();
  // Without another age, for a day.
  vi.advanceTimersByTime(22 * HOUR);
  // The entry is now 23 hours and 1 ms old, within the day; one more hour takes it past.
  expect(await NativeStorage.getItem('country-from-ip', true)).toBe('India');
  vi.advanceTimersByTime(HOUR);
  expect(await NativeStorage.getItem('country-from-ip', true)).toBeNull();
});

it('keeps credentials out of the plain store, and a typed password out of every tab but its own', async () => {
  await NativeStorage.setItem('authorization', 'secret-token');
  await NativeStorage.setItem('pendingUser', { password: 'typed' });
  await NativeStorage.setItem('languages', ['hi']);
  expect(Object.keys(localStorage).filter((key) => key.startsWith('vantor:'))).toEqual(['vantor:languages']);
  expect(JSON.stringify(localStorage)).not.toContain('typed');
  expect(await NativeStorage.getItems(['authorization', 'pendingUser', 'user'])).toEqual(['secret-token', { password: 'typed' }, null]);
});

it('signs nobody in by a damaged entry', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // Broken JSON is read as an empty object, and the last case has an id that is no string: both
  // end as null.
  for (const damaged of ['{"_id":', 'null', '[]', '"asha"', '{"_id":{}}']) {
    localStorage.setItem('vantor-secure:user', damaged);
    expect(await storedUser(), damaged).toBeNull();
  }
  // These parse well, but an object, a line break and an emoji can't stand in a request's head.
  for (const damaged of ['{}', '"a\\nb"', '"🙂"']) {
    localStorage.setItem('vantor-secure:authorization', damaged);
    expect(await storedToken(), damaged).toBeNull();
  }
});

it('drops only cached copies when the cache is reset', async () => {
  await NativeStorage.setItem('configuration', {}, true);
  // Its 24 characters alone make this key count as a cached channel.
  await NativeStorage.setItem('64b0000000000000000000a1', {}, true);
  await NativeStorage.setItem('userId', 'u');
  await NativeStorage.setItem('user', { _id: 'u' });
  await NativeStorage.resetCache();
  expect((await NativeStorage.getAllKeys())?.toSorted()).toEqual(['user', 'userId']);
});
