/*
 * Runs `createContribution` against a back end in memory that numbers its orders o1, o2 and so on.
 * The id in the result thus tells whether an order was made or an earlier one went on. The tests
 * cover what is sent, when an order is used again, and the cases in which the call must fail.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../../tests/unit/backEnd';
import { dataStore } from '../../core/context/dataStore';
import { receiver as readReceiver } from '../../services/records/orders';
import { createContribution } from './createContribution';

/**
 * Passed through the reader of the records, so that it has the form the app works with.
 */
const shelter = readReceiver({ _id: 'shelter', name: 'River Shelter', gateway: 'Stripe' })!;
const donor = { name: 'Asha', email: 'asha@example.com', PAN: 'ABCDE1234F' };

/** A back end that tells of its orders what it has to, and no more. */
async function takeContributions(more: object = {}) {
  const orders: { _id: string; [member: string]: unknown }[] = [];
  const answers: Record<string, unknown> = {
    'POST temple/orders'({ orderDetails }: { orderDetails: { amount: string } }) {
      const _id = `o${orders.length + 1}`;
      // `more` comes last, so that a test can add a currency or overwrite the id and the amount
      // with null.
      const order = { _id, hrId: _id, status: 'initial', amount: Number(orderDetails.amount), orderDetails, ...more };
      orders.push(order);
      // From now on the order can also be read by its id, which going on with an earlier one
      // needs.
      answers[`GET temple/orders/${_id}`] = order;
      return order;
    },
  };
  return answerWith(answers);
}

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  dataStore.mount();
  // The id of this user becomes both `userId` and `donorId` of the order.
  dataStore.set({ user: { _id: 'asha' } as never });
  await beSignedIn('asha');
});

it('is ordered as it was typed, and paid in the currency of the order: rupees when it names none', async () => {
  const sent = await takeContributions();
  expect(await createContribution('150.50', shelter)).toMatchObject({
    state: 'due',
    order: { _id: 'o1', amount: 150.5, products: [{ _id: 'shelter', locationCurrency: 'INR' }] },
  });
  // The amount travels as the typed text '150.50', although the order comes back with the number
  // 150.5.
  expect(sent.at(-1)!.body).toMatchObject({
    userId: 'asha',
    orderDetails: { amount: '150.50', donorId: 'asha', gateway: 'Stripe', contributionContent: { _id: 'shelter' } },
  });
  await takeContributions({ currency: 'GBP' });
  expect(await createContribution('9', shelter)).toMatchObject({ order: { products: [{ locationCurrency: 'GBP' }] } });
});

// The first call has always begun o1 for 50 without a certificate. '50.0' is the same sum in other
// letters, so no o2 may appear.
it.each<[string, Parameters<typeof createContribution>, string]>([
  ['the same sum goes on with its order', ['50.0', shelter], 'o1'],
  ['500 after 50 is another gift', ['500', shelter], 'o2'],
  ['so is one for somebody else', ['50', { ...shelter, _id: 'library' }], 'o2'],
  ['a certificate is written for an order of its own', ['50', shelter, donor], 'o2'],
])('%s', async (_what, next, expected) => {
  await takeContributions();
  await createContribution('50', shelter);
  expect(await createContribution(...next)).toMatchObject({ state: 'due', order: { _id: expected } });
});

it.each([
  ['without an id', { _id: null }],
  ['without an amount', { amount: null }],
])('an order %s can not be paid', async (_what, more) => {
  // Null replaces the member in the order that the back end returns.
  await takeContributions(more);
  await expect(createContribution('50', shelter)).rejects.toThrow();
});

it('nobody gives without a name', async () => {
  dataStore.set({ user: null });
  const sent = await takeContributions();
  await expect(createContribution('50', shelter)).rejects.toThrow();
  // The user is looked for before anything is sent, so the back end must not have heard of it.
  expect(sent).toEqual([]);
});
