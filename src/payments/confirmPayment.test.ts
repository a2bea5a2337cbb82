import { expect, it, vi } from 'vitest';
import { verdictOn } from './confirmPayment';
import type { KeptPayment } from './keptPayments';

const updatePaymentOrder = vi.hoisted(() => vi.fn(async () => undefined));
vi.mock('./gateways', () => ({ GATEWAYS: {} }));
vi.mock('../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({ updatePaymentOrder, getOrderById: async () => ({ status: 'initial' }) });
  },
}));

it.each(['left', 'taken'] as const)('calls a contribution paid only after the gateway has: %s', async (state) => {
  updatePaymentOrder.mockClear();
  expect(await verdictOn({ orderId: 'o1', kind: 'contribution', state } as KeptPayment)).toBeUndefined();
  expect(updatePaymentOrder).toHaveBeenCalledTimes(state === 'taken' ? 1 : 0);
});
