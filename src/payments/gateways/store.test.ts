/*
 * Tests the store gateway against a fake phone store and a faked back end. `shop` is the state
 * they share: a test sets what the store holds and how the next sale ends, and the mock logs
 * purchases and finishes in `steps`. Tokens from `purchaseToken` link a held purchase to its
 * order, which decides whether it may be used for the payment at hand.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../../tests/unit/backEnd';
import type { StorePurchase, StoreSale } from '../../platform/storeBilling/contract';
import { order as readOrder } from '../../services/records/orders';
import { keptPayments, type KeptPayment } from '../keptPayments';
import type { DuePayment, GatewayEnd, Stage } from './GatewayAdapter';
import { purchaseToken } from './purchaseToken';
import { store } from './store';

/** The phone's store: what it has sold and not heard of since, what it says to the next buyer, and what it was asked. */
const shop = vi.hoisted(() => ({ held: [] as StorePurchase[], sale: 'closed' as StoreSale, steps: [] as string[] }));
// Vitest moves this call above the imports, which is why `shop` is created with `vi.hoisted`.
vi.mock('../../platform/storeBilling', () => ({
  storeBilling: {
    // Logs the request first, then gives whatever sale the test has set by the time of the call.
    buy: async (productId: string) => (shop.steps.push(`buy ${productId}`), shop.sale),
    unfinished: async () => shop.held,
    finish: async ({ transactionId }: StorePurchase) => void shop.steps.push(`finish ${transactionId}`),
  },
}));

const CHECK = 'POST payment/in-app-purchase/verify-purchase';
const order = readOrder({ _id: 'o1', hrId: 'ORD-1', amount: 99, status: 'initial', receiverId: 'app' })!;
const payment = { order, item: { _id: 'gold' }, isContribution: false, amount: 99, currency: 'INR', user: null } as unknown as DuePayment;
/**
 * The default token matches no order, as with a purchase whose origin this phone cannot tell.
 */
const bought = (transactionId: string, token = 'of nobody here'): StorePurchase => ({ productId: 'gold', transactionId, token });

const sell = async (): Promise<GatewayEnd> =>
  store.open({ productId: 'gold', token: await purchaseToken('o1') }, payment, { signal: new AbortController().signal } as Stage);

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  // The object is refilled and not replaced, because the mock holds on to this very one.
  Object.assign(shop, { held: [], sale: 'closed', steps: [] });
  await beSignedIn('asha');
});

const OCCUPIED = { result: 'refused', reason: expect.stringContaining('has to be finished first') };
const paidBy = (transactionId: string) => ({ result: 'paid', proof: { purchase: { transactionId } } });

// The last column says whether the store is asked to sell. It is not when a held purchase carries
// this order's token: that one is taken as paid, and the buyer isn't charged twice. An occupied
// store is asked, and then the held purchase counts only if it is for the same product, has a
// transaction and passes the back end's check.
it.each<[string, { sale?: StoreSale; held?: StorePurchase; isOurs?: boolean; answer?: unknown }, object, boolean]>([
  ['sells', { sale: bought('t1') }, paidBy('t1'), true],
  ['is left', { sale: 'closed' }, { result: 'closed' }, true],
  ['has to ask a parent', { sale: { approval: Promise.resolve() } }, { result: 'awaited' }, true],
  ['has sold this order before', { held: bought('t0'), isOurs: true }, paidBy('t0'), false],
  ['keeps what it has sold before the app was installed anew', { sale: 'occupied', held: bought('t0'), answer: {} }, paidBy('t0'), true],
  ['keeps what it has sold to somebody else', { sale: 'occupied', held: bought('t0'), answer: 400 }, OCCUPIED, true],
  [
    'keeps something else that it has sold',
    { sale: 'occupied', held: { ...bought('t0'), productId: 'silver' }, answer: {} },
    OCCUPIED,
    true,
  ],
  ['keeps what has not been paid', { sale: 'occupied', held: { productId: 'gold' }, answer: {} }, OCCUPIED, true],
])('a store that %s', async (_what, { sale, held, isOurs, answer = 500 }, end, isAsked) => {
  // Cases that name no answer get a 500, so their ends cannot rest on a check that succeeded.
  await answerWith({ [CHECK]: answer });
  if (sale) shop.sale = sale;
  if (held) shop.held = [isOurs ? { ...held, token: await purchaseToken('o1') } : held];
  expect(await sell()).toMatchObject(end);
  expect(shop.steps).toEqual(isAsked ? ['buy gold'] : []);
});

it('what was sold for another order on this phone is not taken for this one', async () => {
  // The kept payment for "o0" makes the token below recognisable as another order's, so the
  // purchase is turned down without a question to the back end.
  await keptPayments.keep({ orderId: 'o0', state: 'taken', time: Date.now(), kind: 'purchase', userId: 'asha' } as KeptPayment);
  Object.assign(shop, { sale: 'occupied', held: [bought('t0', await purchaseToken('o0'))] });
  const sent = await answerWith({ [CHECK]: {} });
  expect(await sell()).toMatchObject(OCCUPIED);
  expect(sent).toEqual([]);
});

// Success is a yes and a 400 a no, but a 500 settles nothing and the payment stays open.
it.each([
  [{}, 'paid'],
  [400, 'refused'],
  [500, undefined],
])('an app that was closed hands in what the store still keeps for its order: %j means "%s"', async (answer, verdict) => {
  const token = await purchaseToken('o1');
  const kept = { orderId: 'o1', proof: store.proof!({ productId: 'gold', token }, payment) } as KeptPayment;
  const sent = await answerWith({ [CHECK]: answer });
  // As long as the store holds no purchase for the order, there is nothing to hand in: no verdict,
  // and no request.
  expect([await store.verdictOn!(kept), sent]).toEqual([undefined, []]);

  // The purchase with the foreign token comes first, so picking by position or product alone would
  // send the wrong transaction.
  shop.held = [bought('another'), bought('t1', token)];
  expect(await store.verdictOn!(kept)).toBe(verdict);
  expect(sent[0]!.body).toMatchObject({ transactionId: 't1', hrId: 'ORD-1', appId: 'app' });
  // Only the purchase of this order is finished; the other stays with the store.
  await store.finish!(kept);
  expect(shop.steps).toEqual(['finish t1']);
});
