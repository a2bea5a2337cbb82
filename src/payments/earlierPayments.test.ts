import { expect, it, vi } from 'vitest';
import { readEarlierPayments } from './earlierPayments';
import type { OpenPayment } from './openPayments';

const kept = vi.hoisted(() => ({ open: [] as Partial<OpenPayment>[] }));
vi.mock('./openPayments', () => ({ openPayments: { list: async () => kept.open, forget: async () => undefined } }));
vi.mock('./confirmPayment', () => ({ confirmPayment: async ({ orderId }: OpenPayment) => orderId === 'paid' }));

it.each<[string, Partial<OpenPayment>, boolean, number]>([
  ['one that has come through', { orderId: 'paid', isTaken: true }, true, 0],
  ['one that only the store has not heard of', { orderId: 'paid', isTaken: true, isGranted: true }, false, 0],
  ['one that is still on its way', { orderId: 'late', isTaken: true }, false, 1],
  ['one that was given up', { orderId: 'late', isTaken: false }, false, 0],
])('%s', async (_what, payment, isConfirmed, waiting) => {
  kept.open = [payment];
  const earlier = await readEarlierPayments();
  expect(earlier.isConfirmed).toBe(isConfirmed);
  expect(earlier.waiting).toHaveLength(waiting);
});
