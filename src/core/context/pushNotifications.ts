import { Toast } from '../../base/Toast';
import { clipboard } from '../../platform/clipboard';
import { push } from '../../platform/push';
import type { OpenedNotification } from '../../platform/push/contract';
import { readAddress } from '../../routes/addresses';
import { dataStore } from './dataStore';
import { openedNavigation } from './openedNavigation';
import { resetTo } from './resetTo';

/** What a notification leads to, at once: later it would take its viewer away from something else. */
async function openTarget({ launchURL }: OpenedNotification) {
  const target = launchURL && readAddress(launchURL, dataStore.get().configuration?.appUrl);
  if (!target) return;
  // One that has started the app is told before there is anything to leave.
  await openedNavigation();
  resetTo(target);
}

let started: Promise<void> | undefined;

/** Once a run, as soon as the configuration names the app's push service. */
export function configurePushNotifications(): Promise<void> | undefined {
  const { oneSignalId } = dataStore.get().configuration ?? {};
  if (oneSignalId) {
    started ??= push.start(oneSignalId, (opened) => {
      void openTarget(opened);
      void copyCouponCode(opened);
    });
  }
  return started;
}

export async function askForNotifications() {
  const service = configurePushNotifications();
  if (!service) return;
  await service;
  await push.askPermission();
}

/** A button's id may carry a coupon: "coupon_code_SAVE10". */
async function copyCouponCode({ actionId = '' }: OpenedNotification) {
  if (!actionId.includes('coupon_code')) return;
  try {
    await clipboard.copy(actionId.slice(actionId.lastIndexOf('_') + 1));
    Toast.showInfo('Coupon code copied to clipboard.');
  } catch (error) {
    console.error('error while copying coupon code: ', error);
  }
}
