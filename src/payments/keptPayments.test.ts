import { expect, it, vi } from 'vitest';
import { beSignedIn } from '../../tests/unit/backEnd';
import { secureStore } from '../platform/secureStore';
import { keptPayments, type KeptPayment } from './keptPayments';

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
  expect(await keptPayments.orderIds()).toEqual(['new']);

  refusal.mockRestore();
  expect(await keptPayments.orderIds()).toEqual(['earlier', 'new']);
  await keptPayments.keep(payment('last'));
  expect(await secureStore.get('check_iap_statsu')).toMatch(/"earlier".*"new".*"last"/);
});
