import { pause } from '../base/pause';
import { confirmPayment, finish, verdictOn } from './confirmPayment';
import { isOnlyForStore, isUnderWay, keptPayments, type KeptPayment } from './keptPayments';
import { recallPayments } from './recallPayments';

interface EarlierPayments {
  /** One of them was confirmed just now, and the buyer has been told. */
  isBought: boolean;
  /** A gateway has the money, and the back end has not heard of it yet: nobody pays again meanwhile. */
  waiting?: KeptPayment;
}

/** No sale waits longer for the answer: the same order is gone on with, which nobody is charged for twice. */
const PATIENCE = 4000;
const verdictSoon = (payment: KeptPayment) => Promise.race([verdictOn(payment), pause(PATIENCE).then(() => undefined)]);

/** Before anything is bought: asks once about what was paid for and not confirmed, beside whoever goes on asking. */
export async function readEarlierPayments(isWanted: (payment: KeptPayment) => boolean): Promise<EarlierPayments> {
  await Promise.race([recallPayments(), pause(PATIENCE)]);
  const open = (await keptPayments.list()).filter(
    (payment) => isWanted(payment) && payment.state !== 'ordered' && !isOnlyForStore(payment),
  );
  const verdicts = await Promise.all(open.map(verdictSoon));
  return {
    isBought: verdicts.includes('paid'),
    waiting: open.find(({ state }, index) => state === 'taken' && !verdicts[index]),
  };
}

/** The phone's store sells a product again when it has heard what became of the last one: a film, say, at the same price. */
export async function settleSoldBefore(productId: string, orderId: string) {
  const sold = (await keptPayments.list()).filter((payment) => payment.productId === productId && payment.orderId !== orderId);
  await Promise.all(sold.map((payment) => (payment.state === 'granted' ? finish(payment) : verdictSoon(payment))));
}

/** Goes on with what was left in the middle: by the last run of the app, or when the buyer signed out, be it days ago. */
export async function resumePayments() {
  await recallPayments();
  for (const payment of await keptPayments.list()) void (isUnderWay(payment) ? confirmPayment : verdictOn)(payment);
}

/** Somebody has come or gone. */
export const forgetPayments = keptPayments.forgetStrangers;
