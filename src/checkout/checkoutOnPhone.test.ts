/*
 * Checks the paying screens as an Android phone runs them, with the store and the back end
 * replaced by fakes. The fake store notes what it sold and what was finished, and the tests
 * compare both with the requests that the fake back end received. Time is stopped before each
 * test, so nothing that waits goes on until later() moves the clock. Some tests change an answer
 * halfway to see how a screen gets from failure to success.
 */
import { createElement } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { later, stopTime } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { settings } from '../base/settings';
import { queryClient } from '../core/data/client';
import { PaymentContext } from '../core/providers/PaymentContext';
import type { StorePurchase } from '../platform/storeBilling/contract';
import { barrierTo } from '../payments/barrierTo';
import DonationScreen from './donations/DonationScreen';
import PackagesScreen from './PackagesScreen';
import PaymentScreen from './PaymentScreen';

/**
 * Vitest lifts vi.mock above the imports, so what its factories use has to be lifted as well; a
 * plain const would not be initialised yet. The lists are not emptied between tests, which works
 * as long as a single test buys from the store.
 */
const shop = vi.hoisted(() => ({ sold: [] as StorePurchase[], finished: [] as StorePurchase[] }));
// Set ahead of the imports, so that a module reading the variable while it loads already finds the
// phone.
vi.hoisted(() => void (process.env.VANTOR_DEVICE = 'android'));
vi.mock('../platform/digest', () => ({ sha256: async () => new Uint8Array(32) }));
vi.mock('../platform/storeBilling', () => ({
  storeBilling: {
    // Returns the very object it notes down, so what reaches finish later can be compared with
    // what was sold.
    async buy(productId: string, token: string) {
      const purchase = { productId, token, transactionId: 't1' };
      shop.sold.push(purchase);
      return purchase;
    },
    unfinished: async () => [],
    finish: async (purchase: StorePurchase) => void shop.finished.push(purchase),
  },
}));

const gold = { _id: 'gold', name: 'Gold', validity: 30, status: 1, payments: [{ currency: 'INR', value: 499 }] };

beforeEach(async () => {
  stopTime();
  // There is one back end, wherever the phone is.
  settings.cdnUrl = '';
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // The client is shared by the whole file. Without this, packages cached by one test would be
  // shown in the next, which gives other answers under the same names.
  queryClient.clear();
  wear({ subscriptionCard: 2, screens: { coupons: true } }, { gatewayName: 'Razorpay' });
  await beViewer('asha');
});
afterEach(() => void vi.useRealTimers());

// No barrier is undefined; otherwise barrierTo gives the text to show in place of the payment.
it('what browsers can not pay for is sold here', () => {
  wear({}, { internationalGatewayName: 'Stripe' });
  expect(barrierTo({ currency: 'USD' })).toBeUndefined();
});

it('the return key gives what was typed', async () => {
  await answerWith({ 'POST zemblo/drives/videos/film': { content: { _id: 'film', title: 'Night Ferry', donation: [{ amount: 100 }] } } });
  // The film's own donation amount is 100, so a bill of '9' has to come from the field. The sum
  // stays text, as it was typed.
  const page = openScreen(() => createElement(DonationScreen, { request: { contentId: 'film', isLiveScreen: true } }), {}, 390);
  await later(1000);
  page.type('Donation amount', '9');
  page.happen('Donation amount', 'onSubmitEditing', {});
  expect(page.bill()).toMatchObject({ amount: '9', isDonation: true });
});

it('the return key looks a coupon up', async () => {
  const coupon = { _id: 'c1', purchaseType: ['SVOD'], type: 2, discount: { percent: 10 } };
  await answerWith({
    'GET packages': [gold],
    'GET payment/currency/get-local-currency': { currency: 'INR' },
    'GET coupons/code': coupon,
    'POST ott/users/asha/packages/allowed-to-purchase': { canPurchase: true },
    'GET ott/users/asha/packages': [{ packages: [] }],
  });
  // The screen takes its item from this context and not from a route. The cast lets a params
  // object with nothing but selectedItem pass for the full type.
  const value = { visible: true, params: { selectedItem: 'gold' } as never, openPaymentModal() {}, closePaymentModal() {} };
  const page = openScreen(() => createElement(PaymentContext, { value }, createElement(PaymentScreen)), {}, 390);
  await later();
  page.type('Coupon', 'TEN');
  page.happen('Coupon', 'onSubmitEditing', {});
  await later();
  expect(page.lines()).toContain('Coupon Applied Succesfully');
});

