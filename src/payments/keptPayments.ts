import { platformName } from '../platform/target';
import { NativeStorage } from '../services/store/NativeStorage';
import { currentUserId } from '../services/store/session';
import { PAYMENTS_KEY } from '../services/store/storageKeys';
import type { GatewayName } from './chooseGateway';

/** What an order is for. Whoever asks for the same thing again goes on with the same order. */
export interface OrderedThing {
  kind: 'purchase' | 'donation' | 'contribution';
  /** The package, the rented title, or whoever is given money. */
  buys: string;
  /** What messages call it. */
  name: string;
  /** What makes it another thing although it buys the same: the region of a plan, the sum of a gift. */
  terms?: string;
  /** What the back end writes on its papers, such as the address of the invoice. */
  papers?: string;
}

/** An order until the back end has decided about it. */
export interface KeptPayment extends OrderedThing {
  orderId: string;
  hrId: string;
  userId?: string;
  amount: number;
  currency: string;
  /** When it was ordered, last shown at a gateway, or taken there. */
  time: number;
  /**
   * "ordered": no money is on its way, for no gateway was opened, or it has said so. "left": a gateway is open, or was
   * left without a word. "taken": a gateway says that it has the money, or was told to take it. "granted": only the phone's
   * store does not know yet that the buyer has it.
   */
  state: 'ordered' | 'left' | 'taken' | 'granted';
  gateway?: GatewayName;
  /** The gateway's side of the order, while it may still be paid. */
  session?: unknown;
  /** By what the back end finds the payment at the gateway. */
  proof?: unknown;
  /** What the phone's store sells. */
  productId?: string;
  /** A live stream whose watchers see each donation. */
  liveId?: string;
}

/**
 * What a browser keeps of a payment after its buyer has gone: by its order all else is found again. Phones keep the whole in
 * their keychain, for some of their gateways prove a payment by what only the phone has.
 */
export type PaymentTrace = Pick<KeptPayment, 'orderId' | 'state' | 'time'>;

const DAY = 86400000;
/** Whoever comes back within a week goes on with the same order. */
const LONGEST = 7 * DAY;
const MOMENT = 600000;

/** What a phone's store has sold it keeps until it is told that this was handled. */
const isHeldByStore = ({ productId, state }: Partial<KeptPayment>) => Boolean(productId) && state !== 'ordered';

/** A gateway decides within a day. What has not come by then will not come by itself, and holds up nobody any longer. */
function asNow(payment: KeptPayment): KeptPayment {
  if (Date.now() - payment.time < DAY || payment.state === 'granted') return payment;
  return { ...payment, state: isHeldByStore(payment) ? 'left' : 'ordered', session: undefined };
}

const isWhole = (payment: PaymentTrace): payment is KeptPayment => 'kind' in payment;

type Change = (payments: PaymentTrace[]) => PaymentTrace[];
const isYoung = (payment: PaymentTrace) =>
  payment?.orderId && payment.state && (isHeldByStore(payment) || Date.now() - payment.time < LONGEST);

/** Made while the device refused to tell what it holds. Written then, they would take the place of orders that may be paid. */
let unwritten: Change[] = [];
const withUnwritten = (stored: PaymentTrace[]) => unwritten.reduce((payments, alter) => alter(payments), stored);

/** Nothing while the device refuses to tell. */
async function readStored(): Promise<PaymentTrace[] | undefined> {
  const stored = await NativeStorage.getItem<PaymentTrace[]>(PAYMENTS_KEY);
  if (stored === undefined) return undefined;
  return Array.isArray(stored) ? stored.filter(isYoung) : [];
}
const read = async () => withUnwritten((await readStored()) ?? []);

/** Whoever comes next may look into a browser's storage: of others' payments a trace is kept, while money may be on its way. */
function asSeenBy(userId: string | undefined, payment: PaymentTrace): PaymentTrace[] {
  if (platformName !== 'web' || !isWhole(payment) || payment.userId === userId) return [payment];
  const { orderId, state, time } = payment;
  return state === 'ordered' ? [] : [{ orderId, state, time }];
}

let last: Promise<unknown> = Promise.resolve();
/** One after the other, so that none writes over another's change. */
function change(alter: Change): Promise<void> {
  const changed = last.then(readStored).then(async (stored) => {
    const userId = await currentUserId();
    unwritten.push(alter);
    if (!stored) return;
    const left = withUnwritten(stored).flatMap((payment) => asSeenBy(userId, payment));
    unwritten = [];
    await (left.length ? NativeStorage.setItem(PAYMENTS_KEY, left) : NativeStorage.removeItem(PAYMENTS_KEY));
  });
  last = changed.catch(() => undefined);
  return changed;
}

/** Whether its money may be on its way right now. */
export const isUnderWay = ({ state, time }: KeptPayment): boolean => state === 'taken' || (state === 'left' && Date.now() - time < MOMENT);

/** Granted and told of. Others are granted only for the moment in which the buyer is told. */
export const isOnlyForStore = ({ state, productId }: KeptPayment): boolean => state === 'granted' && Boolean(productId);

export const isSameThing = (one: OrderedThing, other: OrderedThing): boolean =>
  one.kind === other.kind && one.buys === other.buys && one.terms === other.terms;

/** Kept on the device: other tabs, an app that is started again and a page that is loaded anew know of each order. */
export const keptPayments = {
  /** Those of whoever uses the app now. */
  async list(): Promise<KeptPayment[]> {
    const [userId] = await Promise.all([currentUserId(), last]);
    return (await read())
      .filter(isWhole)
      .filter((payment) => payment.userId === userId)
      .map(asNow);
  },
  /** Those that nobody here is known to have made. */
  async traces(): Promise<PaymentTrace[]> {
    await last;
    return (await read()).filter((payment) => !isWhole(payment));
  },
  /** Of everybody who has used the device. */
  async orderIds(): Promise<string[]> {
    await last;
    return (await read()).map(({ orderId }) => orderId);
  },
  keep: (payment: KeptPayment) => change((payments) => [...payments.filter(({ orderId }) => orderId !== payment.orderId), payment]),
  forget: (id: string) => change((payments) => payments.filter(({ orderId }) => orderId !== id)),
  /** Leaves no more than traces of whoever has gone. */
  forgetStrangers: () => change((payments) => payments),
};
