import { decisionOn } from '../../payments/decisionOn';
import type { ContentRecord } from '../../services/records';

/** "waiting": a gateway may have the money, and the back end has not confirmed it yet. */
export type HistoryStatus = 'purchased' | 'expired' | 'waiting' | 'failed';

/** Before it is known whether what was bought still runs. `waiting` names the orders whose payment is being confirmed. */
export function paymentStatus(order: { _id: string; status: string }, waiting?: ReadonlySet<string>): Exclude<HistoryStatus, 'expired'> {
  const decision = decisionOn(order);
  if (decision === 'paid') return 'purchased';
  return !decision && waiting?.has(order._id) ? 'waiting' : 'failed';
}

/** One order of a history, worked out as card and details show it. */
export interface HistoryEntry {
  _id: string;
  /** The id that people and gateways see. */
  hrId: string;
  status: HistoryStatus;
  /** What the status is called in this history. */
  label: string;
  /** Also says that what was bought is gone, where it is. */
  title: string;
  isRemoved: boolean;
  picture?: string;
  /** The picture is the app's own mark, and shows whole. */
  isLogo?: boolean;
  /** Shown on the card while what was bought still runs. */
  validUpto?: string;
  /** What the details tell beside payer, order and amount; two stand side by side. */
  details: { label: string; value: string }[];
  amount: string;
  /** What a press on the card leads to. */
  opens?: 'receivers' | { package: string } | { title: ContentRecord };
  /** The package that can be bought again. */
  renews?: string;
}

export const STATUS_LOOKS = {
  purchased: { color: '#32cd32', icon: { iconType: 'AntDesign', iconName: 'checkcircle' } },
  expired: { color: '#e69e1c', icon: { iconType: 'AntDesign', iconName: 'exclamationcircle' } },
  waiting: { color: '#e69e1c', icon: { iconType: 'MaterialIcons', iconName: 'hourglass-empty' } },
  failed: { color: '#ff4d4d', icon: { iconType: 'MaterialIcons', iconName: 'cancel' } },
} as const;

/** Day, month, year and minute, as the customers' invoices write them. */
export function dateText(date: Date | string): string {
  const time = new Date(date);
  if (Number.isNaN(time.getTime())) return '---';
  return time.toLocaleString('en-IN', {
    day: 'numeric',
    month: 'short',
    year: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
    hour12: true,
  });
}
