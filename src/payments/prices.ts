import { packageRow } from '../core/utilities/priceRows';
import type { PackageRecord } from '../services/records';
import { moneyText, type Money } from './money';
import type { PriceDetails } from './PurchaseOption';

type Priced = Pick<PackageRecord, '_id' | 'currency' | 'payments'> & { price?: number };

/** What a package or a rental costs somebody who pays in `currency`. */
export function getPriceDetails(item: Priced, currency: string): { priceDetails: PriceDetails; priceString: string } {
  const { _id, payments, price } = item;
  const row =
    _id === 'tvod' || !payments?.length ? { currency: item.currency || 'INR', value: price } : { ...packageRow(payments, currency) };
  // Some rows carry their amount under the other name.
  const priceDetails = { ...row, value: row.value ?? (row as PriceDetails).price };
  const money = moneyOf(priceDetails);
  return { priceDetails, priceString: money ? moneyText(money) : '' };
}

/** Nothing while no amount is known: what has no price can't be bought. */
export const moneyOf = ({ currency, value }: PriceDetails): Money | undefined =>
  currency && typeof value === 'number' ? { amount: value, currency } : undefined;
