/*
 * Checks the rules that a payment rests on, mostly as tables of input and expected result: which
 * price row applies, how amounts are rounded and compared, when a coupon counts, which gateway
 * takes the money, which page ends a payment and how a package renews itself. Nearly all of it
 * calls plain functions. Only getCoupon asks a back end, which is replaced by a single shared
 * answer.
 */
import { describe, expect, it, vi } from 'vitest';
import type { CouponRecord } from '../services/records';
import { coupon as readCoupon, packageRecord } from '../services/records/orders';
import { chooseGateway } from './chooseGateway';
import { getCoupon, getDiscountPrice } from './coupons';
import { determineAutoPayPeriodAndInterval } from './gateways/razorpay';
import { readResultPage } from './gateways/readResultPage';
import { donationCurrency, isSameMoney, paymentCurrency, toMinorUnits } from './money';
import { getValidity } from './options';
import { getPriceDetails } from './prices';

/**
 * What the faked back end answers for whatever coupon name it is asked; each coupon case sets it
 * before the call.
 */
const found = vi.hoisted(() => ({ coupon: undefined as unknown }));
vi.mock('../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({ getCouponByName: async () => found.coupon });
  },
}));

/**
 * Valid as it stands: no end date, no limit on use and no restriction to a kind of purchase. As
 * type 2 it takes 10 percent off; the cases with type 1 take off the fixed 100 rupees or 5 dollars
 * instead.
 */
const coupon = (values: Partial<CouponRecord>): CouponRecord => ({
  _id: 'c',
  validity: '',
  purchaseType: [],
  type: 2,
  discount: { rupee: 100, dollar: 5, percent: 10 },
  ...values,
});

describe('a price', () => {
  // Two rows fit a buyer with INR, as case does not matter, and the later one wins. The row for
  // "Others" serves currencies without a row of their own, such as GBP.
  const rows = [
    { currency: 'INR', value: 9 },
    { currency: 'inr', value: 499 },
    { currency: 'USD', value: 7, country: 'Others' },
  ];
  const item = { _id: 'p', price: 300, currency: 'INR' };
  // An amount of 0 is a price and gives "INR 0", while a missing one gives an empty text, which
  // keeps the thing from being sold for nothing. The id 'tvod' makes getPriceDetails skip the rows
  // and take the item's own 300.
  it.each([
    ['the last row of the buyer', { ...item, payments: rows }, 'INR', 'inr 499'],
    ['the row for others', { ...item, payments: rows }, 'GBP', 'USD 7'],
    ['none without any row', { ...item, payments: rows.slice(0, 2) }, 'GBP', ''],
    ['the base price without rows', item, 'GBP', 'INR 300'],
    ['what a row calls its price', { ...item, payments: [{ currency: 'INR', price: 50 }] }, 'INR', 'INR 50'],
    ['nothing, which is a price', { ...item, payments: [{ currency: 'INR', value: 0 }] }, 'INR', 'INR 0'],
    ['not 0 for a row without an amount', { ...item, payments: [{ currency: 'INR', value: null }] }, 'INR', ''],
    ['not 0 for a package without one', { _id: 'p', price: 'soon' }, 'INR', ''],
    ["a rental's own, whatever its regions cost", { ...item, _id: 'tvod', payments: rows }, 'INR', 'INR 300'],
  ])('is %s', (_what, given, currency, expected) => {
    expect(getPriceDetails(packageRecord(given)!, currency).priceString).toBe(expected);
  });

  // 4.35 × 100 is 434.99999999999994 in binary fractions, so cutting off the decimals would lose a
  // unit. The yen has no smaller unit, the Kuwaiti dinar has three decimals, and a name that is no
  // currency code is treated as having two.
  it.each([
    [4.35, 'INR', 435],
    [499, 'inr', 49900],
    [500, 'JPY', 500],
    [1.5, 'KWD', 1500],
    [5, 'credits', 500],
  ])('of %s %s is %s in the smallest unit', (amount, currency, expected) => {
    expect(toMinorUnits({ amount, currency })).toBe(expected);
  });

  it('is paid in the currency of the order', () => {
    // The currency of the product goes before that of the order, and comes back in capitals.
    expect(paymentCurrency({ products: [{ locationCurrency: 'usd' }], currency: 'INR' })).toBe('USD');
    // Here products is a single object instead of a list; it must not throw, and the order's own
    // currency is used.
    expect(paymentCurrency({ products: { _id: 'c' } as never, currency: 'EUR' })).toBe('EUR');
    expect(paymentCurrency({})).toBe('INR');
    expect(donationCurrency({ _id: 'f', title: '', locationCurrency: 'USD', currency: 'INR' })).toBe('USD');
    // Neither the case of the currency nor a difference of 0.001 makes it other money.
    expect(isSameMoney({ amount: 499, currency: 'inr' }, { amount: 499.001, currency: 'INR' })).toBe(true);
    expect(isSameMoney({ amount: 9, currency: 'USD' }, { amount: 9, currency: 'INR' })).toBe(false);
  });
});

