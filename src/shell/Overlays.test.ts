/*
 * Checks that the city menu and the payment close when the page under them changes, but stay open
 * while the notice of a lost connection covers it. `goTo` plays the navigation container, and the
 * real payment context and data store show what is still open.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import { dataStore } from '../core/context/dataStore';
import { PaymentContextProvider, usePaymentContext } from '../core/providers/PaymentContext';
import { Overlays } from './Overlays';

vi.mock('./AdultContentModal', () => ({ default: 'AdultContent' }));
vi.mock('./MetaDataComponent', () => ({ default: 'MetaData' }));
vi.mock('../choices/cities/CitiesMenu', () => ({ default: 'Cities' }));
vi.mock('../checkout/PaymentModal', () => ({ default: 'Payment' }));

let route = { key: 'k1', name: 'home' };
const listeners = new Set<() => void>();
/**
 * The route changes before the listeners are told, because they ask `getCurrentRoute` for it.
 */
const goTo = (key: string, name: string) => {
  route = { key, name };
  listeners.forEach((listener) => listener());
};
const moment = () => new Promise((resolve) => setTimeout(resolve, 20));

beforeEach(() => {
  dataStore.mount();
  dataStore.navigationRef.current = {
    getCurrentRoute: () => route,
    addListener: (_name: string, listener: () => void) => (listeners.add(listener), () => void listeners.delete(listener)),
  } as never;
});

it('what was opened over a page goes with it, and outlasts a lost connection', async () => {
  let payment!: ReturnType<typeof usePaymentContext>;
  // Takes the context anew at each drawing, so `payment.visible` is the latest value.
  const Screen = () => ((payment = usePaymentContext()), createElement(Overlays));
  createDrawing(() => createElement(PaymentContextProvider, null, createElement(Screen))).draw({});
  const onClose = vi.fn();
  // The first round goes k1, n1, k1 and leaves both open; the second goes k1, n1, k2 and closes
  // them, hence a single `onClose`.
  for (const isBack of [true, false]) {
    goTo('k1', 'content');
    dataStore.set({ openCity: true });
    payment.openPaymentModal({}, onClose);
    await vi.waitFor(() => expect(payment.visible).toBe(true));
    // The page is remembered in an effect, which must have run while k1 is still current.
    await moment();
    goTo('n1', 'no-internet');
    await moment();
    expect([payment.visible, dataStore.get().openCity]).toEqual([true, true]);
    // A notification may lead anywhere meanwhile.
    goTo(...((isBack ? ['k1', 'content'] : ['k2', 'packages']) as [string, string]));
    await moment();
    expect([payment.visible, dataStore.get().openCity]).toEqual([isBack, isBack]);
  }
  expect(onClose).toHaveBeenCalledTimes(1);
  // Closing ends the subscriptions too.
  expect(listeners.size).toBe(0);
});
