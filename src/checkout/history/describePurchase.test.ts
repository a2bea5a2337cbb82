/*
 * Checks how an order becomes an entry of the history, without a screen. `order` and `rental`
 * build orders that a case changes in part, and `describeAfter` describes one as it looks a number
 * of days after it was bought. The tests of end times go through `endOf` alone, and the last one
 * reads the packages on offer from a canned back end.
 */
import type { ListedOrder } from '../../services/records';
import { describe, expect, it } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { describePurchase, endOf, type PurchaseContext } from './describePurchase';
import { offeredPackages } from './queries';

const bought = '2030-03-01T10:00:00.000Z';
const gold = { _id: 'gold', name: 'Gold', status: 1 };
const film = { _id: 'f', title: 'The Salt Road', TVOD: { price: 99, validity: '2' } };
/**
 * A package of 30 days, paid at once. `values` comes last and replaces whole fields: a case that
 * gives `products` loses the gold one.
 */
const order = (values: Partial<ListedOrder> = {}): ListedOrder => ({
  _id: 'o',
  hrId: 'ORD-1',
  status: 'payment_verified',
  amount: 499,
  currency: 'INR',
  products: [{ _id: 'gold', name: 'Gold', validity: '30', currency: 'INR' }],
  createdAt: bought,
  updatedAt: bought,
  ...values,
});
/**
 * The product here has a currency and no id; what was rented stands in `videoDetails`, with its 2
 * days.
 */
const rental = (values: Partial<ListedOrder> = {}) =>
  order({ type: 'ppv-credit', products: [{ currency: 'INR' }], videoDetails: film as ListedOrder['videoDetails'], ...values });

/**
 * `days` moves the clock, not the order: 1 falls within the 30 days of gold, 31 after them. `more`
 * can add the packages on offer, those held and the orders waiting.
 */
const describeAfter = (days: number, given: ListedOrder, more: Partial<PurchaseContext> = {}) =>
  describePurchase(given, { appName: 'Verandah', symbolOf: () => '₹', now: Date.parse(bought) + days * 86400000, ...more });

// Bought in winter, at 11 o'clock in Berlin. Summer time begins there on 31 March.
it.each([
  ['29', '2030-03-30T10:00:00.000Z'],
  ['30', '2030-03-31T09:00:00.000Z'],
  ['30.12', '2030-03-31T21:00:00.000Z'],
  ['0.0.90', '2030-03-01T11:30:00.000Z'],
  ['', bought],
])('a package with the validity "%s" ends at the same time of day: %s', (validity, end) => {
  // 29 days keep 10:00 UTC. 30 days cross into summer time, where 11 o'clock is 09:00 UTC. "30.12"
  // adds 12 hours to that, "0.0.90" is 90 minutes, and an empty validity ends at the moment of
  // purchase.
  expect(endOf(order(), validity).toISOString()).toBe(end);
});

it('it runs from when it was paid, not ordered', () => {
  // `updatedAt` is still 1 March and wins over `createdAt`, so one day ends on 2 March and not on
  // 2 February.
  expect(endOf(order({ createdAt: '2030-02-01T10:00:00.000Z' }), 1).toISOString()).toBe('2030-03-02T10:00:00.000Z');
});

describe('a purchase', () => {
  // Each row gives the days since the purchase, the order, and the fields that matter; the others
  // aren't compared. The `details` of the donation are a plain array, so their number counts too:
  // the type and the date, with no "Valid Upto".
  it.each([
    ['a running package', 1, order(), { status: 'purchased', title: 'Gold', opens: { package: 'gold' }, renews: undefined }],
    ['one that has ended', 31, order(), { status: 'expired', validUpto: undefined, renews: 'gold' }],
    [
      'one that was not paid',
      31,
      order({ status: 'initial' }),
      { status: 'failed', renews: undefined, details: expect.arrayContaining([{ label: 'Valid Upto', value: '---' }]) },
    ],
    ['one that is being confirmed', 1, order({ _id: 'late', status: 'initial' }), { status: 'waiting', validUpto: undefined }],
    ['one that was refused meanwhile', 1, order({ _id: 'late', status: 'failed' }), { status: 'failed' }],
    [
      'one of a region',
      1,
      order({ products: [{ _id: 'w', name: 'World', validity: '9', geoRestrictedData: { regionName: 'India' } }] }),
      { title: 'World (India)' },
    ],
    [
      'a rented series',
      1,
      rental({ contentType: 'series' }),
      { details: expect.arrayContaining([{ label: 'Content Type', value: 'Series' }]) },
    ],
    ['a rental', 1, rental(), { status: 'purchased', title: film.title, opens: { title: film } }],
    [
      'one that does not say for how long: a day',
      0.5,
      rental({ videoDetails: { ...film, TVOD: undefined } as never }),
      { status: 'purchased' },
    ],
    ['a rental that has ended', 3, rental(), { status: 'expired', renews: undefined }],
    [
      'a rental for ever',
      99,
      rental({ videoDetails: { ...film, TVOD: { price: 9, validity: 36500 } } as never }),
      { validUpto: 'Lifetime' },
    ],
    ['a rental whose film has left', 1, rental({ videoDetails: undefined }), { isRemoved: true, opens: undefined }],
    ['an audio rental', 1, rental({ videoDetails: { ...film, isAudio: true } as never }), { isRemoved: false, opens: undefined }],
    [
      'a donation',
      99,
      order({ type: 'donation' }),
      { status: 'purchased', title: 'Donation', opens: undefined, details: [{}, { label: 'Donated At' }] },
    ],
    [
      'an amount that only the gateway tells',
      1,
      order({ amount: undefined, transaction: { callbackResponse: { amount: 12 } } }),
      { amount: '₹ 12' },
    ],
  ])('%s', (_name, days, given, expected) => {
    // 'late' is waiting in every row, but that changes just an order with this id that is still
    // 'initial'; one that was refused stays failed.
    expect(describeAfter(days, given, { waiting: new Set(['late']) })).toMatchObject(expected);
  });

  it('counts as withdrawn only when it is known what is on offer', () => {
    // The same ended package under growing knowledge: with nothing known it isn't withdrawn, on
    // offer it can be renewed, already held it can't. The last check is of a running one: missing
    // from the offer, it loses its date and its link as well.
    expect(describeAfter(31, order()).isRemoved).toBe(false);
    expect(describeAfter(31, order(), { offered: new Set(['gold']) }).renews).toBe('gold');
    expect(describeAfter(31, order(), { offered: new Set(['gold']), held: new Set(['gold']) }).renews).toBeUndefined();
    expect(describeAfter(1, order(), { offered: new Set(['silver']) })).toMatchObject({
      isRemoved: true,
      validUpto: undefined,
      opens: undefined,
      renews: undefined,
    });
  });
});

it('a package that was withdrawn is not bought again, and no answer withdraws them all', async () => {
  await answerWith({ 'GET packages': [gold, { ...gold, _id: 'old', status: 0 }] });
  // Status 0 keeps 'old' out, although the back end lists it.
  expect([...(await offeredPackages.read())!]).toEqual(['gold']);
  await answerWith({ 'GET packages': [] });
  // An empty answer has to fail. As an empty set it would count every package as withdrawn.
  await expect(offeredPackages.read()).rejects.toThrow();
});
