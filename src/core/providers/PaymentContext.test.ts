/*
 * Draws the payment provider around a component that only captures its context value, then opens
 * twice and closes twice to see which close callbacks run.
 */
import { createElement } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { PaymentContextProvider, usePaymentContext } from './PaymentContext';

it('whoever asked for a payment hears once that it is over, and nobody whose place another one took', async () => {
  let payment!: ReturnType<typeof usePaymentContext>;
  const Screen = () => ((payment = usePaymentContext()), null);
  createDrawing(() => createElement(PaymentContextProvider, null, createElement(Screen))).draw({});
  // A change of state is drawn after the call returns, so the value is polled until the new render
  // has stored it.
  const isOpen = (visible: boolean) => vi.waitFor(() => expect(payment.visible).toBe(visible));
  const [first, second] = [vi.fn(), vi.fn()];
  payment.openPaymentModal({ contentId: 'v-1-list' }, first);
  await isOpen(true);
  payment.openPaymentModal({ isDonationScreen: true, contentId: 'v-2-list' }, second);
  await vi.waitFor(() => expect(payment.params).toEqual({ visible: true, isDonationScreen: true, contentId: 'v-2-list' }));
  payment.closePaymentModal();
  // Comes before the closed state is drawn. The provider's ref already holds the closed opening,
  // which has no callback, so nothing runs again.
  payment.closePaymentModal();
  await isOpen(false);
  expect([first, second].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
  expect(payment.params).toEqual({ visible: false, isDonationScreen: false });
});
