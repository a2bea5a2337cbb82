import { eventBus } from '../base/eventBus';
import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { queryClient } from '../core/data/client';
import { analytics } from '../platform/analytics';
import { SDKFactory } from '../services/SDKFactory';
import { SocketUtility } from '../services/socket/SocketUtility';
import { GATEWAYS } from './gateways';
import { openPayments, type OpenPayment } from './openPayments';

const EVERY = 2000;
const PATIENCE = 30000;
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

async function isContributionPaid({ orderId, userId = '' }: OpenPayment): Promise<boolean> {
  const contributions = new SDKFactory().create('contribution');
  await contributions.updatePaymentOrder(orderId, { status: 'payment_verified', donorId: userId });
  return (await contributions.getOrderById(orderId))?.status === 'payment_verified';
}

/** Only the back end knows. An answer that fails says no more than "not yet". */
async function isPaid(payment: OpenPayment): Promise<boolean> {
  try {
    if (payment.kind === 'contribution') return await isContributionPaid(payment);
    const verify = GATEWAYS[payment.gateway].isPaid;
    if (verify) return await verify(payment);
    const order = await new SDKFactory().create('orders').getOrderDetailsById(payment.orderId);
    return order?.status === 'payment_verified';
  } catch (error) {
    console.error('error while confirming a payment: ', error);
    return false;
  }
}

/** The buyer is thanked when the page that asked knows of the purchase, unless that takes too long. */
const LONGEST_READING = 3000;

/** What may be played has changed, everywhere. Resolves when whatever shows has been read anew. */
export async function announcePurchase() {
  eventBus.emit('REFRESHBUTTON');
  await Promise.race([queryClient.invalidateQueries(), pause(LONGEST_READING)]);
}

const thanks = ({ kind, gateway }: OpenPayment): string => {
  if (kind === 'donation') return 'Donated Successfully!!!';
  if (kind === 'contribution') return DataContext.get().themeConfig?.alias.contributionSuccessToast || 'Payment Successfully Done';
  return GATEWAYS[gateway].thanks ?? 'Purchase Successful !!';
};

/** A store that could not be told keeps offering the purchase: it is told at the next start. */
async function finish(payment: OpenPayment) {
  try {
    await GATEWAYS[payment.gateway].finish?.(payment);
    await openPayments.forget(payment.orderId);
  } catch (error) {
    console.error('error while finishing a payment: ', error);
  }
}

async function settle(payment: OpenPayment) {
  if (!payment.isGranted) {
    await openPayments.keep({ ...payment, isGranted: true });
    await announcePurchase();
    Toast.showInfo(thanks(payment));
    if (payment.liveId) SocketUtility.emit('send_update_donation_request', { contentId: payment.liveId });
    if (!PlatformUtility.isIOS()) {
      analytics.log('purchase', { value: payment.amount, currency: payment.currency }).catch(console.error);
    }
  }
  await finish(payment);
}

/** By order. What was confirmed stays so: whoever asks later learns it, and nobody is thanked twice. */
const answers = new Map<string, Promise<boolean>>();

async function ask(payment: OpenPayment, patience: number): Promise<boolean> {
  const { every = EVERY } = GATEWAYS[payment.gateway];
  for (let left = patience; !(payment.isGranted || (await isPaid(payment))); left -= every) {
    if (left < every) return false;
    await pause(every);
  }
  await settle(payment);
  return true;
}

/**
 * Asks the back end about a payment until it has confirmed it, for half a minute or as long as told, and then tells
 * the buyer and everybody who shows what was bought. It goes on when the screen that asked is left.
 */
export function confirmPayment(payment: OpenPayment, patience = PATIENCE): Promise<boolean> {
  const running = answers.get(payment.orderId);
  if (running) return running;
  const answer = ask(payment, patience).then((isConfirmed) => {
    if (!isConfirmed) answers.delete(payment.orderId);
    return isConfirmed;
  });
  answers.set(payment.orderId, answer);
  return answer;
}

/** After a gateway has said that it has the money and the back end has not heard of it in time. */
export function tellLate(payment: OpenPayment) {
  const { late } = GATEWAYS[payment.gateway];
  if (late) late(payment);
  else Toast.showInfo('Your payment is still being confirmed. Please look again in a few minutes.');
}
