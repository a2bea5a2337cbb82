/*
 * Checks by which ways an item is sold, at what rental price and what its purchase list holds. One
 * mocked object answers for every service key, and the viewer's currency sits in the shared
 * `place`, which has to be set before a rental is asked for.
 */
import { expect, it, vi } from 'vitest';
import type { ContentRecord, PriceRow } from '../../services/records';
import { PaymentUtility } from './PaymentUtility';

/**
 * Made by vi.hoisted because vi.mock is moved above the imports, so what its factory names must
 * exist by then.
 */
const place = vi.hoisted(() => ({ currency: 'INR' }));
vi.mock('../../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({ getCurrency: async () => place.currency, getVideoById: async () => undefined });
  },
}));

const item = (fields: Partial<ContentRecord>): ContentRecord => ({ _id: 'c1', title: 'Night Train', ...fields });
const row = (currency: string, value: number, country?: string): PriceRow => ({ currency, value, price: value, country });

// A gift keeps both of its ways of sale and is still not paid for, since `isVideoFree` is looked
// at before them. A base price of 0 counts as a rental only when a region has a price.
it.each([
  ['nothing', undefined, false, false, false],
  ['no package', item({ SVOD: true, packageIds: [] }), false, false, false],
  ['a package', item({ SVOD: true, packageIds: ['p1'] }), true, false, true],
  ['a free rental', item({ TVOD: { price: 0 } }), false, false, false],
  ['a price by region', item({ TVOD: { price: 0 }, geoTvodPayments: [row('INR', 9)] }), false, true, true],
  ['a gift', item({ SVOD: true, packageIds: ['p1'], TVOD: { price: 9 }, isVideoFree: true }), true, true, false],
])('%s is sold by subscription: %3$s, by rental, at all', async (_, content, bySubscription, byRental, isPaid) => {
  expect([PaymentUtility.isSVOD(content), PaymentUtility.isTVOD(content), await PaymentUtility.isContentPaid(content)]).toEqual([
    bySubscription,
    byRental,
    isPaid,
  ]);
});

// Without a row for INR the item keeps its own 99. For EUR the row of "Others" steps in, and 99
// INR remains if there is none. The last row has no `price`, so its 3 comes from `value`.
it.each([
  ['INR', [row('USD', 3)], { price: 99, currency: 'INR' }],
  ['INR', [row('USD', 3), row('INR', 79)], { price: 79, currency: 'INR' }],
  ['EUR', [row('INR', 79), row('USD', 3, 'Others')], { price: 3, currency: 'USD' }],
  ['EUR', [row('INR', 79)], { price: 99, currency: 'INR' }],
  ['USD', [{ currency: 'USD', value: 3 }], { price: 3, currency: 'USD' }],
])('a viewer who pays in %s rents by the right row', async (currency, tvodPayments, expected) => {
  place.currency = currency;
  // An empty `seasons` is truthy and would make this a series, but `type` is read first.
  const content = item({ type: 'album', seasons: [], TVOD: { price: 99, currency: 'INR' }, tvodPayments });
  expect(await PaymentUtility.getTvod(content)).toMatchObject({ _id: 'tvod', contentType: 'album', ...expected });
});

it('an item is bought by its packages and its rental, and one that is gone by nothing', async () => {
  const sold = async (fields: Partial<ContentRecord>) => (await PaymentUtility.getPurchaseList(item(fields))).map(({ _id }) => _id);
  expect(await sold({ packageIds: ['p1', 'p2'], TVOD: { price: 9 } })).toEqual(['p1', 'p2', 'tvod']);
  expect([await sold({ packageIds: ['p1'] }), await sold({})]).toEqual([['p1'], []]);
  // The mock finds no video for any id, so the answer is false before a purchase is looked up.
  expect(await PaymentUtility.isContentPurchasedByContentId('gone')).toBe(false);
});
