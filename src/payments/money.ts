import type { ContentRecord, OrderRecord } from '../services/records';

export interface Money {
  amount: number;
  currency: string;
}

/** What a gateway charges in: the buyer's own currency, as the order keeps it. */
export const paymentCurrency = (order: Pick<OrderRecord, 'products'> & { currency?: string }): string =>
  ((Array.isArray(order.products) && order.products[0]?.locationCurrency) || order.currency || 'INR').toUpperCase();

/** What is given for a title is given in its currency. */
export const donationCurrency = ({ locationCurrency, currency }: ContentRecord): string => locationCurrency || currency || 'INR';

function decimalsOf(currency: string): number {
  try {
    return new Intl.NumberFormat('en', { style: 'currency', currency }).resolvedOptions().maximumFractionDigits ?? 2;
  } catch {
    return 2;
  }
}

/** 4.35 rupees are 435 paise, and 500 yen are 500 yen. */
export const toMinorUnits = ({ amount, currency }: Money): number => Math.round(amount * 10 ** decimalsOf(currency));

export const isSameMoney = (one: Money, other: Money): boolean =>
  one.currency.toUpperCase() === other.currency.toUpperCase() && toMinorUnits(one) === toMinorUnits(other);

/** "INR 499": codes are never mistaken for another country's, as the many kinds of "$" are. */
export const moneyText = ({ amount, currency }: Money): string => `${currency} ${amount}`;
