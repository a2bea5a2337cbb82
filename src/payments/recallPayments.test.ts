/*
 * Puts one payment trace into the browser's storage, lets a fake back end answer for its order,
 * and checks what recallPayments makes of both: a whole kept payment, or the trace untouched. The
 * answers are keyed by method and path, so each test decides which of the two services knows the
 * order.
 */
import { beforeEach, expect, it } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { dataStore } from '../core/context/dataStore';
import { stay } from '../services/base/stay';
import { NativeStorage } from '../services/store/NativeStorage';
import { PAYMENTS_KEY } from '../services/store/storageKeys';
import { keptPayments } from './keptPayments';
import { recallPayments } from './recallPayments';

const trace = { orderId: 'o1', state: 'taken', time: Date.now() };
const order = { _id: 'o1', hrId: 'ORD-1', amount: 499, status: 'initial', senderId: 'asha', receiverId: 'app' };
const address = { name: 'Asha', zipCode: '411001' };
const temple = { _id: 'temple', name: 'River Shelter' };

beforeEach(async () => {
  // Ending the stay empties the map of orders already asked about. All tests use 'o1', so without
  // this the later ones would send nothing.
  stay.end();
  dataStore.mount();
  dataStore.set({ configuration: { _id: 'app', gatewayName: 'Easebuzz' } as never });
  await Promise.all([beSignedIn('asha'), NativeStorage.setItem(PAYMENTS_KEY, [trace])]);
});

it.each<[string, object, object]>([
  [
    'a package',
    { products: [{ _id: 'gold', name: 'Gold' }] },
    { kind: 'purchase', buys: 'gold', name: 'Gold', gateway: 'Easebuzz', proof: { hrId: 'ORD-1', txnid: 'ORD-1', appId: 'app' } },
  ],
  [
    'a region of a plan',
    { products: [{ _id: 'world', name: 'World', geoRestrictedData: { regionId: 'in', billingAddress: address } }] },
    { buys: 'world', terms: 'in', papers: JSON.stringify(address) },
  ],
  [
    'a film',
    { type: 'ppv', videoId: 'film', videoDetails: { _id: 'film', title: 'Night Ferry' } },
    { buys: 'film', name: 'Night Ferry', proof: { videoId: 'film' } },
  ],
  ['a film that says no more than its id', { type: 'ppv', videoId: 'film' }, { buys: 'film', name: '' }],
  ['a gift', { type: 'donation', donationId: 'film', name: 'Night Ferry' }, { kind: 'donation', buys: 'film', terms: '499' }],
])('%s is known again by its order', async (_what, more, payment) => {
  await answerWith({ 'GET orders/o1': { ...order, ...more } });
  await recallPayments();
  expect(await keptPayments.list()).toMatchObject([{ ...trace, userId: 'asha', amount: 499, currency: 'INR', ...payment }]);
});

it('so is a contribution, which another service knows', async () => {
  // The details give '50.0' and the order 50: terms comes out as '50', while the kept amount is
  // the order's own.
  const orderDetails = { donorId: 'asha', amount: '50.0', contributionContent: temple };
  await answerWith({ 'GET temple/orders/o1': { _id: 'o1', hrId: 'T-1', amount: 50, orderDetails } });
  await recallPayments();
  expect(await keptPayments.list()).toMatchObject([{ ...trace, kind: 'contribution', buys: 'temple', terms: '50', amount: 50 }]);
});

// The second row still has senderId 'asha' from the spread, but a contribution goes by userId
// first, so it counts as Ravi's.
it.each([
  ['of somebody else', { 'GET orders/o1': { ...order, senderId: 'ravi' } }],
  [
    'of somebody else who gave money',
    { 'GET temple/orders/o1': { ...order, userId: 'ravi', orderDetails: { contributionContent: temple } } },
  ],
  ['that nobody knows', {}],
])('an order %s is asked about once, and stays as it is', async (_whose, answers) => {
  const sent = await answerWith(answers);
  await recallPayments();
  // The list grows with each request; an unchanged length after the second call shows that nothing
  // more was sent.
  const { length } = sent;
  await recallPayments();
  expect(sent).toHaveLength(length);
  expect([await keptPayments.list(), await keptPayments.traces()]).toEqual([[], [trace]]);
});

it('a buyer who has left meanwhile leaves no more of it behind', async () => {
  // The stay ends while the request is under way, so the order arrives for a buyer who has gone.
  await answerWith({ 'GET orders/o1': () => (stay.end(), order) });
  await recallPayments();
  expect([await keptPayments.list(), await keptPayments.traces()]).toEqual([[], [trace]]);
});
