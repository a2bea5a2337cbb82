import { storeBilling } from '../../platform/storeBilling';
import type { StorePurchase } from '../../platform/storeBilling/contract';
import { platformName } from '../../platform/target';
import { PaymentNotVerified } from '../../services/clients/Payment';
import { storeProductId } from '../chooseGateway';
import { keptPayments, type KeptPayment } from '../keptPayments';
import { paidOrder, payments, type GatewayAdapter, type Verdict } from './GatewayAdapter';
import { purchaseToken } from './purchaseToken';

interface Session {
  productId: string;
  token: string;
}

interface Proof {
  order: ReturnType<typeof paidOrder>;
  token: string;
  purchase?: StorePurchase;
}

/** One product may have been sold to several people, or for several films: each purchase names its order. */
const heldFor = async (token: string) => (await storeBilling.unfinished()).find((held) => held.token === token && held.transactionId);

/**
 * A purchase of the product that no order on this phone is known for: the app was installed anew since, say. The store sells
 * no other before that is handled.
 */
async function strayPurchase(productId: string): Promise<StorePurchase | undefined> {
  const known = await Promise.all((await keptPayments.orderIds()).map(purchaseToken));
  const isStray = (held: StorePurchase) => held.productId === productId && held.transactionId && !known.includes(held.token ?? '');
  return (await storeBilling.unfinished()).find(isStray);
}

/** The back end decides whose it is. */
async function handIn(purchase: StorePurchase, order: Proof['order']): Promise<Verdict> {
  try {
    await payments().verifyPurchase({ ...purchase, ...order });
    return 'paid';
  } catch (error) {
    return error instanceof PaymentNotVerified && error.isFinal ? 'refused' : undefined;
  }
}

const purchaseOf = async ({ proof }: KeptPayment) => (proof as Proof).purchase ?? heldFor((proof as Proof).token);

/** The phone's own store sells it, at its own fixed price. */
export const store: GatewayAdapter<Session> = {
  prepare: async ({ item, order }) => ({
    productId: storeProductId(item as object, platformName)!,
    token: await purchaseToken(order._id),
  }),
  async open({ productId, token }, payment) {
    // What was paid for this order before is not paid for again, and the store would not sell it.
    const sale = (await heldFor(token)) ?? (await storeBilling.buy(productId, token));
    const order = paidOrder(payment);
    const stray = sale === 'occupied' ? await strayPurchase(productId) : undefined;
    const purchase = stray && (await handIn(stray, order)) !== 'refused' ? stray : sale;
    if (purchase === 'occupied') {
      return {
        result: 'refused',
        reason: 'An earlier purchase on this phone has to be finished first. Sign in as whoever made it, or try again later.',
      };
    }
    if (typeof purchase === 'string') return { result: purchase };
    if ('approval' in purchase) return { result: 'awaited', approval: purchase.approval as Promise<void> };
    return { result: 'paid', proof: { order, token, purchase } satisfies Proof };
  },
  proof: ({ token }, payment): Proof => ({ order: paidOrder(payment), token }),
  async verdictOn(payment) {
    const purchase = await purchaseOf(payment);
    return purchase && handIn(purchase, (payment.proof as Proof).order);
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
