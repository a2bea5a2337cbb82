import { Toast } from '../../base/Toast';
import { payments } from '../../payments/gateways/GatewayAdapter';
import { getSourcePlatform } from '../../payments/gateways/tangerine';
import type { PackageRecord, UserPackage } from '../../services/records';

/** Ends a package that renews itself. What was paid for stays until it runs out. */
export async function cancelSubscription({ _id }: PackageRecord, held: UserPackage[]) {
  try {
    const { credentials } = await payments().getAppCreds();
    const KEY = credentials?.Razorpay?.APIKEY;
    if (!KEY) return Toast.showInfo('Apps creds not available');
    const subscriptionId = held.find(({ pkgId }) => pkgId === _id)?.rzp_subscription_id;
    // It was bought in a store, say. Trying again would not help.
    if (!subscriptionId) return Toast.showInfo('This package has no subscription that can be cancelled here');
    const reply = await payments().cancelRzpSubscription({ subscriptionId, KEY });
    if (typeof reply === 'object' && reply.status === 'cancelled') Toast.showInfo('Your subscription has been cancelled');
    else if (typeof reply === 'string' && reply.includes('cancellable')) Toast.showInfo('Your subscription is already cancelled');
    // Whoever believes that it has ended goes on paying.
    else throw new Error('The gateway has not cancelled it.');
  } catch (error) {
    console.error('error while cancelling a subscription: ', error);
    Toast.showWarning('Your subscription has not been cancelled. Please try again later.');
  }
}

/** Ends a subscription that is charged through a mobile number; true when it has ended. */
export async function deleteSubscription({ _id: packageId }: PackageRecord): Promise<boolean> {
  try {
    const { code, message = '' } = await payments().deleteSubscription({ source: getSourcePlatform(), packageId });
    const isDone = code === 'SUCCESS';
    if (isDone) Toast.showInfo('Subscription deactivated successfully');
    else Toast.showWarning(`Failed to delete subscription: ${message}`);
    return isDone;
  } catch (error) {
    console.error('error while deactivating a subscription: ', error);
    Toast.showWarning('Failed to delete subscription. Please try again later.');
    return false;
  }
}
