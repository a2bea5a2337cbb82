import { expect, it, vi } from 'vitest';
import { isConfirmed } from './confirmPayment';
import type { OpenPayment } from './openPayments';

const updatePaymentOrder = vi.hoisted(() => vi.fn(async () => undefined));
vi.mock('./gateways', () => ({ GATEWAYS: {} }));
vi.mock('../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({ updatePaymentOrder, getOrderById: async () => ({ status: 'initial' }) });
  },
}));

it.each(['left', 'taken'] as const)('calls a contribution paid only after the gateway has: %s', async (state) => {
  updatePaymentOrder.mockClear();
  expect(await isConfirmed({ orderId: 'o1', kind: 'contribution', state } as OpenPayment)).toBe(false);
  expect(updatePaymentOrder).toHaveBeenCalledTimes(state === 'taken' ? 1 : 0);
});