it("the phone's store sells at its own price, and hears when the back end has granted it", async () => {
  const CHECK = 'POST payment/in-app-purchase/verify-purchase';
  const answers: Record<string, unknown> = {
    'GET packages': [{ ...gold, productIdAndroid: 'gold.monthly' }],
    'GET payment/currency/get-local-currency': { currency: 'INR' },
    'GET ott/users/asha/packages': [{ packages: [] }],
    'POST ott/users/asha/packages/allowed-to-purchase': { canPurchase: true },
    'POST orders': { _id: 'o1', hrId: 'ORD-1', status: 'initial', amount: 499, senderId: 'asha' },
    [CHECK]: 500,
  };
  // The answers object is changed further down, after it was handed over, so this test relies on
  // answers being looked up at each request.
  const sent = await answerWith(answers);
  const closePaymentModal = vi.fn();
  const params = { visible: true, isDonationScreen: false, selectedItem: 'gold' };
  const value = { visible: true, params, openPaymentModal() {}, closePaymentModal };
  const page = openScreen(() => createElement(PaymentContext, { value }, createElement(PaymentScreen)), {}, 390);
  await later();
  expect(page.lines()).toEqual(['Subscribe to Watch', 'Gold', 'Validity : 30 Days', 'Buy ticket for INR 499']);
  page.press('Buy ticket for INR 499');
  await later(3000);
  // The store replaces the gateway that the app wears: Razorpay is set for every test here, yet
  // this order names InAppPurchase.
  expect(sent.find(({ name }) => name === 'POST orders')).toMatchObject({ query: { inapp: 'true' }, body: { gateway: 'InAppPurchase' } });
  // Sold but not finished, because the check still answers 500. Finishing tells the store that the
  // goods were delivered, so it has to wait for the back end's grant.
  expect([shop.sold.map(({ productId }) => productId), shop.finished]).toEqual([['gold.monthly'], []]);
  expect(page.lines()).toEqual(['Please wait while we check for payment status !', 'This may take a few seconds.']);
  answers[CHECK] = {};
  // Nobody presses anything here: the screen has to repeat the check by itself within these ten
  // seconds.
  await later(10000);
  expect(shop.finished).toEqual(shop.sold);
  expect([page.told, closePaymentModal.mock.calls.length]).toEqual([['Gold: Purchase Successful !!'], 1]);
});

it('a subscription by mobile number is not ended by a slip of the thumb', async () => {
  const END = 'DELETE payment/tangerine/subscription/delete';
  // The package expires 86400000 ms, one day, ahead of the test's clock, so the viewer still holds
  // it and has something to deactivate.
  const answers: Record<string, unknown> = {
    'GET packages': [{ ...gold, payments: [{ currency: 'INR', value: 5, gateway: 'Tangerine' }] }],
    'GET ott/users/asha/packages': [{ packages: [{ pkgId: 'gold', expiresAt: new Date(Date.now() + 86400000).toISOString() }] }],
    [END]: 500,
  };
  const sent = await answerWith(answers);
  const page = openScreen(PackagesScreen, { id: 'gold' }, 390);
  await later(5000);
  const isEnded = () => sent.some(({ name }) => name === END);
  page.press('Deactivate');
  page.press('Cancel');
  await later();
  // Cancel has to close the dialog and send nothing.
  expect([isEnded(), page.lines().includes('Confirmation')]).toEqual([false, false]);
  // Whoever believes that it has ended goes on paying.
  page.press('Deactivate');
  page.press('Ok');
  await later(20000);
  // splice(0) empties the list while reading it, so the last check sees the success message alone.
  expect(page.told.splice(0)).toEqual(['Failed to delete subscription. Please try again later.']);
  // A function makes a new Response for each request, since the body of a Response can be read
  // just once.
  answers[END] = () => Response.json({ code: 'SUCCESS' });
  page.press('Deactivate');
  page.press('Ok');
  await later();
  expect([isEnded(), page.told]).toEqual([true, ['Subscription deactivated successfully']]);
  expect(sent.find(({ name }) => name === 'GET packages')!.query).toMatchObject({ source: 'android' });
});
