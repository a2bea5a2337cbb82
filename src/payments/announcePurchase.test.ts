/*
 * Checks what announcePurchase does after a purchase, and in which order. Mocks of the toast, the
 * sign-in and the other tabs each add a line to `steps`, which the tests compare as a whole while
 * they move the clock. How long the refresh of queries takes is set by each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { later, stopTime } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { pause } from '../base/pause';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import { tabs } from '../platform/tabs';
import { NativeStorage } from '../services/store/NativeStorage';
import { announcePurchase } from './announcePurchase';

/**
 * Hoisted because the mock factories below run before the imports and write into it.
 */
const steps = vi.hoisted(() => [] as string[]);
const door = vi.hoisted(() => ({ canResume: true }));
vi.mock('../base/Toast', () => ({ Toast: { showInfo: (text: string) => void steps.push(text) } }));
vi.mock('../core/hooks/requireUser', () => ({ requireUser: ({ toast }: { toast: string }) => void steps.push(toast) }));
vi.mock('../session/pendingSignIn', () => ({ pendingSignIn: { canResume: async () => door.canResume } }));
vi.mock('../session/resumeSignIn', () => ({
  loginAfterPackagePurchased: async (context: object) => void steps.push('isUserAuthorized' in context ? 'is let in' : 'is lost'),
}));

beforeEach(() => {
  stopTime();
  // Emptied in place, since the mocks hold this same array.
  steps.length = 0;
  dataStore.mount();
  vi.spyOn(tabs, 'tell').mockImplementation(() => void steps.push('the other tabs know'));
});
afterEach(() => void vi.useRealTimers());

// `reading` is how long the refresh takes. With 1000 the thanks are there by 900 + 1500 = 2400;
// with 60000 they still come by 900 + 3500 = 4400, so the wait has a limit.
it.each([
  ['when the page knows of it', 1000, 1500],
  ['not much later, however long that takes', 60000, 3500],
])('a buyer is thanked %s', async (_when, reading, time) => {
  await beViewer('asha');
  vi.spyOn(queryClient, 'invalidateQueries').mockImplementation(() => pause(reading));
  void announcePurchase('Thanks');
  await later(900);
  expect(steps).toEqual(['the other tabs know']);
  await later(time);
  expect(steps).toEqual(['the other tabs know', 'Thanks']);
});

it.each([
  ['comes in', true, 'is let in'],
  ['signs in once more, where a password is gone', false, 'Your purchase is ready. Please sign in once more.'],
])('whoever has bought room for another device %s', async (_how, canResume, next) => {
  door.canResume = canResume;
  vi.spyOn(queryClient, 'invalidateQueries').mockResolvedValue();
  await beViewer();
  await NativeStorage.setItem('pendingUser', { userId: 'ravi' });
  void announcePurchase('Thanks');
  await later();
  // The checkout has to close first.
  expect(steps).not.toContain(next);
  // Moving the clock does not finish a dynamic import, so it is awaited separately before time
  // goes on.
  await vi.dynamicImportSettled();
  await later(1000);
  expect(steps).toEqual(['the other tabs know', 'Thanks', next]);
});

it('whoever is in already is let in nowhere', async () => {
  vi.spyOn(queryClient, 'invalidateQueries').mockResolvedValue();
  await beViewer('asha');
  await NativeStorage.setItem('pendingUser', { userId: 'ravi' });
  void announcePurchase('Thanks');
  await vi.dynamicImportSettled();
  await later(2000);
  // The same pending user is stored as above, but with a viewer signed in no third step follows.
  expect(steps).toEqual(['the other tabs know', 'Thanks']);
});
