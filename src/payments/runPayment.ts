import { pause } from '../base/pause';
import { Toast } from '../base/Toast';
import { platformName } from '../platform/target';
import { stay } from '../services/base/stay';
import { currentUserId } from '../services/store/session';
import { NO_GATEWAY } from './barrierTo';
import { storeProductId, type GatewayName } from './chooseGateway';
import { confirmPayment, tellLate, verdictOn } from './confirmPayment';
import { settleSoldBefore } from './earlierPayments';
import { GATEWAYS } from './gateways';
import { PaymentFailure, titleOf, type DuePayment, type GatewayAdapter, type GatewayEnd, type Stage } from './gateways/GatewayAdapter';
import { keptPayments, type KeptPayment } from './keptPayments';
import { signInFirst } from './signInFirst';

/** "unconfirmed": the money may have been taken, and the back end has not heard of it yet. */
export type PaymentEnd = 'paid' | 'failed' | 'unconfirmed';

/** Gateways let what they have opened run out. */
const SESSION_LIFE = 1200000;

/** The order as it was kept when it was made; a device that keeps nothing still has to sell. */
async function keptPayment(payment: DuePayment): Promise<KeptPayment> {
  const { order, item, isContribution, amount, currency } = payment;
  const kept = (await keptPayments.list()).find(({ orderId }) => orderId === order._id);
  if (kept) return kept;
  const kind = isContribution ? 'contribution' : order.type === 'donation' ? 'donation' : 'purchase';
  return {
    kind,
    buys: item._id,
    name: titleOf(payment),
    orderId: order._id,
    hrId: order.hrId,
    userId: await currentUserId(),
    amount,
    currency,
    time: Date.now(),
    state: 'ordered',
  };
}

/** Whoever left the gateway without a word may have paid there: they come back to the same page, not to a second one. */
const openedBefore = ({ state, gateway, session, time }: KeptPayment, name: GatewayName): unknown =>
  state === 'left' && gateway === name && Date.now() - time < SESSION_LIFE ? session : undefined;

const ASK_EVERY = 4000;
/** Asks the back end while a gateway is open: every few seconds, and at once when its page may be done. */
function watch(payment: KeptPayment) {
  let isOver = false;
  let ask = () => {};
  const asked = () => new Promise<void>((resolve) => (ask = resolve));
  async function untilDecided(): Promise<'paid' | 'refused'> {
    for (let next = asked(); ;) {
      await Promise.race([next, pause(ASK_EVERY)]);
      if (isOver) return new Promise(() => {});
      // Who asks during an answer has seen more than it tells.
      next = asked();
      const verdict = await verdictOn(payment);
      if (verdict) return verdict;
    }
  }
  return { decided: untilDecided(), ask: () => ask(), end: () => void (isOver = true) };
}

function fail(reason: string): PaymentEnd {
  if (reason.trim()) Toast.showWarning(reason);
  return 'failed';
}

const reasonOf = (end: Exclude<GatewayEnd, { result: 'paid' | 'unanswered' | 'awaited' }>, says: GatewayAdapter['says']) =>
  end.result === 'unavailable' ? NO_GATEWAY : (end.result === 'refused' && end.reason) || says[end.result];

/** Their session has ended, and the back end speaks to them alone. Whoever has signed out themselves has left the checkout too. */
function askBuyerBack({ name }: KeptPayment, { aborted: hasLeft }: AbortSignal) {
  const text = `Your payment for ${name} is confirmed as soon as you have signed in again.`;
  if (hasLeft) Toast.showInfo(text);
  else void signInFirst(text);
}

/**
 * Takes an order through a gateway, from opening the gateway's side to the back end's confirmation. The buyer has been
 * told how it ended when it resolves.
 */
export async function runPayment(
  name: GatewayName,
  payment: DuePayment,
  stage: Omit<Stage, 'ask'>,
  onConfirming: (says?: string) => void,
): Promise<PaymentEnd> {
  const gateway = GATEWAYS[name];
  const { says } = gateway;
  const { signal: whileHere } = stay;
  const { item } = payment;
  const kept = await keptPayment(payment);
  const productId = name === 'Store' ? storeProductId(item as object, platformName) : undefined;
  if (productId) await settleSoldBefore(productId, kept.orderId);

  let session = openedBefore(kept, name);
  try {
    session ??= await gateway.prepare(payment);
  } catch (error) {
    console.error(`error while opening ${name}: `, (error as Error).message);
    return fail(error instanceof PaymentFailure ? error.message : says.unprepared);
  }
  if (stage.signal.aborted) return 'failed';

  // From here on money may move, whatever becomes of this screen.
  const open: KeptPayment = {
    ...kept,
    time: Date.now(),
    state: 'left',
    gateway: name,
    session,
    proof: gateway.proof?.(session, payment),
    productId,
    liveId: 'live' in item && item.live && !item.isNews ? item._id : undefined,
  };
  await keptPayments.keep(open);

  const watched = gateway.endsUnseen ? watch(open) : undefined;
  const ended = gateway.open(session, payment, { ...stage, ask: () => watched?.ask() }).catch((error): GatewayEnd => {
    console.error(`error in ${name}: `, (error as Error).message);
    return { result: 'refused', reason: says.unprepared };
  });
  const end = await (watched ? Promise.race([ended, watched.decided]) : ended);
  watched?.end();
  if (end === 'paid') return end;
  if (end === 'refused') return fail(says.refused);
  if (end.result === 'awaited') {
    // The order stays open: their word may come in a minute, or when the app is closed.
    void end.approval.then(() => confirmPayment(open));
    Toast.showInfo(`${open.name || 'Your purchase'} has to be approved first. It is yours as soon as that has happened.`);
    return 'unconfirmed';
  }
  if (end.result !== 'paid' && end.result !== 'unanswered') {
    if (stage.signal.aborted) {
      // Left in the middle: the payment may still have gone through.
      void confirmPayment(open);
      return 'failed';
    }
    // An order that was paid in another tab is refused too.
    const verdict = end.result === 'unavailable' ? undefined : await verdictOn(open);
    if (verdict === 'paid') return verdict;
    // What this time came to says nothing of an earlier time that was left without a word.
    if (!verdict) await keptPayments.keep({ ...open, state: kept.state, time: kept.time, session: undefined });
    return fail(reasonOf(end, says));
  }

  // Whoever was told to take the money and gave no answer may have taken it.
  const proof = ('proof' in end && end.proof) || open.proof;
  const given: KeptPayment = { ...open, time: Date.now(), proof, state: 'taken', session: undefined };
  await keptPayments.keep(given);
  onConfirming(says.confirming);
  const verdict = await confirmPayment(given);
  if (verdict === 'paid') return 'paid';
  if (verdict === 'refused') return 'failed';
  // Nobody is told who has come after the buyer.
  if (!whileHere.aborted) tellLate(given);
  else if (!(await currentUserId())) askBuyerBack(given, stage.signal);
  return 'unconfirmed';
}
