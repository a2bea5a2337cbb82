import { expect, it, vi } from 'vitest';

/** Whose notifications the service sends to this phone. It takes nobody before it knows the app. */
const service = vi.hoisted(() => ({ isStarted: false, owner: undefined as string | undefined }));
vi.mock('react-native-onesignal', () => ({
  OneSignal: {
    initialize: () => (service.isStarted = true),
    login: (owner: string) => service.isStarted && (service.owner = owner),
    logout: () => (service.owner = undefined),
    Notifications: { addEventListener: () => undefined },
  },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

it('notifications come to whoever is signed in, also from before the start, and to nobody after them', async () => {
  const { push } = (await import(PHONE)) as typeof import('./index');
  await push.identify('asha');
  await push.start('app', () => undefined);
  expect(service.owner).toBe('asha');
  await push.identify(null);
  expect(service.owner).toBeUndefined();
  await push.identify('ravi');
  expect(service.owner).toBe('ravi');
});
