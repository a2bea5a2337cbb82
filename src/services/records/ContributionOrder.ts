import type { ContributionReceiver } from './ContributionReceiver';
import type { OrderStatus, OrderTransaction } from './OrderRecord';

/** Whom the payment goes to, and what its giver has said about it. */
export interface ContributionDetails {
  contributionContent?: ContributionReceiver;
  donorId?: string;
  gateway?: string;
  /** As it was typed. */
  amount?: string;
  timeZone?: string;
  /** Who claims the tax deduction. */
  certificateDetails?: { name: string; email: string; PAN: string };
}

export interface ContributionOrder {
  _id: string;
  hrId: string;
  status: OrderStatus;
  yoxId: string;
  /** Another one once the receiver has left. */
  type: 'templeDonation' | (string & {});
  amount: number;
  currency: string;
  userId: string;
  orderDetails?: ContributionDetails;
  transaction?: OrderTransaction;
  createdAt: string;
}
