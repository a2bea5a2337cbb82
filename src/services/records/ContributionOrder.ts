import type { ContributionReceiver } from './ContributionReceiver';
import type { OrderStatus } from './OrderRecord';

export interface ContributionOrder {
  _id: string;
  hrId: string;
  status: OrderStatus;
  yoxId: string;
  type: 'templeDonation';
  amount: number;
  currency: string;
  userId: string;
  contributionContent?: ContributionReceiver;
  gateway?: string;
  createdAt: string;
}
