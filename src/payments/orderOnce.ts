import { currentUserId } from '../services/store/session';
import { verdictOn } from './confirmPayment';
import { decisionOn } from './decisionOn';
import { readEarlierPayments } from './earlierPayments';
import { isSameMoney, paymentCurrency, type Money } from './money';
import { isOnlyForStore, isSameThing, keptPayments, type KeptPayment, type OrderedThing } from './keptPayments';

interface Order extends Money {
  _id: string;
  hrId: string;
  status: string;
}

interface Wanted<Made extends Order> extends OrderedThing {
  /** What the buyer was shown. Without it the thing's terms say what is to be paid. */
  price?: Money;
  /** Has the back end make a new order. */
  make(): Promise<Made>;
  /** An earlier one as it stands now; nothing when the back end knows of none. Fails without an answer. */
  read(orderId: string): Promise<Made | undefined>;
  /** An earlier one at another price, or with other papers, is not gone on with: the buyer says that it was not paid. */
  isAnew?: boolean;
}

export type Ordered<Made> =
  | { state: 'due'; order: Made }
  /** Left at a gateway on other terms, such as another price: its money may still come. */
  | { state: 'begun'; order: Made }
  /** A gateway has the money already. */
  | { state: 'waiting'; payment: KeptPayment }
  /** Bought before, and just confirmed. The buyer has been told. */
  | { state: 'paid' };

/**
 * The order to pay for something. As long as the back end has not decided about one, whoever comes back goes on with it:
 * from another tab, after a reload, the next day. A gateway takes the money for one order once.
 */
export async function orderOnce<Made extends Order>({ price, make, read, isAnew, ...thing }: Wanted<Made>): Promise<Ordered<Made>> {
  const userId = await currentUserId();
  const isIt = (payment: KeptPayment) => isSameThing(payment, thing) && !isOnlyForStore(payment);
  const { isBought, waiting } = await readEarlierPayments(isIt);
  if (isBought) return { state: 'paid' };
  if (waiting) return { state: 'waiting', payment: waiting };

  const begun = (await keptPayments.list()).filter(isIt);
  const isSame = (payment: KeptPayment) => (!price || isSameMoney(payment, price)) && payment.papers === thing.papers;
  const left = begun.filter(({ state }) => state === 'left');
  if (isAnew) {
    const others = left.filter((payment) => !isSame(payment));
    for (const payment of others) await keptPayments.keep({ ...payment, state: 'ordered', session: undefined });
  }
  const earlier = left.find(isSame) ?? (isAnew ? undefined : left[0]) ?? begun.find(isSame);
  const known = earlier && (await read(earlier.orderId));
  const decision = decisionOn(known);
  if (earlier && known && decision !== 'refused') {
    if (decision === 'paid' && (await verdictOn(earlier)) === 'paid') return { state: 'paid' };
    return { state: isSame(earlier) ? 'due' : 'begun', order: known };
  }
  if (earlier) await keptPayments.forget(earlier.orderId);

  // It would be made, and settled if it is free, for whoever has come after them.
  if ((await currentUserId()) !== userId) throw new Error('The buyer has left.');
  const order = await make();
  if (order.status === 'payment_verified') return { state: 'due', order };
  const { _id: orderId, hrId, amount } = order;
  await keptPayments.keep({
    ...thing,
    orderId,
    hrId,
    userId,
    amount,
    currency: paymentCurrency(order),
    time: Date.now(),
    state: 'ordered',
  });
  return { state: 'due', order };
}
