import type { Purchase } from 'expo-iap';
import type { AwaitedPurchase, StorePurchase } from './contract';

export const toStorePurchase = (purchase: Purchase): StorePurchase => ({
  ...purchase,
  transactionId: purchase.transactionId ?? purchase.id,
  transactionReceipt: purchase.purchaseToken ?? undefined,
});

/** A purchase that waits for a parent's or a bank's word has not been paid. */
export const isPaid = ({ purchaseState }: Pick<Purchase, 'purchaseState'>) => purchaseState === 'purchased';

/** The stores tell that in the form of a failure as well. */
const AWAITED = new Set<unknown>(['deferred-payment', 'pending']);

type Billing = Pick<
  typeof import('expo-iap'),
  'purchaseUpdatedListener' | 'purchaseErrorListener' | 'requestPurchase' | 'isUserCancelledError'
>;

/** Opens the store's sheet for a product. How that ends, the store tells whoever listens. */
export function sell(billing: Billing, productId: string): Promise<StorePurchase | AwaitedPurchase | 'closed' | 'refused'> {
  return new Promise((resolve, reject) => {
    let approve = () => {};
    const approval = new Promise<void>((approved) => (approve = approved));
    const endListening = () => listeners.forEach((listener) => listener.remove());
    const end = (result: StorePurchase | 'closed' | 'refused') => {
      endListening();
      resolve(result);
    };
    const fail = (error: { code?: unknown }) => {
      // Whoever has to agree may do so in a minute: that is still heard.
      if (AWAITED.has(error.code)) resolve({ approval });
      else end(billing.isUserCancelledError(error) ? 'closed' : 'refused');
    };
    const listeners = [
      billing.purchaseUpdatedListener((purchase) => {
        if (purchase.productId !== productId) return;
        if (!isPaid(purchase)) return resolve({ approval });
        end(toStorePurchase(purchase));
        approve();
      }),
      billing.purchaseErrorListener(fail),
    ];
    const request = { apple: { sku: productId, andDangerouslyFinishTransactionAutomatically: false }, google: { skus: [productId] } };
    billing.requestPurchase({ request, type: 'in-app' }).catch((error) => {
      // This can arrive before the listener hears of it.
      if (AWAITED.has(error?.code) || billing.isUserCancelledError(error)) return fail(error);
      endListening();
      reject(error);
    });
  });
}
