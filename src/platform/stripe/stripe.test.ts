import { expect, it, vi } from 'vitest';

const sheet = vi.hoisted(() => ({ error: undefined as { code: string } | undefined, status: '' }));
vi.mock('@stripe/stripe-react-native', () => ({
  initStripe: async () => undefined,
  initPaymentSheet: async () => ({}),
  presentPaymentSheet: async () => ({ error: sheet.error }),
  retrievePaymentIntent: async () => ({ paymentIntent: { status: sheet.status } }),
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

it.each([
  ['Succeeded', undefined, 'paid'],
  // Called refused, it would be paid a second time.
  ['Processing', undefined, 'paid'],
  ['RequiresPaymentMethod', undefined, 'refused'],
  ['', 'Canceled', 'closed'],
  ['', 'Failed', 'refused'],
])('a payment that ends as "%s", with the error %s, is %s', async (status, code, result) => {
  Object.assign(sheet, { status, error: code && { code } });
  const { stripe } = (await import(PHONE)) as typeof import('./index');
  const request = { publishableKey: 'key', clientSecret: 'secret', customerId: 'asha', ephemeralKey: 'once', merchantName: 'Lumen' };
  expect(await stripe.pay(request, undefined as never)).toEqual({ result });
});
