/*
 * Plays a buyer through mocked navigation, session and person to see when `signInFirst` calls its
 * callback. The mocks read the shared `app` object at the moment they are asked, so `go` can
 * change the page, session or person and then wake the listeners that `signInFirst` has
 * registered. The results count the listeners left over as well as the calls.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { signInFirst } from './signInFirst';

const app = vi.hoisted(() => ({
  isUserAuthorized: false,
  person: 'asha',
  page: 'film',
  listeners: new Set<() => void>(),
}));
vi.mock('./afterCheckout', () => ({ afterCheckout: async () => undefined }));
vi.mock('../core/hooks/requireUser', () => ({ requireUser: () => app.isUserAuthorized }));
vi.mock('../core/context/person', () => ({ person: { get: () => app.person } }));
vi.mock('../core/context/DataContext', () => ({
  DataContext: {
    get: () => ({
      isUserAuthorized: app.isUserAuthorized,
      navigationRef: {
        current: {
          getCurrentRoute: () => ({ key: app.page }),
          addListener(_event: string, listener: () => void) {
            app.listeners.add(listener);
            // A listener takes itself out while `go` is walking through the set, which
            // `Set.forEach` allows.
            return () => app.listeners.delete(listener);
          },
        },
      },
    }),
  },
}));

const go = async (change: Partial<typeof app>) => {
  Object.assign(app, change);
  app.listeners.forEach((listener) => listener());
  // Waiting for a timer lets the promise chain behind `afterCheckout` finish, so that `goOn` has
  // been called, or not, before the test looks.
  await new Promise((resolve) => setTimeout(resolve));
};

beforeEach(() => {
  Object.assign(app, { isUserAuthorized: false, person: 'asha', page: 'film' });
  app.listeners.clear();
});

it.each<[string, Partial<typeof app>, number]>([
  ['signs in and is back goes on', { isUserAuthorized: true }, 1],
  ['gives up does not', {}, 0],
  ['comes after them does not', { isUserAuthorized: true, person: 'ravi' }, 0],
])('whoever was buying and %s', async (_who, back, times) => {
  const goOn = vi.fn();
  await signInFirst(undefined, goOn);
  await go({ page: 'login' });
  await go({ page: 'code', ...back });
  // The session may be there by now, but the page is still "code" and not "film", where the
  // purchase began.
  expect(goOn).not.toHaveBeenCalled();
  await go({ page: 'film' });
  // The first return to "film" used up the listener. Leaving and returning again must not add a
  // second call, so the count stays at 1.
  await go({ page: 'home' });
  await go({ page: 'film' });
  expect([goOn.mock.calls.length, app.listeners.size]).toEqual([times, 0]);
});

it('whoever is signed in already goes on at once', async () => {
  app.isUserAuthorized = true;
  const goOn = vi.fn();
  await signInFirst(undefined, goOn);
  expect([goOn.mock.calls.length, app.listeners.size]).toEqual([1, 0]);
});
