import { NativeStorage } from '../services/store/NativeStorage';
import { currentUserId } from '../services/store/session';
import type { GatewayName } from './chooseGateway';

/** A payment that may have moved money, until the back end has decided about its order. */
export interface OpenPayment {
  orderId: string;
  hrId: string;
  userId?: string;
  /** The package or the rented title: nobody pays for it again meanwhile. */
  buys: string;
  kind: 'purchase' | 'donation' | 'contribution';
  gateway: GatewayName;
  amount: number;
  currency: string;
  /** By what the back end finds the payment at the gateway. */
  proof?: unknown;
  /** What the phone's store sells. */
  productId?: string;
  /** A live stream whose watchers see each donation. */
  liveId?: string;
  time: number;
  /** The gateway says that it has the money. */
  isTaken: boolean;
  /** The back end has granted it; only the store does not know yet. */
  isGranted?: boolean;
}

const KEY = 'check_iap_statsu';
/** A gateway decides within a day. What a phone's store has taken it keeps until it is told that this was handled. */
const LONGEST = 86400000;

const isOpen = ({ time, productId }: OpenPayment) => Boolean(productId) || Date.now() - time < LONGEST;

async function read(): Promise<OpenPayment[]> {
  const stored = await NativeStorage.getItem<OpenPayment[]>(KEY);
  return Array.isArray(stored) ? stored.filter((payment) => payment?.orderId && isOpen(payment)) : [];
}

let last: Promise<unknown> = Promise.resolve();
/** One after the other, so that none writes over another's change. */
function change(alter: (payments: OpenPayment[]) => OpenPayment[]): Promise<void> {
  const changed = last.then(read).then(async (payments) => {
    const left = alter(payments);
    await (left.length ? NativeStorage.setItem(KEY, left) : NativeStorage.removeItem(KEY));
  });
  last = changed.catch(() => undefined);
  return changed;
}

/** Kept on the device: an app that is closed or a page that is loaded anew knows what it has to ask about. */
export const openPayments = {
  /** Those of whoever uses the app now. */
  async list(): Promise<OpenPayment[]> {
    const [userId] = await Promise.all([currentUserId(), last]);
    return (await read()).filter((payment) => payment.userId === userId);
  },
  keep: (payment: OpenPayment) =>
    change((payments) => [...payments.filter(({ orderId }) => orderId !== payment.orderId), payment]),
  forget: (id: string) => change((payments) => payments.filter(({ orderId }) => orderId !== id)),
};
