/*
 * Checks how the list of kept payments survives a store that can't be read, changes made at once,
 * and the passing of time. Each case signs in the user who owns the sample payments, changes the
 * list through its public methods and reads back what is left.
 */
import { expect, it, vi } from 'vitest';
import { beSignedIn } from '../../tests/unit/backEnd';
import { secureStore } from '../platform/secureStore';
import { isUnderWay, keptPayments, type KeptPayment } from './keptPayments';

/**
 * The user must be the one signed in, because list leaves out everybody else's payments.
 */
const payment = (orderId: string): KeptPayment => ({
  kind: 'purchase',
  buys: 'gold',
  name: 'Gold',
  orderId,
  hrId: orderId,
  userId: 'asha',
  amount: 499,
  currency: 'INR',
  time: Date.now(),
  state: 'taken',
});

it('forgets no order that was paid while the device refuses to read what it keeps', async () => {
  await beSignedIn('asha');
  await keptPayments.keep(payment('earlier'));
  await keptPayments.keep(payment('confirmed'));

  const get = secureStore.get;
  const refusal = vi.spyOn(secureStore, 'get').mockImplementation(async (key) => {
    if (key === 'check_iap_statsu') throw new Error('The keychain is locked');
    return get(key);
  });
  await keptPayments.keep(payment('new'));
  await keptPayments.forget('confirmed');
  // Both changes wait in memory and are applied to an empty list, so only the new order shows.
  expect(await keptPayments.orderIds()).toEqual(['new']);

  refusal.mockRestore();
  // The waiting changes are replayed over what was stored: earlier and confirmed become earlier
  // and new.
  expect(await keptPayments.orderIds()).toEqual(['earlier', 'new']);
  await keptPayments.keep(payment('last'));
  // Reading wrote nothing; the next change that could read the store wrote the waiting ones along
  // with its own.
  expect(await secureStore.get('check_iap_statsu')).toMatch(/"earlier".*"new".*"last"/);
});

it('of two orders that are made at once none is lost', async () => {
  await beSignedIn('asha');
  // Without the queue all three would start from the same list, and the last write would drop the
  // others.
  await Promise.all(['one', 'other', 'third'].map((orderId) => keptPayments.keep(payment(orderId))));
  await Promise.all([keptPayments.forget('one'), keptPayments.keep(payment('last'))]);
  expect(await keptPayments.orderIds()).toEqual(['other', 'third', 'last']);
});

it('an order is gone on with for a week, and what a store has sold for as long as it takes', async () => {
  await beSignedIn('asha');
  const old = (orderId: string, days: number, more: Partial<KeptPayment> = {}) =>
    keptPayments.keep({ ...payment(orderId), time: Date.now() - days * DAY, ...more });
  await old('6 days', 6);
  await old('8 days', 8);
  await old('sold', 8, { productId: 'gold' });
  await old('never sold', 8, { productId: 'gold', state: 'ordered' });
  // Eight days exceed the limit of seven, but a product that is past "ordered" counts as held by
  // the store and stays.
  expect(await keptPayments.orderIds()).toEqual(['6 days', 'sold']);
});

/**
 * Must stand above the table, which is evaluated at once; the test before it reads DAY only when
 * it runs.
 */
const MINUTE = 60000;
const DAY = 1440 * MINUTE;

it.each<[KeptPayment['state'], number, string | undefined, KeptPayment['state'], boolean]>([
  ['ordered', MINUTE, undefined, 'ordered', false],
  ['left', MINUTE, undefined, 'left', true],
  ['left', 20 * MINUTE, undefined, 'left', false],
  ['taken', 20 * MINUTE, undefined, 'taken', true],
  // No gateway takes longer than a day to decide. What a store has sold it keeps until it is told.
  ['taken', DAY, undefined, 'ordered', false],
  ['taken', DAY, 'gold', 'left', false],
  ['granted', DAY, 'gold', 'granted', false],
])(
  'a payment that was "%s" %d ms ago (in a store: %s) is "%s"; its money may be on its way: %s',
  async (state, age, productId, now, isOpen) => {
    await beSignedIn('asha');
    await keptPayments.keep({ ...payment('o1'), state, productId, time: Date.now() - age });
    // Taken from the list because ageing is applied there: a payment taken a day ago comes back as
    // "ordered", and so is no longer under way.
    const kept = (await keptPayments.list()).find(({ orderId }) => orderId === 'o1')!;
    expect([kept.state, isUnderWay(kept)]).toEqual([now, isOpen]);
  },
);
