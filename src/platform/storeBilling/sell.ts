import type { Purchase } from 'expo-iap';
import type { StorePurchase, StoreSale } from './contract';

/** Each store has a name of its own for it, and iPhones write it in capitals. */
function tokenOf(purchase: Purchase): string | undefined {
  const token =
    'appAccountToken' in purchase
      ? purchase.appAccountToken
      : (purchase as { obfuscatedAccountIdAndroid?: string | null }).obfuscatedAccountIdAndroid;
  return token?.toLowerCase();
}

export const toStorePurchase = (purchase: Purchase): StorePurchase => ({
  ...purchase,
  transactionId: purchase.transactionId ?? purchase.id,
  transactionReceipt: purchase.purchaseToken ?? undefined,
  token: tokenOf(purchase),
});

/** A purchase that waits for a parent's or a bank's word has not been paid. */
export const isPaid = ({ purchaseState }: Pick<Purchase, 'purchaseState'>) => purchaseState === 'purchased';

/** The stores tell that in the form of a failure as well. */
const AWAITED = new Set<unknown>(['deferred-payment', 'pending']);

type Billing = Pick<
  typeof import('expo-iap'),
  'purchaseUpdatedListener' | 'purchaseErrorListener' | 'requestPurchase' | 'isUserCancelledError'
>;

/** Opens the store's sheet for a product. How that ends, the store tells whoever listens, and whoever has asked. */
export function sell(billing: Billing, productId: string, token: string): Promise<StoreSale> {
  return new Promise((resolve, reject) => {
    let approve = () => {};
    const approval = new Promise<void>((approved) => (approve = approved));
    const endListening = () => listeners.forEach((listener) => listener.remove());
    const end = (result: StorePurchase | 'closed' | 'refused' | 'occupied') => {
      endListening();
      resolve(result);
    };
    const fail = (error: { code?: unknown }) => {
      // Whoever has to agree may do so in a minute: that is still heard.
      if (AWAITED.has(error.code)) resolve({ approval });
      else if (error.code === 'already-owned') end('occupied');
      else end(billing.isUserCancelledError(error) ? 'closed' : 'refused');
    };
    /** Old purchases of the same product are told of as well. */
    const isThis = (purchase: Purchase) => purchase.productId === productId && (tokenOf(purchase) ?? token) === token;
    const hear = (purchase: Purchase) => {
      if (!isThis(purchase)) return;
      if (!isPaid(purchase)) return resolve({ approval });
      end(toStorePurchase(purchase));
      approve();
    };
    const listeners = [billing.purchaseUpdatedListener(hear), billing.purchaseErrorListener(fail)];
    const request = {
      apple: { sku: productId, appAccountToken: token, andDangerouslyFinishTransactionAutomatically: false },
      google: { skus: [productId], obfuscatedAccountId: token },
    };
    billing.requestPurchase({ request, type: 'in-app' }).then(
      (sold) => {
        // An iPhone hands out what is not finished in place of a new sale, and tells its listeners of that only once.
        const purchases = [sold ?? []].flat();
        if (purchases.length && !purchases.some(isThis)) end('occupied');
        else purchases.forEach(hear);
      },
      (error) => {
        // This can arrive before the listener hears of it.
        if (AWAITED.has(error?.code) || error?.code === 'already-owned' || billing.isUserCancelledError(error)) return fail(error);
        endListening();
        reject(error);
      },
    );
  });
}
