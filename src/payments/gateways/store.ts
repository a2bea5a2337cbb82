import { storeBilling } from '../../platform/storeBilling';
import type { StorePurchase } from '../../platform/storeBilling/contract';
import { platformName } from '../../platform/target';
import { storeProductId } from '../chooseGateway';
import type { OpenPayment } from '../openPayments';
import { isVerified, paidOrder, payments, type Gateway } from './Gateway';

interface Proof {
  order: ReturnType<typeof paidOrder>;
  purchase?: StorePurchase;
}

/** The purchase that belongs to an order: the one that it was paid with, else one that the store still holds for it. */
async function purchaseOf({ proof, productId }: OpenPayment): Promise<StorePurchase | undefined> {
  const { purchase } = proof as Proof;
  return purchase ?? (await storeBilling.unfinished()).find((held) => held.productId === productId && held.transactionId);
}

/** The phone's own store sells it, at its own fixed price. */
export const store: Gateway<string> = {
  prepare: async ({ item }) => storeProductId(item as object, platformName)!,
  async open(productId, payment) {
    const purchase = await storeBilling.buy(productId);
    if (typeof purchase === 'string') return { result: purchase };
    if ('approval' in purchase) return { result: 'awaited', approval: purchase.approval as Promise<void> };
    return { result: 'paid', proof: { order: paidOrder(payment), purchase } satisfies Proof };
  },
  proof: (_productId, payment): Proof => ({ order: paidOrder(payment) }),
  async isPaid(payment) {
    const purchase = await purchaseOf(payment);
    return purchase ? isVerified(payments().verifyPurchase({ ...purchase, ...(payment.proof as Proof).order })) : false;
  },
  async finish(payment) {
    const purchase = await purchaseOf(payment);
    if (purchase) await storeBilling.finish(purchase);
  },
  says: {
    unprepared: 'Servers busy, please try again later',
    refused: 'Something went wrong! Try again later...',
    closed: 'Payment has been cancelled',
    confirming: 'Please wait while we check for payment status !',
  },
};
