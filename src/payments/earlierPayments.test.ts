import { expect, it, vi } from 'vitest';
import { readEarlierPayments } from './earlierPayments';
import type { OpenPayment } from './openPayments';

const kept = vi.hoisted(() => ({ open: [] as Partial<OpenPayment>[] }));
vi.mock('./openPayments', () => ({ openPayments: { list: async () => kept.open } }));
vi.mock('./confirmPayment', () => ({ isConfirmed: async ({ orderId }: OpenPayment) => orderId === 'paid' }));

it.each<[string, Partial<OpenPayment>, { isBought: boolean; waits: boolean }]>([
  ['one that has come through', { orderId: 'paid', state: 'taken' }, { isBought: true, waits: false }],
  ['one that only the store has not heard of', { orderId: 'paid', state: 'granted' }, { isBought: false, waits: false }],
  ['one that is still on its way', { orderId: 'late', state: 'taken' }, { isBought: false, waits: true }],
  ['one that was left at its gateway', { orderId: 'late', state: 'left' }, { isBought: false, waits: false }],
  ['one that buys something else', { orderId: 'paid', state: 'taken', buys: 'silver' }, { isBought: false, waits: false }],
])('%s', async (_what, payment, expected) => {
  kept.open = [{ buys: 'gold', ...payment }];
  const { isBought, waiting } = await readEarlierPayments(({ buys }) => buys === 'gold');
  expect({ isBought, waits: Boolean(waiting) }).toEqual(expected);
});
