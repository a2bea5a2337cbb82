/*
 * Turns a listed order into an entry of the history. Its status comes from `paymentStatus`, and
 * everything else from the order or its details.
 */
import { currencySymbol } from '../../services/currencySymbols';
import type { ListedContribution } from '../../services/records';
import { dateText, paymentStatus, type HistoryEntry } from '../history/HistoryEntry';

/**
 * Has a label for each status that `paymentStatus` can give, as it is looked up by that status.
 */
const LABELS = { purchased: 'Transaction Successful', waiting: 'Being confirmed', failed: 'Transaction Failed' };

/** A contribution as its history shows it: it never ends, and leads back to those who take them. */
export function describeContribution(order: ListedContribution, appName: string, waiting?: ReadonlySet<string>): HistoryEntry {
  const { _id, hrId = '', type, currency, amount, orderDetails, createdAt } = order;
  const now = paymentStatus(order, waiting);
  // Decided by the type alone: the picture and the amount stay, only the title changes.
  const isRemoved = type !== 'templeDonation';
  // The details may be missing, so everything read from them is optional. Their amount goes first
  // and keeps its typed form, as in '£ 5.50'.
  const receiver = orderDetails?.contributionContent;
  return {
    _id,
    hrId,
    status: now,
    label: LABELS[now],
    isRemoved,
    title: isRemoved ? `This temple is no longer available as it has been removed by ${appName}` : receiver?.name || 'Temple',
    picture: receiver?.logoUrl,
    details: [
      { label: 'Type', value: 'Donation' },
      { label: now === 'failed' ? 'Donation Failed' : 'Donated At', value: dateText(createdAt) },
    ],
    amount: [currencySymbol(currency) ?? '$', orderDetails?.amount ?? amount].join(' '),
    opens: 'receivers',
  };
}
