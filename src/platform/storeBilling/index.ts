import type { Purchase } from 'expo-iap';
import { platformName } from '../target';
import type { StoreBilling, StorePurchase } from './contract';

let connecting: Promise<unknown> | undefined;

/** The store's library and a connection to the store, when they are first needed. */
async function store() {
  const billing = await import('expo-iap');
  connecting ??= billing.initConnection();
  try {
    await connecting;
  } catch (error) {
    connecting = undefined;
    throw error;
  }
  return billing;
}

const toStorePurchase = (purchase: Purchase): StorePurchase => ({
  ...purchase,
  transactionId: purchase.transactionId ?? purchase.id,
  transactionReceipt: purchase.purchaseToken ?? undefined,
});

/** A purchase that waits for a parent's or a bank's word has not been paid. */
const isPaid = ({ purchaseState }: Purchase) => purchaseState === 'purchased';

export const storeBilling: StoreBilling = {
  async buy(productId) {
    const billing = await store();
    const products = await billing.fetchProducts({ skus: [productId], type: 'in-app' });
    if (!products?.length) throw new Error('The store knows no such product.');
    return new Promise((resolve, reject) => {
      const end = (result: StorePurchase | 'closed' | 'refused') => {
        for (const listener of listeners) listener.remove();
        resolve(result);
      };
      const listeners = [
        billing.purchaseUpdatedListener((purchase) => {
          if (purchase.productId === productId && isPaid(purchase)) end(toStorePurchase(purchase));
        }),
        billing.purchaseErrorListener(({ code }) => end(code === billing.ErrorCode.UserCancelled ? 'closed' : 'refused')),
      ];
      const request = { apple: { sku: productId, andDangerouslyFinishTransactionAutomatically: false }, google: { skus: [productId] } };
      billing.requestPurchase({ request, type: 'in-app' }).catch((error) => {
        // This can arrive before the listener hears of it.
        if (billing.isUserCancelledError(error)) return end('closed');
        for (const listener of listeners) listener.remove();
        reject(error);
      });
    });
  },

  async unfinished() {
    const billing = await store();
    // iOS lists only what stays with its buyer; a package can be bought again.
    const held = platformName === 'ios' ? await billing.getPendingTransactionsIOS() : await billing.getAvailablePurchases();
    return held.filter(isPaid).map(toStorePurchase);
  },

  async finish(purchase) {
    const billing = await store();
    await billing.finishTransaction({ purchase: purchase as unknown as Purchase, isConsumable: true });
  },
};
