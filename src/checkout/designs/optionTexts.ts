import type { AppliedCoupon } from '../../payments/coupons';
import { moneyText } from '../../payments/money';
import { moneyOf } from '../../payments/prices';
import { isRental, type PurchaseOption } from '../../payments/PurchaseOption';
import { currencySymbol } from '../../services/currencySymbols';
import type { ContentRecord } from '../../services/records';

/** In place of a price that nobody has set for the viewer's country. */
export const NOT_SOLD = 'Not available';

const LONGEST_TITLE = 25;
const cut = (text: string) => (text.length > LONGEST_TITLE ? `${text.slice(0, LONGEST_TITLE)}...` : text);

/** "Gold | 30Days": what an option is called, and how long it lasts. */
export function getTitle(option: PurchaseOption, content: ContentRecord | undefined, days: string): string {
  const named = option as { name?: string; title?: string; days?: number; validity?: string | number };
  const name = named.name || named.title || cut(content?.title ?? '');
  const length = named.days || named.validity;
  return length ? `${name} | ${length}${isRental(option) ? '' : days || 'Days'}` : name;
}

/** What an option is called in a list. */
export const nameOf = (option: PurchaseOption): string => (isRental(option) ? 'TVOD' : option.name);

export const validityOf = (option: PurchaseOption): string =>
  `Validity : ${isRental(option) ? option.validity || 'N/A' : `${option.validity || option.days || 'N/A'} Days`}`;

export const headingOf = (option: PurchaseOption): string => (isRental(option) ? 'Rent it now' : 'Subscribe to Watch');

/** "INR 449", after the coupon; nothing while the option has no price. */
export function priceText({ priceDetails }: PurchaseOption, coupon?: AppliedCoupon): string {
  const money = moneyOf(priceDetails);
  return money ? moneyText({ ...money, amount: coupon ? Number(coupon.couponDiscount) : money.amount }) : '';
}

/** "₹ 499". */
export function markedPrice({ priceDetails }: PurchaseOption): string {
  const { currency = '', value } = priceDetails;
  return value === undefined ? NOT_SOLD : `${currencySymbol(currency) ?? currency} ${value}`;
}
