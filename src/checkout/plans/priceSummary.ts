import type { BillingAddress, CouponRecord, GeoRestrictedData, PriceRow } from '../../services/records';

export type FlowCurrency = 'INR' | 'USD';

/** Where a pin code lies, as far as Indian tax asks. */
export type TaxArea = 'Maharashtra' | 'another state' | 'no state';

const RATES: Record<TaxArea, { cgst: number; sgst: number }> = {
  Maharashtra: { cgst: 9, sgst: 9 },
  'another state': { cgst: 18, sgst: 0 },
  'no state': { cgst: 0, sgst: 0 },
};

type TaxOf = (amount: number, percent: number) => number;

/** Phones ask for whole units of tax, upwards; the desktop for hundredths. */
export const ROUNDING: Record<'phone' | 'desktop', TaxOf> = {
  phone: (amount, percent) => Math.ceil((amount * percent) / 100),
  desktop: (amount, percent) => Math.round(amount * percent) / 100,
};

/** A sum of such amounts, without the dust of binary fractions. */
const toCents = (sum: number) => Math.round(sum * 100) / 100;

export interface Purchase {
  region: PriceRow;
  currency: FlowCurrency;
  area: TaxArea;
  coupon?: CouponRecord;
}

export interface PriceSummary {
  subTotal: number;
  cgst: { percent: number; amount: number };
  sgst: { percent: number; amount: number };
  discount: number;
  total: number;
}

/** What a region costs before tax; nothing where it has no price in the currency. Some carry their rupees as `price`. */
export function netPrice({ value, price, usdValue }: PriceRow, currency: FlowCurrency): number | undefined {
  const amount = currency === 'USD' ? usdValue : ((value || price) ?? value);
  return typeof amount === 'number' && Number.isFinite(amount) ? amount : undefined;
}

function discountOf({ type, discount = {} }: CouponRecord, amount: number, currency: FlowCurrency): number {
  if (type !== 1) return Math.ceil((amount * (discount.percent ?? 0)) / 100);
  return (currency === 'INR' ? discount.rupee : discount.dollar) ?? 0;
}

/** What a region costs with tax and coupon; nothing where it has no price in this currency. */
export function priceSummary({ region, currency, area, coupon }: Purchase, taxOf: TaxOf): PriceSummary | undefined {
  const subTotal = netPrice(region, currency);
  if (subTotal === undefined) return undefined;
  const tax = (percent: number) => ({ percent, amount: taxOf(subTotal, percent) });
  const [cgst, sgst] = [tax(RATES[area].cgst), tax(RATES[area].sgst)];
  const taxed = toCents(subTotal + cgst.amount + sgst.amount);
  const discount = coupon ? discountOf(coupon, taxed, currency) : 0;
  return { subTotal, cgst, sgst, discount, total: Math.max(0, toCents(taxed - discount)) };
}

/** The same for the order, which leaves out taxes that there are none of. */
export const toGeoRestrictedData = (
  { subTotal, cgst, sgst, total }: PriceSummary,
  { region, currency }: Purchase,
  billingAddress: BillingAddress,
): GeoRestrictedData => ({
  regionId: region.regionId,
  regionName: region.regionName,
  billingAddress,
  subTotal,
  currency,
  total,
  pincode: billingAddress.zipCode,
  ...(cgst.amount > 0 && { cgstAmount: cgst.amount, cgstPercent: cgst.percent }),
  ...(sgst.amount > 0 && { sgstAmount: sgst.amount, sgstPercent: sgst.percent }),
});
