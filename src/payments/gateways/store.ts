import { storeBilling } from '../../platform/storeBilling';
import type { StorePurchase } from '../../platform/storeBilling/contract';
import { platformName } from '../../platform/target';
import { PaymentNotVerified } from '../../services/clients/Payment';
import { storeProductId } from '../chooseGateway';
import type { KeptPayment } from '../keptPayments';
import { paidOrder, payments, type GatewayAdapter } from './GatewayAdapter';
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

const purchaseOf = async ({ proof }: KeptPayment) => (proof as Proof).purchase ?? heldFor((proof as Proof).token);

/** The phone's own store sells it, at its own fixed price. */
export const store: GatewayAdapter<Session> = {
  prepare: async ({ item, order }) => ({
    productId: storeProductId(item as object, platformName)!,
    token: await purchaseToken(order._id),
  }),
  async open({ productId, token }, payment) {
    // What was paid for this order before is not paid for again, and the store would not sell it.
    const purchase = (await heldFor(token)) ?? (await storeBilling.buy(productId, token));
    if (purchase === 'occupied') {
      return {
        result: 'refused',
        reason: 'An earlier purchase on this phone has to be finished first. Sign in as whoever made it, or try again later.',
      };
    }
    if (typeof purchase === 'string') return { result: purchase };
    if ('approval' in purchase) return { result: 'awaited', approval: purchase.approval as Promise<void> };
    return { result: 'paid', proof: { order: paidOrder(payment), token, purchase } satisfies Proof };
  },
  proof: ({ token }, payment): Proof => ({ order: paidOrder(payment), token }),
  async verdictOn(payment) {
    const purchase = await purchaseOf(payment);
    if (!purchase) return undefined;
    try {
      await payments().verifyPurchase({ ...purchase, ...(payment.proof as Proof).order });
      return 'paid';
    } catch (error) {
      return error instanceof PaymentNotVerified && error.isFinal ? 'refused' : undefined;
    }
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
