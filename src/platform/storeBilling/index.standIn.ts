/*
 * Keeps sold purchases in `localStorage` until they are finished, so that `unfinished` still finds
 * them after a reload.
 */
import { demoGateways } from '../paymentSheet/onPhone.standIn';
import type { StoreBilling, StorePurchase } from './contract';

/** A store remembers what was paid and not finished, whatever becomes of the app. */
const KEY = 'vantor:store';
const read = (): StorePurchase[] => JSON.parse(localStorage.getItem(KEY) ?? '[]');
const write = (purchases: StorePurchase[]) => localStorage.setItem(KEY, JSON.stringify(purchases));

export const storeBilling = {
  async buy(productId, token) {
    // While a purchase of this product is kept, another is refused before any sheet opens.
    if (read().some((held) => held.productId === productId)) return 'occupied';
    const sold = await (await demoGateways()).buy(productId);
    // Anything but an object is an ending without a purchase, so nothing is stored.
    if (typeof sold !== 'object') return sold;
    const purchase = { ...sold, token };
    write([...read(), purchase]);
    return purchase;
  },
  unfinished: async () => read(),
  finish: async ({ transactionId }) => write(read().filter((kept) => kept.transactionId !== transactionId)),
} satisfies StoreBilling;
