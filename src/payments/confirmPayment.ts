import { pause } from '../base/pause';
import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { analytics } from '../platform/analytics';
import type { ListedOrder } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { SocketUtility } from '../services/socket/SocketUtility';
import { currentUserId } from '../services/store/session';
import { announcePurchase } from './announcePurchase';
import { decisionOn } from './decisionOn';
import { finishFree } from './freeOrders';
import { GATEWAYS } from './gateways';
import type { GatewayAdapter, Verdict } from './gateways/GatewayAdapter';
import { keptPayments, type KeptPayment } from './keptPayments';

const EVERY = 2000;
const PATIENCE = 30000;
/** What is late is asked for more rarely, for ten minutes. */
const SELDOM = 20000;
const LAST = 600000;

const gatewayOf = ({ gateway }: KeptPayment): Partial<GatewayAdapter> => (gateway && GATEWAYS[gateway]) ?? {};

async function readContribution({ orderId, userId = '', state }: KeptPayment) {
  const contributions = new SDKFactory().create('contribution');
  // A back end that took our word would grant it: we give it only when the gateway has given its own.
  if (state === 'taken') await contributions.updatePaymentOrder(orderId, { status: 'payment_verified', donorId: userId });
  return contributions.getOrderById(orderId);
}

/** At many gateways whoever was refused tries another card: so long a refusal may be about the try before the one that was taken. */
const SECOND_TRY = 10000;

/** Only the back end knows. An answer that fails says no more than "not yet". */
async function ask(payment: KeptPayment): Promise<Verdict> {
  const { orderId, kind, state, time, productId, amount } = payment;
  try {
    const isGift = kind === 'contribution';
    const isFree = amount === 0;
    const verdict = isGift || isFree ? undefined : await gatewayOf(payment).verdictOn?.(payment);
    // What a store has sold can still be handed in, whatever has become of its order.
    if (verdict || productId) return verdict;
    const order = await (isGift ? readContribution(payment) : new SDKFactory().create('orders').getOrderDetailsById(orderId));
    if (isFree && order) return await finishFree(order as ListedOrder);
    const decision = decisionOn(order);
    return decision === 'refused' && state === 'taken' && Date.now() - time < SECOND_TRY ? undefined : decision;
  } catch (error) {
    console.error('error while confirming a payment: ', error);
    return undefined;
  }
}

/** "Gold: Purchase Successful !!": whoever does something else by now knows what has come through. */
const about = ({ name }: KeptPayment, text: string) => (name ? `${name}: ${text}` : text);

function thanks(payment: KeptPayment): string {
  const { kind, amount } = payment;
  if (amount === 0) return about(payment, 'Purchase Successful!!');
  if (kind === 'contribution') return DataContext.get().themeConfig?.alias.contributionSuccessToast || 'Payment Successfully Done';
  return about(payment, kind === 'donation' ? 'Donated Successfully!!!' : (gatewayOf(payment).thanks ?? 'Purchase Successful !!'));
}

/** A store that could not be told keeps offering the purchase: it is told at the next start, or before it sells the same again. */
export async function finish(payment: KeptPayment) {
  try {
    await gatewayOf(payment).finish?.(payment);
    await keptPayments.forget(payment.orderId);
  } catch (error) {
    console.error('error while finishing a payment: ', error);
  }
}

async function settle(payment: KeptPayment) {
  if (payment.state !== 'granted') {
    await keptPayments.keep({ ...payment, state: 'granted' });
    await announcePurchase(thanks(payment));
    if (payment.liveId) SocketUtility.emit('send_update_donation_request', { contentId: payment.liveId });
    if (!PlatformUtility.isIOS()) {
      analytics.log('purchase', { value: payment.amount, currency: payment.currency }).catch(console.error);
    }
  }
  await finish(payment);
}

/** Orders that have ended. Others may still ask about them, and nobody is told twice. */
const ended = new Set<string>();

/** The next try makes another order. What a store has sold it begins with, and no word of that is expected any more. */
async function giveUp(payment: KeptPayment) {
  const { orderId, productId, kind, state } = payment;
  await (productId ? keptPayments.keep({ ...payment, state: 'left', time: 0, session: undefined }) : keptPayments.forget(orderId));
  // All others know that they have not paid.
  if (state !== 'taken' || ended.has(orderId)) return;
  // What a store has sold may be handed in for the same order again.
  if (!productId) ended.add(orderId);
  Toast.showWarning(about(payment, kind === 'purchase' ? 'Error in Purchase, try again!' : 'Payment Failed, Please try again'));
}

/** By order: nobody is thanked twice, however many have asked. */
const settled = new Map<string, Promise<void>>();

/** Somebody else may be signed in by now. Whoever has paid hears of it when they are back. */
const isBuyerHere = async ({ userId }: KeptPayment) => userId === (await currentUserId());

/** Whoever goes on asking may have begun before the buyer paid. */
const asKept = async (payment: KeptPayment) => (await keptPayments.list()).find(({ orderId }) => orderId === payment.orderId) ?? payment;

/** Asks the back end once. Whatever it has decided, the buyer and everybody who shows what was bought have been told. */
export async function verdictOn(known: KeptPayment): Promise<Verdict> {
  const payment = await asKept(known);
  const { orderId, state } = payment;
  if (!settled.has(orderId)) {
    const verdict = state === 'granted' ? 'paid' : (await isBuyerHere(payment)) ? await ask(payment) : undefined;
    if (!verdict || !(await isBuyerHere(payment))) return undefined;
    if (verdict === 'refused') {
      // Meanwhile they may have paid with another card.
      if ((await asKept(payment)).state !== state) return undefined;
      await giveUp(payment);
      return verdict;
    }
    if (!settled.has(orderId)) settled.set(orderId, settle(payment));
  }
  await settled.get(orderId);
  // Whoever has waited beside this one may have kept it once more.
  if (!payment.productId) await keptPayments.forget(orderId);
  return 'paid';
}

async function askEvery(every: number, payment: KeptPayment, patience: number): Promise<Verdict> {
  for (let left = patience; ; left -= every) {
    const verdict = await verdictOn(payment);
    // Whoever has signed out is not kept waiting: it is asked again when they are back.
    if (verdict || left < every || !(await isBuyerHere(payment))) return verdict;
    await pause(every);
  }
}

const late = new Set<string>();
/** What was bought still opens by itself when the money comes within minutes. */
async function askLater(payment: KeptPayment) {
  const { orderId, state } = payment;
  if (state !== 'taken' || late.has(orderId)) return;
  late.add(orderId);
  await askEvery(SELDOM, payment, LAST).finally(() => late.delete(orderId));
}

const polls = new Map<string, Promise<Verdict>>();

/**
 * Goes on asking for half a minute, also when the screen that asked is left. Whoever then comes back and pays has a half
 * minute of their own.
 */
export function confirmPayment(payment: KeptPayment): Promise<Verdict> {
  const poll = `${payment.orderId} ${payment.state}`;
  const running = polls.get(poll);
  if (running) return running;
  const answer = askEvery(gatewayOf(payment).every ?? EVERY, payment, PATIENCE).finally(() => polls.delete(poll));
  polls.set(poll, answer);
  void answer.then((verdict) => (verdict ? undefined : askLater(payment)));
  return answer;
}

/** After a gateway has said that it has the money and the back end has not heard of it in time. */
export function tellLate(payment: KeptPayment) {
  const { late } = gatewayOf(payment);
  if (late) late(payment);
  else Toast.showInfo(`Your payment for ${payment.name} is still being confirmed. Please look again in a few minutes.`);
}
