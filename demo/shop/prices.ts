import type { CouponRecord, GeoRestrictedData, PackageRecord, PriceRow } from '../../src/services/records';
import type { SoldTitle } from '../library/access';

export interface Price {
  amount: number;
  currency: string;
}

const isRupee = (currency: string) => currency.toUpperCase() === 'INR';
const isFor = (currency: string) => (row: PriceRow) => row.currency.toUpperCase() === currency.toUpperCase();
const isForOthers = (row: PriceRow) => row.country?.toLowerCase() === 'others';
/** Nothing is for sale without an amount: one that is missing is not 0. */
const priced = (amount: number | undefined, currency = 'INR'): Price | undefined =>
  amount === undefined ? undefined : { amount, currency };

export function packagePrice(item: PackageRecord, currency: string): Price | undefined {
  if (!item.payments?.length) return priced(item.price, item.currency);
  const row = item.payments.filter(isFor(currency)).at(-1) ?? item.payments.find(isForOthers);
  return row && priced(row.value ?? row.price, row.currency);
}

export function rentalPrice(title: SoldTitle, currency: string): Price | undefined {
  const rows = title.tvodPayments ?? [];
  const row = rows.find(isFor(currency)) ?? (isRupee(currency) ? undefined : rows.find(isForOthers));
  if (row) return priced(row.price ?? row.value, row.currency);
  return priced(title.TVOD?.price, title.TVOD?.currency);
}

/** What phones and desktops make of a tax in percent: whole units, upwards, and hundredths. */
const ROUNDINGS = [
  (net: number, percent: number) => Math.ceil((net * percent) / 100),
  (net: number, percent: number) => Math.round(net * percent) / 100,
];

/** What a region costs, with Indian tax by the state of the buyer's pin code: as a phone shows it, and as a desktop does. */
export function regionPrices(rows: PriceRow[], geo: GeoRestrictedData, state: string | undefined): Price[] {
  const row = rows.find(({ regionId }) => regionId === geo.regionId);
  const currency = geo.currency === 'USD' ? 'USD' : 'INR';
  const net = row && (currency === 'USD' ? row.usdValue : (row.value ?? row.price));
  if (net === undefined) return [];
  const rates = state === 'Maharashtra' ? [9, 9] : state ? [18] : [];
  return ROUNDINGS.map((tax) => {
    const amount = rates.reduce((sum, percent) => sum + tax(net, percent), net);
    return { amount: Math.round(amount * 100) / 100, currency };
  });
}

function discount({ amount, currency }: Price, { type, discount }: CouponRecord): number {
  const flat = isRupee(currency) ? discount.rupee : discount.dollar;
  return type === 1 ? (flat ?? 0) : Math.ceil(((discount.percent ?? 0) * amount) / 100);
}

/** The checkout asks for whole amounts after a coupon, and for nothing when less than one is left. */
export function afterCoupon(price: Price, coupon: CouponRecord): number {
  const rest = price.amount - discount(price, coupon);
  return rest < 1 ? 0 : Math.round(rest);
}

/** Only the summary with tax keeps fractions. */
export function regionAfterCoupon(price: Price, coupon: CouponRecord): number {
  return Math.max(0, Math.round((price.amount - discount(price, coupon)) * 100) / 100);
}

export function isUsable(coupon: CouponRecord, purchase: 'TVOD' | 'SVOD'): boolean {
  const { validity, purchaseType, noOfUse = 0, noOfTimesUsed = 0 } = coupon;
  if (validity && Date.parse(validity) <= Date.now()) return false;
  if (purchaseType.length === 1 && purchaseType[0] !== purchase) return false;
  return !noOfUse || noOfTimesUsed < noOfUse;
}
