import { Toast } from '../base/Toast';
import type { SheetEnd } from '../platform/paymentSheet/contract';
import { platformName } from '../platform/target';
import { currentUserId } from '../services/store/session';
import { storeProductId, type GatewayName } from './chooseGateway';
import { confirmPayment, tellLate } from './confirmPayment';
import { GATEWAYS } from './gateways';
import { PaymentFailure, type DuePayment, type Stage } from './gateways/Gateway';
import { openPayments, type OpenPayment } from './openPayments';

/** "unconfirmed": the gateway says that it has the money, the back end has not heard of it yet. */
export type PaymentEnd = 'paid' | 'failed' | 'unconfirmed';

export const NO_GATEWAY = 'Not a working payment gateway!';

const kindOf = ({ order, isContribution }: DuePayment): OpenPayment['kind'] =>
  isContribution ? 'contribution' : order.type === 'donation' ? 'donation' : 'purchase';

/** What somebody pays for: the rented title goes by its own id. */
export const boughtBy = (item: DuePayment['item']): string =>
  item._id === 'tvod' && 'videoDetails' in item ? (item.videoDetails?._id ?? '') : item._id;

async function toOpenPayment(gateway: GatewayName, payment: DuePayment, proof: unknown): Promise<OpenPayment> {
  const { order, item, amount, currency } = payment;
  return {
    orderId: order._id,
    hrId: order.hrId,
    userId: await currentUserId(),
    buys: boughtBy(item),
    kind: kindOf(payment),
    gateway,
    amount,
    currency,
    proof,
    productId: gateway === 'Store' ? storeProductId(item as object, platformName) : undefined,
    liveId: 'live' in item && item.live && !item.isNews ? item._id : undefined,
    time: Date.now(),
    isTaken: false,
  };
}

function fail(reason: string): PaymentEnd {
  if (reason.trim()) Toast.showWarning(reason);
  return 'failed';
}

/**
 * Takes an order through a gateway, from opening the gateway's side to the back end's confirmation. The buyer has been
 * told how it ended when it resolves.
 */
export async function runPayment(name: GatewayName, payment: DuePayment, stage: Stage, onConfirming: (says?: string) => void): Promise<PaymentEnd> {
  const gateway = GATEWAYS[name];
  const { says } = gateway;

  let session: unknown;
  try {
    session = await gateway.prepare(payment);
  } catch (error) {
    console.error(`error while opening ${name}: `, (error as Error).message);
    return fail(error instanceof PaymentFailure ? error.message : says.unprepared);
  }
  if (stage.signal.aborted) return 'failed';

  // From here on money may move, whatever becomes of this screen.
  const open = await toOpenPayment(name, payment, gateway.proof?.(session, payment));
  await openPayments.keep(open);

  const end: SheetEnd & { proof?: unknown } = await gateway.open(session, payment, stage).catch((error) => {
    console.error(`error in ${name}: `, (error as Error).message);
    return { result: 'refused', reason: says.unprepared };
  });
  if (end.result !== 'paid') {
    if (stage.signal.aborted) {
      // Left in the middle: the payment may still have gone through.
      void confirmPayment(open);
      return 'failed';
    }
    // A store that has sold nothing has said so for good; elsewhere the order is read again at the next purchase.
    if (open.productId || end.result === 'unavailable') await openPayments.forget(open.orderId);
    return fail(end.result === 'unavailable' ? NO_GATEWAY : ((end.result === 'refused' && end.reason) || says[end.result]));
  }

  const taken: OpenPayment = { ...open, proof: end.proof ?? open.proof, isTaken: true };
  await openPayments.keep(taken);
  onConfirming(says.confirming);
  if (await confirmPayment(taken)) return 'paid';
  tellLate(taken);
  return 'unconfirmed';
}
