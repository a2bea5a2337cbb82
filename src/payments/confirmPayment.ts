import { pause } from '../base/pause';
import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { analytics } from '../platform/analytics';
import { SDKFactory } from '../services/SDKFactory';
import { SocketUtility } from '../services/socket/SocketUtility';
import { announcePurchase } from './announcePurchase';
import { GATEWAYS } from './gateways';
import type { Gateway } from './gateways/Gateway';
import { openPayments, type OpenPayment } from './openPayments';

const EVERY = 2000;
const PATIENCE = 30000;

const gatewayOf = ({ gateway }: OpenPayment): Partial<Gateway> => (gateway && GATEWAYS[gateway]) ?? {};

async function isContributionPaid({ orderId, userId = '', state }: OpenPayment): Promise<boolean> {
  const contributions = new SDKFactory().create('contribution');
  // A back end that took our word would grant it: we give it only when the gateway has given its own.
  if (state === 'taken') await contributions.updatePaymentOrder(orderId, { status: 'payment_verified', donorId: userId });
  return (await contributions.getOrderById(orderId))?.status === 'payment_verified';
}

/** Only the back end knows. An answer that fails says no more than "not yet". */
async function isPaid(payment: OpenPayment): Promise<boolean> {
  try {
    if (payment.kind === 'contribution') return await isContributionPaid(payment);
    const verify = gatewayOf(payment).isPaid;
    if (verify) return await verify(payment);
    const order = await new SDKFactory().create('orders').getOrderDetailsById(payment.orderId);
    return order?.status === 'payment_verified';
  } catch (error) {
    console.error('error while confirming a payment: ', error);
    return false;
  }
}

/** "Gold: Purchase Successful !!": whoever does something else by now knows what has come through. */
function thanks(payment: OpenPayment): string {
  const { kind, name } = payment;
  if (kind === 'contribution') return DataContext.get().themeConfig?.alias.contributionSuccessToast || 'Payment Successfully Done';
  const text = kind === 'donation' ? 'Donated Successfully!!!' : (gatewayOf(payment).thanks ?? 'Purchase Successful !!');
  return name ? `${name}: ${text}` : text;
}

/** A store that could not be told keeps offering the purchase: it is told at the next start. */
async function finish(payment: OpenPayment) {
  try {
    await gatewayOf(payment).finish?.(payment);
    await openPayments.forget(payment.orderId);
  } catch (error) {
    console.error('error while finishing a payment: ', error);
  }
}

async function settle(payment: OpenPayment) {
  if (payment.state !== 'granted') {
    await openPayments.keep({ ...payment, state: 'granted' });
    await announcePurchase(thanks(payment));
    if (payment.liveId) SocketUtility.emit('send_update_donation_request', { contentId: payment.liveId });
    if (!PlatformUtility.isIOS()) {
      analytics.log('purchase', { value: payment.amount, currency: payment.currency }).catch(console.error);
    }
  }
  await finish(payment);
}

/** By order: nobody is thanked twice, however many have asked. */
const settled = new Map<string, Promise<void>>();

/** Asks the back end once, and tells the buyer and everybody who shows what was bought. */
export async function isConfirmed(payment: OpenPayment): Promise<boolean> {
  const { orderId } = payment;
  if (!settled.has(orderId)) {
    if (payment.state !== 'granted' && !(await isPaid(payment))) return false;
    if (!settled.has(orderId)) settled.set(orderId, settle(payment));
  }
  await settled.get(orderId);
  return true;
}

async function poll(payment: OpenPayment): Promise<boolean> {
  const { every = EVERY } = gatewayOf(payment);
  for (let left = PATIENCE; !(await isConfirmed(payment)); left -= every) {
    if (left < every) return false;
    await pause(every);
  }
  return true;
}

const polls = new Map<string, Promise<boolean>>();

/** Goes on asking for half a minute, also when the screen that asked is left. */
export function confirmPayment(payment: OpenPayment): Promise<boolean> {
  const running = polls.get(payment.orderId);
  if (running) return running;
  const answer = poll(payment).finally(() => polls.delete(payment.orderId));
  polls.set(payment.orderId, answer);
  return answer;
}

/** After a gateway has said that it has the money and the back end has not heard of it in time. */
export function tellLate(payment: OpenPayment) {
  const { late } = gatewayOf(payment);
  if (late) late(payment);
  else Toast.showInfo(`Your payment for ${payment.name} is still being confirmed. Please look again in a few minutes.`);
}
