import type { Purchase } from 'expo-iap';
import { platformName } from '../target';
import type { StoreBilling } from './contract';
import { isPaid, sell, toStorePurchase } from './sell';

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

export const storeBilling: StoreBilling = {
  async buy(productId, token) {
    const billing = await store();
    const products = await billing.fetchProducts({ skus: [productId], type: 'in-app' });
    if (!products?.length) throw new Error('The store knows no such product.');
    return sell(billing, productId, token);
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
