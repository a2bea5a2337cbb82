/*
 * Runs the phone's notifications against a false service that keeps its owner and listeners where
 * the tests can read them. Nothing resets the module in between, so it stays started after the
 * first test, which therefore has to come first: it needs a module that has not been started.
 */
import { expect, it, vi } from 'vitest';

/** Whose notifications the service sends to this phone. It takes nobody before it knows the app. */
const service = vi.hoisted(() => ({
  isStarted: false,
  asks: '',
  owner: undefined as string | undefined,
  listeners: new Map<string, (event: object) => void>(),
}));
vi.mock('react-native-onesignal', () => ({
  OneSignal: {
    initialize: () => (service.isStarted = true),
    // A login before `initialize` is lost here, so the owner is right only if `start` repeats it.
    login: (owner: string) => service.isStarted && (service.owner = owner),
    logout: () => (service.owner = undefined),
    Notifications: {
      requestPermission: async (leadsToSettings: boolean) => void (service.asks = leadsToSettings ? 'in the settings' : 'once'),
      // Keeps one listener for each name, so the second test's `start` replaces those of the
      // first.
      addEventListener: (name: string, listener: (event: object) => void) => service.listeners.set(name, listener),
    },
  },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

it('notifications come to whoever is signed in, also from before the start, and to nobody after them', async () => {
  const { push } = (await import(PHONE)) as typeof import('./index');
  // The service is not started yet: the id can only be remembered, and `start` has to hand it on.
  await push.identify('asha');
  await push.start('app', () => undefined);
  expect(service.owner).toBe('asha');
  await push.identify(null);
  expect(service.owner).toBeUndefined();
  await push.identify('ravi');
  expect(service.owner).toBe('ravi');
});

it('a notification shows while the app is open too, and tells what was pressed on it', async () => {
  const { push } = (await import(PHONE)) as typeof import('./index');
  const opened = vi.fn();
  await push.start('app', opened);
  await push.askPermission();
  expect(service.asks).toBe('once');
  const display = vi.fn();
  service.listeners.get('foregroundWillDisplay')!({ getNotification: () => ({ display }) });
  expect(display).toHaveBeenCalled();
  service.listeners.get('click')!({ notification: { launchURL: '/plans' }, result: { actionId: 'copy' } });
  expect(opened.mock.calls).toEqual([[{ launchURL: '/plans', actionId: 'copy' }]]);
});
