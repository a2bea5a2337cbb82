import { Toast } from '../../base/Toast';
import { clipboard } from '../../platform/clipboard';
import { push } from '../../platform/push';
import type { OpenedNotification } from '../../platform/push/contract';
import { dataStore } from './dataStore';
import { resetTo } from './resetTo';

let oneSignalInitialized = false;

/** Once a run, and only for an app that has a push service. */
export async function configurePushNotifications() {
  const { oneSignalId, appUrl } = dataStore.get().configuration ?? {};
  if (!oneSignalId || oneSignalInitialized) return;
  oneSignalInitialized = true;
  await push.start(oneSignalId, (opened) => {
    const route = opened.launchURL && launchRoute(opened.launchURL, appUrl);
    if (route) resetTo(route.name, route.params);
    void copyCouponCode(opened);
  });
}

/** The screen that a launch address names; none when it leads out of the app. */
export function launchRoute(address: string, appUrl = '') {
  const base = `${appUrl.replace(/\/$/, '')}/`;
  const start = address.lastIndexOf(base);
  if (!appUrl || start < 0) return undefined;
  return { name: address.slice(start + base.length).split('?')[0]!, params: getUrlParams(address) };
}

/** Values stay as they are written, and the last of a repeated key counts. */
export const getUrlParams = (address: string): Record<string, string> =>
  Object.fromEntries([...address.matchAll(/[?&]+([^=&]+)=([^&]*)/g)].map(([, key, value]) => [key, value]));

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
