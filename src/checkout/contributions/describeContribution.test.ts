/*
 * Sends raw orders through the same query as the history and compares the entries that
 * `describeContribution` makes of them.
 */
import { expect, it } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { dataStore } from '../../core/context/dataStore';
import { describeContribution } from './describeContribution';
import { contributionOrders } from './queries';

const orderDetails = { amount: '50', contributionContent: { _id: 'shelter', name: 'River Shelter' } };
const given = { _id: 'o1', type: 'templeDonation', status: 'payment_verified', orderDetails };

// Every row changes one thing about `given` and names only the members that this touches. Without
// a currency the amount is in rupees; without details the title falls back to 'Temple' and the
// amount to that of the order.
it.each<[string, object, object]>([
  ['by what its details alone tell', given, { status: 'purchased', title: 'River Shelter', amount: '₹ 50' }],
  ['in its own currency', { ...given, currency: 'GBP' }, { amount: '£ 50' }],
  ['in one that has no sign', { ...given, currency: 'XYZ' }, { amount: '$ 50' }],
  ['by the amount of its order', { ...given, orderDetails: null, amount: 9 }, { title: 'Temple', amount: '₹ 9' }],
  ['that was not paid', { ...given, status: 'initial' }, { status: 'failed' }],
  ['whose receiver has left', { ...given, type: 'other' }, { isRemoved: true }],
])('a contribution is listed %s', async (_how, order, entry) => {
  dataStore.mount();
  dataStore.set({ isUserAuthorized: true });
  await answerWith({ 'GET temple/orders/user': [order] });
  const [listed] = (await contributionOrders().readPage(0)) ?? [];
  // No set of waiting orders is passed, so an order that is still 'initial' counts as failed.
  expect(describeContribution(listed!, 'Verandah')).toMatchObject(entry);
});
