import { Toast } from '../../base/Toast';
import { clipboard } from '../../platform/clipboard';
import { push } from '../../platform/push';
import type { OpenedNotification } from '../../platform/push/contract';
import { readAddress } from '../../routes/addresses';
import { dataStore } from './dataStore';
import { resetTo } from './resetTo';

let oneSignalInitialized = false;

/** Once a run, and only for an app that has a push service. */
export async function configurePushNotifications() {
  const { oneSignalId, appUrl } = dataStore.get().configuration ?? {};
  if (!oneSignalId || oneSignalInitialized) return;
  oneSignalInitialized = true;
  await push.start(oneSignalId, (opened) => {
    const target = opened.launchURL && readAddress(opened.launchURL, appUrl);
    if (target) resetTo(target);
    void copyCouponCode(opened);
  });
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
