import { pause } from '../base/pause';
import { confirmPayment, isConfirmed } from './confirmPayment';
import { isUnderWay, openPayments, type OpenPayment } from './openPayments';

interface EarlierPayments {
  /** One of them was confirmed just now, and the buyer has been told. */
  isBought: boolean;
  /** A gateway has the money, and the back end has not heard of it yet: nobody pays again meanwhile. */
  waiting?: OpenPayment;
}

/** No sale waits longer for the answer: the same order is gone on with, which nobody is charged for twice. */
const PATIENCE = 4000;
const isConfirmedSoon = (payment: OpenPayment) => Promise.race([isConfirmed(payment), pause(PATIENCE).then(() => false)]);

/** Before anything is bought: asks once about what was paid for and not confirmed, beside whoever goes on asking. */
export async function readEarlierPayments(isWanted: (payment: OpenPayment) => boolean): Promise<EarlierPayments> {
  // What was granted before is only kept for the store.
  const open = (await openPayments.list()).filter(
    (payment) => isWanted(payment) && (payment.state === 'left' || payment.state === 'taken'),
  );
  const confirmed = await Promise.all(open.map(isConfirmedSoon));
  return {
    isBought: confirmed.includes(true),
    waiting: open.find(({ state }, index) => state === 'taken' && !confirmed[index]),
  };
}

/** At the start of the app: goes on with what the last run left in the middle. */
export async function resumePayments() {
  for (const payment of await openPayments.list()) {
    if (payment.state !== 'ordered') void (isUnderWay(payment) ? confirmPayment : isConfirmed)(payment);
  }
}
