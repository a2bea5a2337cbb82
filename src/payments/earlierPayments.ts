import { confirmPayment } from './confirmPayment';
import { openPayments, type OpenPayment } from './openPayments';

const EVERY_MOMENT = 600000;

async function confirmOrForget(payment: OpenPayment, patience?: number): Promise<boolean> {
  const isConfirmed = await confirmPayment(payment, patience);
  // No gateway has claimed to have money for it, and none has come.
  if (!isConfirmed && !payment.isTaken && !payment.productId) await openPayments.forget(payment.orderId);
  return isConfirmed;
}

export interface EarlierPayments {
  /** Something was confirmed just now. */
  isConfirmed: boolean;
  /** Ids of packages and titles whose payment is still under way: nobody may pay for them again. */
  waiting: OpenPayment[];
}

/** Before anything is bought: asks about what was paid for and not confirmed. */
export async function readEarlierPayments(): Promise<EarlierPayments> {
  const open = await openPayments.list();
  const confirmed = await Promise.all(open.map((payment) => confirmOrForget(payment, 0)));
  return {
    // What was granted before is only kept for the store, and holds up nobody who buys something else.
    isConfirmed: open.some(({ isGranted }, index) => confirmed[index] && !isGranted),
    waiting: open.filter(({ isTaken }, index) => isTaken && !confirmed[index]),
  };
}

/** At the start of the app: goes on with what the last run left in the middle. */
export async function resumePayments() {
  for (const payment of await openPayments.list()) {
    const isRecent = Date.now() - payment.time < EVERY_MOMENT;
    void confirmOrForget(payment, payment.isTaken || isRecent ? undefined : 0);
  }
}
