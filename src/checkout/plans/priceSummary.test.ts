/*
 * Checks the tax, discount and total of a purchase under both roundings, and which of them reach
 * the order. The cases start from `bought`, a purchase of 499 rupees in Maharashtra, and override
 * only what they are about. `figures` flattens a summary into a list, so that one table row holds
 * the phone's and the desktop's expectations side by side.
 */
import { describe, expect, it } from 'vitest';
import type { CouponRecord } from '../../services/records';
import { priceRow } from '../../services/records/content';
import { priceSummary, ROUNDING, toGeoRestrictedData, type Purchase } from './priceSummary';

const coupon = (type: number, discount: CouponRecord['discount']): CouponRecord => ({
  _id: 'c',
  validity: '',
  purchaseType: [],
  type,
  discount,
});
/**
 * `value` is split off because it belongs inside the region. A `region` among the overrides
 * replaces the whole row, `value` included.
 */
const bought = ({ value = 499, ...more }: Partial<Purchase> & { value?: number } = {}): Purchase => ({
  region: { regionId: 'in', regionName: 'India', currency: 'INR', value, usdValue: 4.99 },
  currency: 'INR',
  area: 'Maharashtra',
  ...more,
});

/** Amount, both taxes, discount and total. */
function figures(purchase: Purchase, on: keyof typeof ROUNDING) {
  const { subTotal, cgst, sgst, discount, total } = priceSummary(purchase, ROUNDING[on])!;
  return [subTotal, cgst.amount, sgst.amount, discount, total];
}

describe('the price of a region', () => {
  // A percentage is taken from the taxed sum and rounded up: 10 % of 589 is 58.9, so 59 goes off
  // and 530 remains. For 0.25 at 18 %, the tax of 0.045 becomes 1 on phones and 0.05 on the
  // desktop.
  it.each([
    ['with both taxes', bought(), [499, 45, 45, 0, 589], [499, 44.91, 44.91, 0, 588.82]],
    ['in another state', bought({ area: 'another state' }), [499, 90, 0, 0, 589], [499, 89.82, 0, 0, 588.82]],
    ['without a state', bought({ area: 'no state' }), [499, 0, 0, 0, 499], [499, 0, 0, 0, 499]],
    ['with cents', bought({ value: 99.99, area: 'another state' }), [99.99, 18, 0, 0, 117.99], [99.99, 18, 0, 0, 117.99]],
    ['in dollars', bought({ currency: 'USD', area: 'another state' }), [4.99, 1, 0, 0, 5.99], [4.99, 0.9, 0, 0, 5.89]],
    ['10 % off', bought({ coupon: coupon(2, { percent: 10 }) }), [499, 45, 45, 59, 530], [499, 44.91, 44.91, 59, 529.82]],
    ['100 rupees off', bought({ coupon: coupon(1, { rupee: 100, dollar: 5 }) }), [499, 45, 45, 100, 489], [499, 44.91, 44.91, 100, 488.82]],
    ['more off than there is', bought({ coupon: coupon(1, { rupee: 900 }) }), [499, 45, 45, 900, 0], [499, 44.91, 44.91, 900, 0]],
    ['with half a cent of tax', bought({ value: 0.25, area: 'another state' }), [0.25, 1, 0, 0, 1.25], [0.25, 0.05, 0, 0, 0.3]],
  ])('%s', (_name, purchase, phone, desktop) => {
    expect(figures(purchase, 'phone')).toEqual(phone);
    expect(figures(purchase, 'desktop')).toEqual(desktop);
  });

  it('is none where the region has no amount in the currency', () => {
    const region = priceRow({ currency: 'INR', usdValue: 9 })!;
    expect(priceSummary(bought({ region }), ROUNDING.phone)).toBeUndefined();
    expect(priceSummary(bought({ region: priceRow({ value: 99 }), currency: 'USD' }), ROUNDING.phone)).toBeUndefined();
    // A `value` of 0 gives way to a `price` that is there.
    expect(priceSummary(bought({ region: { ...region, value: 0, price: 99 } }), ROUNDING.phone)?.subTotal).toBe(99);
    // With no `price` to turn to, 0 counts as an amount, not as a missing one, so a summary still
    // comes back.
    expect(priceSummary(bought({ region: { ...region, value: 0 } }), ROUNDING.phone)?.total).toBe(0);
  });

  it('goes into the order without taxes that there are none of', () => {
    const order = (purchase: Purchase) => toGeoRestrictedData(priceSummary(purchase, ROUNDING.phone)!, purchase, { zipCode: '411001' });
    expect(order(bought())).toMatchObject({
      total: 589,
      pincode: '411001',
      cgstAmount: 45,
      cgstPercent: 9,
      sgstAmount: 45,
      sgstPercent: 9,
    });
    // Here the whole 18 % sits in `cgst`; `sgst` is 0, and its keys are left out rather than sent
    // as zero.
    expect(order(bought({ area: 'another state' }))).not.toHaveProperty('sgstAmount');
    expect(order(bought({ area: 'no state' }))).not.toHaveProperty('cgstPercent');
  });
});
