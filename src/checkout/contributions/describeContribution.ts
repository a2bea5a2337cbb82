import { currencySymbol } from '../../services/currencySymbols';
import type { ContributionOrder } from '../../services/records';
import { dateText, type HistoryEntry } from '../history/HistoryEntry';

/** A contribution as its history shows it: it never ends, and leads back to those who take them. */
export function describeContribution({ _id, hrId, type, status, currency, amount, orderDetails, createdAt }: ContributionOrder, appName: string): HistoryEntry {
  const isPaid = status === 'payment_verified';
  const isRemoved = type !== 'templeDonation';
  const receiver = orderDetails?.contributionContent;
  return {
    _id,
    hrId,
    status: isPaid ? 'purchased' : 'failed',
    label: isPaid ? 'Transaction Successful' : 'Transaction Failed',
    isRemoved,
    title: isRemoved ? `This temple is no longer available as it has been removed by ${appName}` : receiver?.name || 'Temple',
    picture: receiver?.logoUrl,
    details: [
      { label: 'Type', value: 'Donation' },
      { label: isPaid ? 'Donated At' : 'Donation Failed', value: dateText(createdAt) },
    ],
    amount: `${currencySymbol(currency || 'INR') ?? '$'} ${orderDetails?.amount ?? amount}`,
    opens: 'receivers',
  };
}
