/*
 * Runs the same purchase against different kept payments and checks whether orderOnce goes on with
 * the old order, makes a new one, waits or reports it as paid. Session, confirmation and storage
 * are faked around one shared object: a test fills device.open, calls buy, then looks at the
 * answer and at what is still kept.
 */
import { expect, it, vi } from 'vitest';
import type { KeptPayment } from './keptPayments';
import { orderOnce } from './orderOnce';

/**
 * Hoisted because the mock factories below run while the imports load, before an ordinary constant
 * of this module would exist.
 */
const device = vi.hoisted(() => ({ open: [] as Partial<KeptPayment>[], paid: [] as string[] }));
vi.mock('../services/store/session', () => ({ currentUserId: async () => 'asha' }));
vi.mock('./confirmPayment', () => ({
  verdictOn: async ({ orderId }: KeptPayment) => (device.paid.includes(orderId) ? 'paid' : undefined),
}));
vi.mock('../services/store/NativeStorage', () => ({
  NativeStorage: {
    // The key is ignored: whatever is read or written here is the one list in device.open.
    getItem: async () => device.open,
    setItem: async (_key: string, open: KeptPayment[]) => void (device.open = open),
    removeItem: async () => void (device.open = []),
  },
}));

const gold = { kind: 'purchase', buys: 'gold', name: 'Gold' } as const;
/**
 * By default this fits what buy() asks for in thing, buyer, amount and currency, so a case names
 * only what should make a difference.
 */
const kept = (values: Partial<KeptPayment>): Partial<KeptPayment> => ({
  ...gold,
  orderId: 'old',
  userId: 'asha',
  amount: 499,
  currency: 'INR',
  time: Date.now(),
  state: 'ordered',
  ...values,
});
const order = (_id: string) => ({
  _id,
  hrId: _id,
  status: device.paid.includes(_id) ? 'payment_verified' : 'initial',
  amount: 499,
  currency: 'INR',
});
const buy = (amount = 499, more = {}) =>
  orderOnce({
    ...gold,
    price: { amount, currency: 'INR' },
    // The id tells the outcomes apart: 'new' comes from this press, 'old' from a kept payment.
    make: async () => order('new'),
    read: async (id) => (id === 'gone' ? undefined : order(id)),
    ...more,
  });

const DAY = 86400000;

// Price and state decide together. At 449, a payment of 499 that was left gives 'begun', since its
// money may still come; one that is merely 'ordered' is passed over and a new order is made.
it.each<[string, Partial<KeptPayment>[], Parameters<typeof buy>, object]>([
  ['the first time', [], [], { state: 'due', order: { _id: 'new' } }],
  ['after the gateway was closed', [kept({})], [], { state: 'due', order: { _id: 'old' } }],
  ['the next day', [kept({ state: 'left', time: Date.now() - 1.5 * DAY })], [], { state: 'due', order: { _id: 'old' } }],
  ['by somebody else', [kept({ userId: 'ravi' })], [], { state: 'due', order: { _id: 'new' } }],
  ['for another region', [kept({ terms: 'india' })], [], { state: 'due', order: { _id: 'new' } }],
  ['with a coupon, after the gateway was closed', [kept({})], [449], { state: 'due', order: { _id: 'new' } }],
  ['with a coupon, after the gateway was left', [kept({ state: 'left' })], [449], { state: 'begun', order: { _id: 'old' } }],
  ['by who says that nothing was paid', [kept({ state: 'left' })], [449, { isAnew: true }], { state: 'due', order: { _id: 'new' } }],
  [
    'with a certificate, after the gateway was left',
    [kept({ state: 'left' })],
    [499, { papers: 'PAN', isAnew: true }],
    { state: 'due', order: { _id: 'new' } },
  ],
  ['while the money is on its way', [kept({ state: 'taken' })], [449], { state: 'waiting' }],
  [
    'a day after the money should have come',
    [kept({ state: 'taken', time: Date.now() - DAY })],
    [],
    { state: 'due', order: { _id: 'old' } },
  ],
  [
    'a day after the store should have confirmed it',
    [kept({ state: 'taken', time: Date.now() - DAY, productId: 'g' })],
    [],
    { state: 'due', order: { _id: 'old' } },
  ],
  ['after it was paid elsewhere', [kept({ orderId: 'paid', state: 'left' })], [], { state: 'paid' }],
  ['after it was settled, and the answer lost', [kept({ orderId: 'paid' })], [], { state: 'paid' }],
  ['when the back end knows nothing of the order', [kept({ orderId: 'gone' })], [], { state: 'due', order: { _id: 'new' } }],
])('a thing that is bought %s', async (_when, open, wanted, expected) => {
  device.open = open;
  device.paid = ['paid'];
  expect(await buy(...wanted)).toMatchObject(expected);
  expect(device.open.map(({ orderId }) => orderId)).not.toContain('gone');
});

it('whoever has said that nothing was paid is not asked again', async () => {
  device.open = [kept({ state: 'left' })];
  await buy(449, { isAnew: true });
  // The first press turned the left payment into an 'ordered' one, so nothing is 'begun' any more.
  // The fake orders cost 499 whatever is asked, so none matches 449 and another is made.
  expect(await buy(449)).toMatchObject({ state: 'due', order: { _id: 'new' } });
});

// The failure of read has to end the call before make is reached. Taken for an unknown order, it
// would lead to a second order while the first might still be paid.
it('is not ordered anew when nobody says what became of the first order', async () => {
  device.open = [kept({})];
  const read = () => Promise.reject(new Error('No answer'));
  await expect(buy(499, { read })).rejects.toThrow();
});
