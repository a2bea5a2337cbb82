/*
 * Checks the request that Razorpay's checkout would be opened with, in three forms: an order the
 * back end has already opened, a subscription, and a contribution. The bodies sent to the back end
 * are compared as well, since amounts go there in minor units too.
 */
import { beforeEach, expect, it } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { dataStore } from '../../core/context/dataStore';
import { contributionOrder, order as readOrder, packageRecord, receiver } from '../../services/records/orders';
import type { DuePayment } from './GatewayAdapter';
import { razorpay } from './razorpay';

/**
 * An amount that shows careless conversion: 4.35 * 100 is slightly below 435 in floating point, so
 * cutting off decimals would give 434.
 */
const made = { _id: 'o1', hrId: 'ORD-1', amount: 4.35, status: 'initial' };
const order = readOrder({ ...made, transaction: { payment: { orderId: 'order_1' } } })!;
/**
 * Thirty days make one monthly period, hence an interval of 1 and 360 charges below.
 */
const gold = packageRecord({ _id: 'gold', name: 'Gold', validity: 30 })!;
const shelter = receiver({ _id: 'shelter', name: 'River Shelter', gatewayCredentials: { key: 'theirs' } })!;
const gift = contributionOrder({ ...made, orderDetails: { contributionContent: shelter } })!;

const due = (more: Partial<DuePayment>) =>
  razorpay.prepare({ order, item: gold as DuePayment['item'], isContribution: false, amount: 4.35, currency: 'INR', user: null, ...more });

beforeEach(() => {
  dataStore.mount();
  dataStore.set({ configuration: { _id: 'app' } as never });
});

it('an order is paid for as the back end has opened it, a package that renews itself by a plan: both in the smallest unit', async () => {
  const sent = await answerWith({
    'GET payment/razorpay/v2/key': 'ours',
    'POST payment/razorpay/v2/createRzpAutopayPlan': { id: 'plan_1' },
    'POST payment/razorpay/v2/createRzpAutopaySubscription': { id: 'sub_1' },
  });
  expect(await due({})).toMatchObject({ key: 'ours', order_id: 'order_1', amount: 435, currency: 'INR' });
  expect(await due({ item: { ...gold, autoPayment: true } as DuePayment['item'] })).toMatchObject({
    subscription_id: 'sub_1',
    notes: { purchasingPkgId: 'gold', hrId: 'ORD-1' },
  });
  // The plan comes before the subscription, which refers to it by id.
  expect(sent.slice(-2).map(({ body }) => body)).toMatchObject([
    { amount: 435, currency: 'INR', period: 'monthly', billingFrequency: 1, purchasingPkgId: 'gold' },
    { planId: 'plan_1', numberOfBillingCycles: 360 },
  ]);
});

// The fake back end answers 400 to a body with `_id`, so a second request without `_id` and `hrId`
// is expected to succeed.
it('a contribution is opened with the key of who gets it, also by a back end that takes no word of its order', async () => {
  const asked = { amount: 435, currency: 'INR', yoxId: 'app', templeId: 'shelter' };
  const sent = await answerWith({
    'POST temple/razorpay/createRazorpayOrder': (body: object) => ('_id' in body ? 400 : { id: 'order_2' }),
  });
  expect(await due({ order: gift, item: shelter, isContribution: true })).toMatchObject({
    key: 'theirs',
    order_id: 'order_2',
    amount: 435,
  });
  expect(sent.map(({ body }) => body)).toEqual([{ ...asked, _id: 'o1', hrId: 'ORD-1' }, asked]);

  // A 500 says nothing about those fields, so it is passed on after a single request.
  const inTrouble = await answerWith({ 'POST temple/razorpay/createRazorpayOrder': 500 });
  await expect(due({ order: gift, item: shelter, isContribution: true })).rejects.toThrow();
  expect(inTrouble).toHaveLength(1);
});
