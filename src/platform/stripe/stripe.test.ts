/*
 * Checks which result `pay` makes of the sheet's error and the payment's status, with a mocked
 * library steered through the shared `sheet` object.
 */
import { expect, it, vi } from 'vitest';

const sheet = vi.hoisted(() => ({ isReady: false, fails: false, error: undefined as { code: string } | undefined, status: '' }));
vi.mock('@stripe/stripe-react-native', () => ({
  initStripe: async () => undefined,
  async initPaymentSheet() {
    await Promise.resolve();
    // The sheet is ready only after a turn of waiting. If `pay` presented it without awaiting
    // this, the mock would answer 'Failed' and the paid cases would end as 'refused'.
    sheet.isReady = !sheet.fails;
    return sheet.fails ? { error: { message: 'The key is not known.' } } : {};
  },
  presentPaymentSheet: async () => ({ error: sheet.isReady ? sheet.error : { code: 'Failed' } }),
  retrievePaymentIntent: async () => ({ paymentIntent: { status: sheet.status } }),
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

async function pay() {
  const { stripe } = (await import(PHONE)) as typeof import('./index');
  const request = { publishableKey: 'key', clientSecret: 'secret', customerId: 'asha', ephemeralKey: 'once', merchantName: 'Lumen' };
  return stripe.pay(request, undefined as never);
}

it.each([
  ['Succeeded', undefined, 'paid'],
  // Called refused, it would be paid a second time.
  ['Processing', undefined, 'paid'],
  ['RequiresPaymentMethod', undefined, 'refused'],
  ['', 'Canceled', 'closed'],
  ['', 'Failed', 'refused'],
])('a payment that ends as "%s", with the error %s, is %s', async (status, code, result) => {
  // Without a code, `error` is undefined and the status decides; with one, `pay` returns before it
  // asks for the status.
  Object.assign(sheet, { isReady: false, fails: false, status, error: code && { code } });
  expect(await pay()).toEqual({ result });
});

it('a sheet that can not open has refused nobody’s money', async () => {
  sheet.fails = true;
  // The failure has to come out as an error, since 'refused' would speak of a payment that was
  // never tried.
  await expect(pay()).rejects.toThrow('not known');
});