describe('a coupon', () => {
  const rental = { videoDetails: { _id: 'v', title: '' } };
  const past = new Date(Date.now() - 1).toISOString();
  // An option without videoDetails counts as a package. An empty purchaseType admits it, a list
  // has to name its kind, and a missing list admits nothing. The limit is reached when the uses
  // equal noOfUse: 4 of 5 still leaves one.
  it.each([
    ['an old one', { validity: past }, {}, false],
    ['one whose date is none', { validity: 'soon' }, {}, true],
    ['one for packages', { purchaseType: ['SVOD'] }, {}, true],
    ['one for packages on a rental', { purchaseType: ['SVOD'] }, rental, false],
    ['one for both', { purchaseType: ['SVOD', 'TVOD'] }, rental, true],
    ['its last use', { noOfUse: 5, noOfTimesUsed: 4 }, {}, true],
    ['one that is used up', { noOfUse: 5, noOfTimesUsed: 5 }, {}, false],
    ['one for something else', { purchaseType: ['AVOD'] }, {}, false],
    ['a damaged one', { purchaseType: undefined }, {}, false],
  ] as [string, Partial<CouponRecord>, object, boolean][])('%s', async (_what, values, option, counts) => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    found.coupon = readCoupon(coupon(values));
    expect(Boolean(await getCoupon('CODE', option))).toBe(counts);
  });

  // Neither plain rounding down nor rounding to the nearest would pass: 995 less 10 percent is
  // 895.5 and must give 895, 9.99 less 5 is 4.99 and must give 5, and 100.6 less 100 is 0.6 and
  // must give 0. A discount above the price leaves 0, not a negative amount.
  it.each([
    [499, 'INR', {}, '449'],
    [995, 'INR', {}, '895'],
    [499, 'inr', { type: 1 }, '399'],
    [9.99, 'USD', { type: 1 }, '5'],
    [50, 'INR', { type: 1 }, '0'],
    [101, 'INR', { type: 1 }, '1'],
    [100.6, 'INR', { type: 1 }, '0'],
    // In binary fractions 0.07 × 100 is a little more than 7.
    [100, 'INR', { discount: { percent: 7 } }, '93'],
  ])('leaves of %s %s', (value, currency, values, expected) => {
    expect(getDiscountPrice(coupon(values), { value, currency })).toBe(expected);
  });
});

// The dots separate days, hours and minutes, so '36500.2' is no decimal fraction: the 2 means two
// hours. From 36500 days the text says "Lifetime" instead of a number.
it.each([
  [30, '30 Days'],
  [36500, 'Lifetime'],
  ['36500.2', 'Lifetime 2 Hours'],
  ['0.5.30', '5 Hours 30 Mins.'],
  [0, ''],
  [undefined, ''],
])('a rental for %s lasts "%s"', (validity, expected) => {
  expect(getValidity(validity)).toBe(expected);
});

// A product id only counts on its own platform: the Android id changes nothing on the web or on
// iOS. A gateway named in a price row goes before the configured one, but only for a buyer with
// that row's currency, hence Stripe for EUR. PhonePe is not chosen for USD.
it.each([
  ['android', 'INR', 'RazorPay', { productIdAndroid: 'x' }, 'Store'],
  ['web', 'INR', 'RazorPay', { productIdAndroid: 'x' }, 'Razorpay'],
  ['ios', 'INR', 'razorpay', { productIdAndroid: 'x' }, undefined],
  ['ios', 'USD', 'razorpay', { productIdIos: 'x' }, 'Store'],
  ['android', 'INR', 'phonepe', {}, 'PhonePe'],
  ['android', 'USD', 'phonepe', {}, undefined],
  ['web', 'USD', 'stripe', { payments: [{ currency: 'USD', value: 1, gateway: 'Tangerine' }] }, 'Tangerine'],
  ['web', 'EUR', 'stripe', { payments: [{ currency: 'USD', value: 1, gateway: 'Tangerine' }] }, 'Stripe'],
  ['web', 'INR', undefined, {}, undefined],
] as const)('on %s, %s goes with %s to %5$s', (platform, currency, name, item, expected) => {
  const configuration = { gatewayName: name, internationalGatewayName: name };
  expect(chooseGateway({ platform, currency, item: item as object, configuration })).toBe(expected);
  // Whoever is given money has a gateway of their own.
  for (const [gateway, taker] of [
    ['Stripe', 'Stripe'],
    ['Another', 'Razorpay'],
  ]) {
    // A receiver's own gateway decides, whatever the platform, currency and configuration of the
    // row; a name that is not known here leads to Razorpay.
    expect(chooseGateway({ platform, currency, item: {}, configuration, receiver: { gateway } })).toBe(taker);
  }
});

// Both the host and the path have to fit. The name of a result page inside a query, or on another
// host, must not end the payment.
it.each([
  ['https://back.end/pay/successfulPayment?x=1', 'paid'],
  ['https://back.end/pay/failedPayment', 'refused'],
  ['https://back.end/pay/step2?next=/successfulPayment', undefined],
  ['https://bank.example/successfulPayment', undefined],
  ['about:blank', undefined],
])('the page %s ends a payment: %s', (address, result) => {
  expect(readResultPage(address, 'https://back.end/api/payment')?.result).toBe(result);
});

// Each row adds up to about thirty years: 360 single months, 180 times two months, 24 times five
// quarters, 30 years, or 1565 × 7 = 10955 days. One day over 30 already takes an interval of two
// months.
it.each([
  [30, 'monthly', 1, 360],
  [31, 'monthly', 2, 180],
  [364, 'quarterly', 5, 24],
  [365, 'yearly', 1, 30],
  [undefined, 'daily', 7, 1565],
])('a package of %s days renews itself %s', (validity, period, interval, total_count) => {
  expect(determineAutoPayPeriodAndInterval(validity)).toEqual({ period, interval, total_count });
});
