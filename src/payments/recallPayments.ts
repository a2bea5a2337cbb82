/*
 * Turns the bare traces that a browser keeps (order id, state, time) back into full payments by
 * asking the back end for their orders. An order is looked for among purchases first, then among
 * contributions, and has to belong to the signed-in user; from it the thing bought, the gateway
 * and the proof are worked out again and handed to keptPayments. A trace without such an order
 * stays as it is. Calls share one map of orders already asked about.
 */
import { DataContext } from '../core/context/DataContext';
import { platformName } from '../platform/target';
import { stay } from '../services/base/stay';
import type { ContributionOrder, OrderRecord } from '../services/records';
import { contributionOrder, order as readOrder } from '../services/records/orders';
import { SDKFactory } from '../services/SDKFactory';
import { currentUserId, storedUser } from '../services/store/session';
import { chooseGateway } from './chooseGateway';
import { GATEWAYS } from './gateways';
import type { DuePayment } from './gateways/GatewayAdapter';
import { keptPayments, type OrderedThing, type PaymentTrace } from './keptPayments';
import { paymentCurrency } from './money';
import type { PurchaseOption } from './PurchaseOption';
import { toGift } from './toGift';
import { toThing } from './toThing';

/** An order as its buyer knew it. */
interface Recalled extends Pick<DuePayment, 'order' | 'item'> {
  thing: OrderedThing;
}

function fromOrder(order: OrderRecord): Recalled {
  const { type, amount, donationId = '', name = '', videoId, videoDetails, products: [product] = [] } = order;
  if (type === 'donation') {
    return { order, item: { _id: donationId, title: name }, thing: toGift('donation', { _id: donationId, name }, amount) };
  }
  // A film goes before a product. With videoId 'film' and no details, the item is 'tvod' around a
  // film whose _id is 'film', titled after the first product.
  const film = videoId && { _id: 'tvod', videoDetails: videoDetails ?? { _id: videoId, title: product?.name ?? '' } };
  const item = (film || product || { _id: '' }) as PurchaseOption;
  return { order, item, thing: toThing(item, order.geoRestrictedData ?? product?.geoRestrictedData) };
}

function fromContribution(order: ContributionOrder): Recalled | undefined {
  const { contributionContent: item, amount = order.amount, certificateDetails } = order.orderDetails ?? {};
  return item && { order, item, thing: toGift('contribution', item, amount, certificateDetails) };
}

/** Nothing for an order of somebody else. */
async function find(id: string, userId: string): Promise<Recalled | undefined> {
  const order = readOrder(await new SDKFactory().create('orders').getOrderDetailsById(id));
  // Another's order ends the search here; the contribution service is asked only about orders
  // unknown to this one.
  if (order) return order.senderId === userId ? fromOrder(order) : undefined;
  const contribution = contributionOrder(await new SDKFactory().create('contribution').getOrderById(id));
  const donor = contribution?.userId ?? contribution?.orderDetails?.donorId;
  return contribution && donor === userId ? fromContribution(contribution) : undefined;
}

async function recall(trace: PaymentTrace, userId: string) {
  // Taken before the first wait, so that the check below is about the stay in which the question
  // was asked.
  const { signal } = stay;
  const found = await find(trace.orderId, userId);
  if (signal.aborted || !found) return;
  const { order, item, thing } = found;
  const { amount, hrId } = order;
  const currency = paymentCurrency(order);
  const isContribution = thing.kind === 'contribution';
  const { configuration } = DataContext.get();
  const gateway = isContribution ? undefined : chooseGateway({ platform: platformName, currency, item: item as object, configuration });
  const payment: DuePayment = { order, item, isContribution, amount, currency, user: await storedUser() };
  // The gateway's session is not in a trace, so the proof has to come from the payment alone.
  const proof = gateway && GATEWAYS[gateway].proof?.(undefined, payment);
  // The trace is spread after the thing, so its state and time stay: one 'taken' yesterday is not
  // made to look new.
  await keptPayments.keep({ ...thing, ...trace, hrId, userId, amount, currency, gateway, proof });
}

/** By order, while somebody stays: nobody asks about another's order more than once. */
const asked = new Map<string, Promise<void>>();
// The keys are order ids without a user: left in place, they would keep the next user from
// recalling their own order.
stay.onEnd(() => asked.clear());

/** Makes whole what the browser has kept a trace of, for a buyer who has come back. It never fails. */
export async function recallPayments() {
  const [userId, traces] = await Promise.all([currentUserId(), keptPayments.traces()]);
  if (!userId) return;
  for (const trace of traces) {
    const { orderId } = trace;
    if (asked.has(orderId)) continue;
    // A failure forgets the order, so a later call asks again; an answer that finds nothing stays
    // in the map. The handler runs after the set below, even if recall fails at once.
    const answer = recall(trace, userId).catch((error) => {
      console.error('error while recalling a payment: ', error);
      asked.delete(orderId);
    });
    asked.set(orderId, answer);
  }
  // Also waits for recalls that an earlier call has started and that are still running.
  await Promise.all(traces.map(({ orderId }) => asked.get(orderId)));
}
