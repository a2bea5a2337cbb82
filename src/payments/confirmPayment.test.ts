/*
 * Puts kept payments to verdictOn while a scripted back end answers, and checks the verdict and,
 * in several cases, which requests were sent and in what order. Answers are listed by method and
 * path, a number being a failing status. The module under test remembers settled orders from one
 * case to the next, so each order that gets paid needs an id of its own.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { verdictOn } from './confirmPayment';
import type { KeptPayment } from './keptPayments';

// Without adapters no gateway gives a verdict, so the order alone decides.
vi.mock('./gateways', () => ({ GATEWAYS: {} }));
vi.mock('./announcePurchase', () => ({ announcePurchase: async () => undefined }));

const contribution = (orderId: string, state: KeptPayment['state']) =>
  ({ orderId, state, kind: 'contribution', userId: 'asha' }) as KeptPayment;

const GIVE = 'POST ott/users/asha/packages';
const LATER = new Date(Date.now() + 86400000).toISOString();
/**
 * The table below spells out free1 and free2, so its first two rows have to be the first to count.
 */
let count = 0;

beforeEach(() => beSignedIn('asha'));

it.each(['left', 'taken'] as const)('calls a contribution paid only after the gateway has: %s', async (state) => {
  const sent = await answerWith({ 'GET temple/orders/o1': { _id: 'o1', status: 'initial' }, 'PUT temple/orders/o1': 400 });
  expect(await verdictOn(contribution('o1', state))).toBeUndefined();
  // The failed PUT does not keep the order from being read, and "initial" then decides nothing.
  expect(sent.map(({ name }) => name)).toEqual([...(state === 'taken' ? ['PUT temple/orders/o1'] : []), 'GET temple/orders/o1']);
});

it('believes an order that says no more than that it is paid', async () => {
  await answerWith({ 'GET temple/orders/o2': { _id: 'o2', status: 'payment_verified' } });
  expect(await verdictOn(contribution('o2', 'taken'))).toBe('paid');
});

// A refusal counts once ten seconds have passed since the payment's time: 60000 ms is beyond
// SECOND_TRY, 0 ms is not. With a productId, ask returns before it reads the order.
it.each<[string, Partial<KeptPayment>, string | undefined]>([
  ['a minute after a gateway has taken it', { time: Date.now() - 60000 }, 'refused'],
  ['at once, which may be about a first card', { time: Date.now() }, undefined],
  ['for what a store has sold, which is handed in again', { time: 0, productId: 'gold' }, undefined],
])('a payment whose order the back end has ended %s', async (_when, more, verdict) => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  await answerWith({ 'GET orders/o3': { _id: 'o3', status: 'failed' } });
  expect(await verdictOn({ ...contribution('o3', 'taken'), kind: 'purchase', ...more })).toBe(verdict);
});

const IN_INDIA = [{ _id: 'gold', days: 30, geoRestrictedData: { regionId: 'in' } }];
// The last column holds the writes expected, in order. Only an order still "initial" is confirmed
// and has its coupon counted; a paid one lacks at most its package. Holding silver, or gold for
// "us", does not stand for gold in "in". An order with a type gets no package.
it.each<[string, object, object[], string[]]>([
  ['before the back end had confirmed it', { status: 'initial' }, [], ['PUT orders/free1', 'PUT coupons/all/useCoupon', GIVE]],
  [
    'before anybody had looked at it, and needs no coupon',
    { status: 'initial', products: [{ _id: 'gold', days: 30 }] },
    [],
    ['PUT orders/free2', GIVE],
  ],
  ['before it had its package', { status: 'payment_verified' }, [{ pkgId: 'silver', expiresAt: LATER }], [GIVE]],
  ['before its buyer was thanked', { status: 'payment_verified' }, [{ pkgId: 'gold', expiresAt: LATER }], []],
  [
    'before it had the region of a plan',
    { status: 'payment_verified', products: IN_INDIA },
    [{ pkgId: 'gold', regionId: 'us', expiresAt: LATER }],
    [GIVE],
  ],
  [
    'before the buyer of a region was thanked',
    { status: 'payment_verified', products: IN_INDIA },
    [{ pkgId: 'gold', regionId: 'in', expiresAt: LATER }],
    [],
  ],
  ['and buys a film', { status: 'payment_verified', type: 'ppv' }, [], []],
])('an order that owes nothing, whose page was closed %s, is finished afterwards', async (_when, more, packages, expected) => {
  const orderId = `free${(count += 1)}`;
  const products = [{ _id: 'gold', days: 30, coupon: { _id: 'all', purchaseType: [] } }];
  const sent = await answerWith({
    [`GET orders/${orderId}`]: { _id: orderId, hrId: orderId, amount: 0, products, ...more },
    [`PUT orders/${orderId}`]: { status: 'payment_verified' },
    'GET ott/users/asha/packages': [{ packages }],
  });
  // The amount of 0 leads ask to finishFree.
  expect(await verdictOn({ ...contribution(orderId, 'taken'), kind: 'purchase', amount: 0 })).toBe('paid');
  expect(sent.map(({ name }) => name).filter((name) => !name.startsWith('GET'))).toEqual(expected);
});

it.each([
  ['is over when the back end refuses it: its coupon was used up meanwhile, say', 400, 'refused'],
  ['waits while the back end is in trouble', 500, undefined],
])('an order that owes nothing, and whose page was closed, %s', async (_what, answer, verdict) => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  const orderId = `free${(count += 1)}`;
  // After either failure the order is read again and is still "initial", so the kind of failure
  // alone decides: 400 ends it, 500 leaves it open.
  const sent = await answerWith({
    [`GET orders/${orderId}`]: { _id: orderId, hrId: orderId, amount: 0, status: 'initial', products: [{ _id: 'gold', days: 30 }] },
    [`PUT orders/${orderId}`]: answer,
  });
  expect(await verdictOn({ ...contribution(orderId, 'taken'), kind: 'purchase', amount: 0 })).toBe(verdict);
  expect(sent.map(({ name }) => name)).not.toContain(GIVE);
});
