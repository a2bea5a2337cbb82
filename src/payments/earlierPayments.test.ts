import { expect, it, vi } from 'vitest';
import { readEarlierPayments } from './earlierPayments';
import type { KeptPayment } from './keptPayments';

const kept = vi.hoisted(() => ({ open: [] as Partial<KeptPayment>[] }));
vi.mock('./keptPayments', async (original) => ({
  ...(await original<typeof import('./keptPayments')>()),
  keptPayments: { list: async () => kept.open },
}));
vi.mock('./recallPayments', () => ({ recallPayments: async () => undefined }));
vi.mock('./confirmPayment', () => ({
  verdictOn: async ({ orderId }: KeptPayment) => (orderId === 'paid' || orderId === 'refused' ? orderId : undefined),
}));

it.each<[string, Partial<KeptPayment>, { isBought: boolean; waits: boolean }]>([
  ['one that has come through', { orderId: 'paid', state: 'taken' }, { isBought: true, waits: false }],
  ['one that only the store has not heard of', { orderId: 'paid', state: 'granted', productId: 'g' }, { isBought: false, waits: false }],
  ['one that the buyer is told of at this moment', { orderId: 'paid', state: 'granted' }, { isBought: true, waits: false }],
  ['one that is still on its way', { orderId: 'late', state: 'taken' }, { isBought: false, waits: true }],
  ['one that the back end has refused', { orderId: 'refused', state: 'taken' }, { isBought: false, waits: false }],
  ['one that was left at its gateway', { orderId: 'late', state: 'left' }, { isBought: false, waits: false }],
  ['one that buys something else', { orderId: 'paid', state: 'taken', buys: 'silver' }, { isBought: false, waits: false }],
])('%s', async (_what, payment, expected) => {
  kept.open = [{ buys: 'gold', ...payment }];
  const { isBought, waiting } = await readEarlierPayments(({ buys }) => buys === 'gold');
  expect({ isBought, waits: Boolean(waiting) }).toEqual(expected);
});
