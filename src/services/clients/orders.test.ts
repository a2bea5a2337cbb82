/*
 * Checks what the orders, coupon and payment clients send, and how their promises settle. Each
 * test first sets the back end's answers with answerWith, then calls a client made by create, and
 * then looks at the recorded requests or at the outcome. Asha is signed in before each test, which
 * is why her name stands in an expected path.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../../tests/unit/backEnd';
import { SDKFactory } from '../SDKFactory';

const { create } = new SDKFactory();

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  await beSignedIn('asha');
});

it.each<[string, () => Promise<unknown>, object]>([
  [
    'whether a rental of so many days still runs',
    () => create('orders').isAlreadyPurchasedVideo('film', '2.0.0'),
    { name: 'GET orders/video/film', query: { validity: '2.0.0' } },
  ],
  [
    'a page of one kind of orders',
    () => create('orders').getUserOrderDetails(1, 'donation'),
    { name: 'GET orders/asha/getOrdersByOttUser', query: { currentpage: '1', type: 'donation' } },
  ],
])('the back end is asked for %s', async (_what, ask, expected) => {
  const sent = await answerWith({});
  await ask();
  // An array given to toMatchObject has to match in length too, so a second request would fail
  // here, while properties of the request that are not listed may differ.
  expect(sent).toMatchObject([expected]);
});

it('what may have been done although the answer got lost is not done twice', async () => {
  const sent = await answerWith({ 'PUT coupons/c1/useCoupon': 500, 'PUT orders/o1': 500 });
  await create('coupon').useCoupon('c1');
  // Both calls meet a 500, but only this one passes it on: useCoupon above resolves all the same.
  await expect(create('orders').updateOrder({ status: 'payment_verified' }, 'o1')).rejects.toThrow();
  expect(sent).toHaveLength(2);
});

it.each([
  [200, 'paid'],
  [400, 'refused for good'],
  [401, 'not known yet'],
  [500, 'not known yet'],
])('a payment that the back end answers with %d is %s', async (answer, expected) => {
  await answerWith({ 'POST payment/in-app-purchase/verify-purchase': answer === 200 ? {} : answer });
  // The rejection carries isFinal, which tells a 400 apart from a 401 or 500, after which the
  // payment may still prove good.
  const verdict = await create('payment')
    .verifyPurchase({ hrId: 'ORD-1', appId: 'app' })
    .then(
      () => 'paid',
      ({ isFinal }) => (isFinal ? 'refused for good' : 'not known yet'),
    );
  expect(verdict).toBe(expected);
});

it('nobody has a subscription that the gateway says nothing of', async () => {
  await answerWith({ 'POST payment/tangerine/subscription/haspackage': {} });
  expect(await create('payment').hasPackage('gold')).toBe(false);
});
