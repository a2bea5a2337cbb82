/*
 * Takes the push module from an app without a push id to an opened notification and a coupon
 * button, with the platform's push and clipboard replaced. The steps build on each other: the
 * start hands over the `open` callback, through which the test then plays the notifications.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Toast } from '../../base/Toast';
import type { OpenedNotification } from '../../platform/push/contract';
import { dataStore } from './dataStore';
import { askForNotifications, configurePushNotifications } from './pushNotifications';

const phone = vi.hoisted(() => ({ steps: [] as string[], open: (_opened: OpenedNotification) => {}, copy: vi.fn(async () => undefined) }));
vi.mock('../../platform/clipboard', () => ({ clipboard: phone }));
vi.mock('../../platform/push', () => ({
  push: {
    async start(id: string, open: typeof phone.open) {
      phone.open = open;
      // The delay would put 'asked' first in `steps` if permission were asked without waiting for
      // the start.
      await new Promise((resolve) => setTimeout(resolve, 20));
      phone.steps.push(`started ${id}`);
    },
    askPermission: async () => void phone.steps.push('asked'),
  },
}));

beforeEach(() => dataStore.mount());

it('notifications begin once, and only a customer who sends some asks for them', async () => {
  await askForNotifications();
  expect(phone.steps).toEqual([]);
  dataStore.set({ configuration: { oneSignalId: 'lumen', appUrl: 'https://lumen.example' } as never });
  void configurePushNotifications();
  await askForNotifications();
  expect(phone.steps).toEqual(['started lumen', 'asked']);

  // It may have started the app, before there is any page that could be left.
  const reset = vi.fn();
  // No page is ready yet, so the target waits in the polling of `openedNavigation` until `current`
  // is set below.
  phone.open({ launchURL: 'https://lumen.example/packages' });
  await new Promise((resolve) => setTimeout(resolve, 20));
  dataStore.navigationRef.current = { isReady: () => true, reset } as never;
  await vi.waitFor(() => expect(reset).toHaveBeenCalledWith({ index: 0, routes: [expect.objectContaining({ name: 'packages' })] }));

  const say = vi.spyOn(Toast, 'showInfo');
  // What follows the last underscore is copied, here SAVE10; 'later' holds no coupon_code and
  // copies nothing.
  phone.open({ actionId: 'coupon_code_SAVE10' });
  phone.open({ actionId: 'later' });
  await vi.waitFor(() => expect(phone.copy.mock.calls).toEqual([['SAVE10']]));
  expect(say).toHaveBeenCalledOnce();
  expect(reset).toHaveBeenCalledTimes(1);
});
