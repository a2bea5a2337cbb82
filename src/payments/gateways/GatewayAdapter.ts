import type { ReactNode } from 'react';
import { DataContext } from '../../core/context/DataContext';
import type { SheetEnd } from '../../platform/paymentSheet/contract';
import type { ContributionOrder, ContributionReceiver, ContentRecord, OrderRecord, UserRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import type { Money } from '../money';
import type { KeptPayment } from '../keptPayments';
import type { PurchaseOption } from '../PurchaseOption';

/** An order that a gateway has to collect the money for. */
export interface DuePayment extends Money {
  order: OrderRecord | ContributionOrder;
  /** What is bought, or what the money is given for. */
  item: PurchaseOption | ContentRecord | ContributionReceiver;
  /** Somebody is given money, through a gateway of their own. */
  isContribution: boolean;
  user: UserRecord | null;
}

/**
 * "unanswered": the buyer has agreed to pay, and the answer got lost. "awaited": somebody else, a parent say, has to agree;
 * `approval` resolves when they have.
 */
export type GatewayEnd = (SheetEnd & { proof?: unknown }) | { result: 'unanswered' } | { result: 'awaited'; approval: Promise<void> };

/** The back end's word on a payment; nothing as long as it has none. */
export type Verdict = 'paid' | 'refused' | undefined;

/** Where a gateway that needs the app's own screen draws. */
export interface Stage {
  show(view: ReactNode): void;
  /** The buyer has left. */
  signal: AbortSignal;
  /** The gateway's page may be the last one: the back end is asked at once, where it is asked while the gateway is open. */
  ask(): void;
}

/** A payment that could not be opened, in words for the buyer. */
export class PaymentFailure extends Error {}

/**
 * One way to take money, in the order in which a payment goes through it. Only `prepare` and `open` differ much;
 * whether money came is asked of the back end alone.
 */
export interface GatewayAdapter<Session = unknown> {
  /**
   * Has the gateway's side of the order opened. A `PaymentFailure` tells the buyer why it can't be. What it resolves with
   * is kept: a payment that was left in the middle goes on with it.
   */
  prepare(payment: DuePayment): Promise<Session>;
  /** Shows the gateway's checkout and resolves when the buyer is done with it. */
  open(session: Session, payment: DuePayment, stage: Stage): Promise<GatewayEnd>;
  /** Its last page may say nothing that can be read: the back end is asked while it is open. */
  endsUnseen?: boolean;
  /** What `verdictOn` needs later, maybe in another run of the app. */
  proof?(session: Session, payment: DuePayment): unknown;
  /** Asks the back end to look the payment up. Otherwise the order is read. */
  verdictOn?(payment: KeptPayment): Promise<Verdict>;
  /** After the back end has confirmed it. */
  finish?(payment: KeptPayment): Promise<void>;
  /** Milliseconds between two questions. */
  every?: number;
  thanks?: string;
  /** Tells the buyer that no confirmation has come in time. */
  late?(payment: KeptPayment): void;
  /** What the buyer reads after a failure of each kind that comes without words of its own. */
  says: { unprepared: string; refused: string; closed: string; confirming?: string };
}

export const payments = () => new SDKFactory().create('payment');

export const titleOf = ({ item }: DuePayment): string =>
  ('videoDetails' in item && item.videoDetails?.title) || ('name' in item && item.name) || ('title' in item && item.title) || '';

/** How the back end finds the order that was paid. One that names no receiver pays this app. */
export const paidOrder = ({ order, item }: DuePayment) => ({
  appId: ('receiverId' in order && order.receiverId) || ('yoxId' in order && order.yoxId) || DataContext.get().configuration?._id || '',
  hrId: order.hrId,
  videoId: 'videoDetails' in item ? item.videoDetails?._id : undefined,
});

/** A gateway that has not told the back end yet may do so in a moment: only a yes counts. */
export const ifVerified = (asked: Promise<unknown>): Promise<Verdict> =>
  asked.then(
    () => 'paid',
    () => undefined,
  );
