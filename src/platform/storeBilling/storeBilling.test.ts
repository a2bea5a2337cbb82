/*
 * Takes the phone's billing through one story on each platform: an outage, a connection, a
 * purchase found and finished, and a new sale. The mocked library and the test share the `store`
 * object, so the test changes the store's state there and reads back what billing has done to it.
 */
import { beforeEach, expect, it, vi } from 'vitest';

/** A phone's store: it answers only whoever is connected, and offers what is not finished again and again. */
const store = vi.hoisted(() => ({ platformName: 'android', isReachable: true, isConnected: false, held: [] as { id: string }[] }));
// The same object serves as the target module, so its `platformName` decides which list billing
// asks for.
vi.mock('../target', () => store);
vi.mock('expo-iap', () => {
  const answer = (platform: string) => async () => {
    if (!store.isConnected) throw new Error('There is no connection.');
    // The other platform's list knows nothing of packages, which can be bought again.
    return store.platformName === platform ? store.held : [];
  };
  return {
    async initConnection() {
      if (!store.isReachable) throw new Error('The store is not there.');
      store.isConnected = true;
    },
    // Subscriptions are another shelf of the store.
    fetchProducts: async ({ skus, type }: { skus: string[]; type: string }) => skus.filter((sku) => sku === 'gold' && type === 'in-app'),
    // These listeners never tell of anything, so a sale here ends by what `requestPurchase`
    // returns.
    purchaseUpdatedListener: () => ({ remove: () => undefined }),
    purchaseErrorListener: () => ({ remove: () => undefined }),
    requestPurchase: async () => ({ id: 't3', productId: 'gold', purchaseState: 'purchased' }),
    getAvailablePurchases: answer('android'),
    getPendingTransactionsIOS: answer('ios'),
    async finishTransaction({ purchase, isConsumable }: { purchase: { id: string }; isConsumable: boolean }) {
      // Finished as anything but a consumable, the purchase would stay in the list.
      if (isConsumable) store.held = store.held.filter(({ id }) => id !== purchase.id);
    },
  };
});

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

// Billing keeps its connection in a variable of its module. Without a fresh module, the second
// platform would find the first one's connection and never call `initConnection`.
beforeEach(() => void vi.resetModules());

it.each(['android', 'ios'])(
  '%s: what was paid and not handed out is found, also after an outage, until it is finished',
  async (platformName) => {
    const paid = { id: 't1', productId: 'gold', purchaseState: 'purchased', purchaseToken: 'receipt', appAccountToken: 'ORDER-1' };
    const awaited = { id: 't2', productId: 'gold', purchaseState: 'pending' };
    Object.assign(store, { platformName, isReachable: false, isConnected: false, held: [awaited, paid] });
    const { storeBilling } = (await import(PHONE)) as typeof import('./index');
    await expect(storeBilling.unfinished()).rejects.toThrow('not there');
    // The failed attempt must have been forgotten by now, or the next call would await the same
    // rejected promise again.
    store.isReachable = true;
    const found = await storeBilling.unfinished();
    expect(found).toEqual([expect.objectContaining({ transactionId: 't1', transactionReceipt: 'receipt', token: 'order-1' })]);
    await storeBilling.finish(found[0]!);
    // 't2' is still pending: it was not among the found purchases, and finishing 't1' leaves it
    // alone.
    expect(store.held).toEqual([awaited]);
    expect(await storeBilling.buy('gold', 'order-2')).toMatchObject({ transactionId: 't3' });
    // The mocked shelf holds only 'gold', so the product list is empty and `buy` throws before it
    // requests anything.
    await expect(storeBilling.buy('silver', 'order-2')).rejects.toThrow('no such product');
  },
);
