/*
 * Pins the price arithmetic of packages, rentals, regions and coupons to worked figures. The
 * `coupon` helper fills in a whole record, by default ten percent off, so that a case names just
 * the fields it is about. Some expectations depend on the order in which the price functions look
 * for a row, others on the way they round.
 */
import { describe, expect, it } from 'vitest';
import type { CouponRecord } from '../../src/services/records';
import { afterCoupon, isUsable, packagePrice, regionAfterCoupon, regionPrices, rentalPrice } from './prices';

const coupon = (values: Partial<CouponRecord>): CouponRecord => ({
  _id: 'c',
  validity: '',
  purchaseType: [],
  type: 2,
  discount: { rupee: 100, dollar: 5, percent: 10 },
  ...values,
});

describe('prices', () => {
  it('takes the row of the buyer, else the one for others, else the base price', () => {
    const item = { _id: 'p', name: '', validity: 30, price: 500, currency: 'INR', status: 1 };
    const payments = [
      { currency: 'inr', value: 499 },
      { currency: 'USD', value: 7, country: 'Others' },
    ];
    expect(packagePrice({ ...item, payments }, 'INR')).toEqual({ amount: 499, currency: 'inr' });
    expect(packagePrice({ ...item, payments }, 'GBP')).toEqual({ amount: 7, currency: 'USD' });
    expect(packagePrice(item, 'GBP')).toEqual({ amount: 500, currency: 'INR' });
    // Once a package has price rows, its base price of 500 no longer counts: without a fitting row
    // there is no price.
    expect(packagePrice({ ...item, payments: payments.slice(0, 1) }, 'GBP')).toBeUndefined();
    const title = { _id: 't', title: '', TVOD: { price: 99, currency: 'INR' }, tvodPayments: payments.slice(1) };
    // Rupee buyers skip the row for others in a rental and get the title's own price, 99.
    expect(rentalPrice(title, 'INR')).toEqual({ amount: 99, currency: 'INR' });
    expect(rentalPrice(title, 'EUR')).toEqual({ amount: 7, currency: 'USD' });
  });

  // 10 percent of 499 is 49.9, rounded up to 50, which leaves 449. A flat 5 off 9.99 leaves 4.99,
  // which the checkout rounds to 5.
  it.each([
    [499, 'INR', coupon({}), 449],
    [499, 'inr', coupon({ type: 1 }), 399],
    [9.99, 'USD', coupon({ type: 1 }), 5],
    [50, 'INR', coupon({ type: 1 }), 0],
    [100, 'INR', coupon({ discount: { percent: 7 } }), 93],
  ])('takes a coupon off %d %s', (amount, currency, given, expected) => {
    expect(afterCoupon({ amount, currency }, given)).toBe(expected);
  });

  // 499 with 18 percent gives 89.82 of tax: 90 rounded up, hence 589, or 588.82 in hundredths.
  // Maharashtra adds 9 percent twice, each part rounded by itself.
  it.each([
    ['Maharashtra', 'INR', [589, 588.82]],
    ['Kerala', 'INR', [589, 588.82]],
    [undefined, 'INR', [499, 499]],
    ['Kerala', 'USD', [5.99, 5.89]],
  ])('adds the tax of %s in %s', (state, currency, amounts) => {
    const rows = [{ regionId: 'r', currency: 'INR', value: 499, usdValue: 4.99 }];
    const prices = regionPrices(rows, { regionId: 'r', currency }, state);
    expect(prices.map(({ amount }) => amount)).toEqual(amounts);
    expect(regionAfterCoupon(prices[0]!, coupon({}))).toBeCloseTo(amounts[0]! - Math.ceil(amounts[0]! / 10));
  });

  it('knows a spent, an old and a misplaced coupon', () => {
    expect(isUsable(coupon({ noOfUse: 5, noOfTimesUsed: 4 }), 'SVOD')).toBe(true);
    expect(isUsable(coupon({ noOfUse: 5, noOfTimesUsed: 5 }), 'SVOD')).toBe(false);
    // A coupon that ends at this very moment is already over.
    expect(isUsable(coupon({ validity: new Date().toISOString() }), 'SVOD')).toBe(false);
    expect(isUsable(coupon({ purchaseType: ['TVOD'] }), 'SVOD')).toBe(false);
    expect(isUsable(coupon({ purchaseType: ['TVOD', 'SVOD'] }), 'SVOD')).toBe(true);
  });
});
