/*
 * Repeats the purchases as the Android app makes them, through gateways with a sheet or a page of
 * their own and through the phone's store. A product id on a row sends the purchase to the store,
 * which charges first and leaves the app to hand the receipt to the back end. The tests break that
 * second step with a fault on payment/in-app-purchase and then check who is granted what, and that
 * nobody is charged twice. Sales not yet settled lie in localStorage under vantor:store, which is
 * an empty list once they are done.
 */
import type { Page } from '@playwright/test';
import { expect, signInAs, test, type Demo } from './app';
import {
  buy,
  choose,
  expectBought,
  expectNothingBought,
  film,
  gold,
  holdersOf,
  openCheckout,
  openShop,
  press,
  silver,
} from './buyingJourneys';

// The device is what opens these ways to pay: Stripe, which the browser tests find refused with a
// hint to the phone app, sells here.
test.use({ device: 'android', timezoneId: 'Asia/Kolkata' });

for (const gatewayName of ['Stripe', 'Cashfree']) {
  test(`${gatewayName}: refused, left, and confirmed late`, async ({ phone: page, demo }) => {
    await openShop(page, demo, { gatewayName });
    await buy(page);
    await press(page, 'Refuse');
    await expectNothingBought(page);
    await page.getByRole('button', { name: 'Gold' }).click();
    await page.getByRole('button', { name: 'Buy ticket for' }).click();
    await press(page, 'Close');
    await expectNothingBought(page);

    // Set before paying, so that the waiting message can be seen. The success then has to appear
    // without another press.
    await demo.confirmAfter(5000);
    await page.getByRole('button', { name: 'Gold' }).click();
    await page.getByRole('button', { name: 'Buy ticket for' }).click();
    await press(page, 'Pay');
    await expect(page.getByText('Please wait while we confirm the payment...')).toBeVisible();
    await expectBought(page, demo, { gateway: gatewayName, amount: 499, currency: 'INR' });
  });
}

for (const gatewayName of ['Easebuzz', 'PhonePe']) {
  test(`${gatewayName} takes the money on its own page, whose end says nothing`, async ({ phone: page, demo }) => {
    await openShop(page, demo, { gatewayName });
    const sheet = page.frameLocator('iframe[title="Payment"]');
    await buy(page);
    await sheet.getByRole('button', { name: 'Refuse' }).click();
    await expectNothingBought(page);
    // With the confirmation three seconds late, the app can't take the closing of the page for a
    // result and has to keep asking the back end.
    await demo.confirmAfter(3000);
    await choose(page, 'Gold');
    await sheet.getByRole('button', { name: 'Pay' }).click();
    await expectBought(page, demo, { gateway: gatewayName, amount: 499, currency: 'INR' });
  });
}

test('of two films at one price the store opens the one that was paid for', async ({ phone: page, demo }) => {
  await openShop(page, demo);
  // Both films carry the same product id, so the store's receipt alone can't tell which of them
  // was paid for.
  const rental = { TVOD: { price: 99, currency: 'INR', validity: '2', productIdAndroid: 'film.99' } };
  // 23 times c and an 8 makes an id of 24 characters that differs from the first film's in its
  // last place.
  const second = { ...film, ...rental, _id: `${'c'.repeat(23)}8`, title: 'The Second Room' };
  await demo.put('content', film._id, rental);
  await demo.put('content', second._id, second);

  // Its buyer goes on to the second before anybody has confirmed the first.
  await demo.fault({ path: 'payment/in-app-purchase', status: 500 });
  await buy(page, 'TVOD');
  await press(page, 'Pay');
  await expect(page.getByText('Please wait while we check for payment status !')).toBeVisible();
  await page.goto(`/content/x/v-${second._id}-x`);
  await page.getByRole('button', { name: 'Play video' }).click();
  await choose(page, 'TVOD');
  await expect(page.getByText('An earlier purchase on this phone has to be finished first.')).toBeVisible();
  await demo.heal();
  // Starting anew with a working back end is what settles the open sale; nothing is pressed for
  // it.
  await page.reload();
  const rented = async () =>
    (await demo.records<{ status: string; videoId?: string }>('orders'))
      .filter(({ status, videoId }) => status === 'payment_verified' && [film._id, second._id].includes(videoId ?? ''))
      .map(({ videoId }) => videoId);
  // Looks at verified orders for either film, so a grant to the second, whose page is open, would
  // fail here.
  await expect.poll(rented).toEqual([film._id]);
  expect(await demo.payments()).toHaveLength(1);
});

/** The store has sold a package, and the back end can't be told. */
async function payUnheard(page: Page, demo: Demo) {
  await openShop(page, demo);
  await demo.put('packages', gold._id, { productIdAndroid: 'gold.monthly' });
  // Stays in force when this helper returns. The caller decides when to call demo.heal, and until
  // then the sale remains unsettled.
  await demo.fault({ path: 'payment/in-app-purchase', status: 500 });
  await buy(page);
  await press(page, 'Pay');
  await expect(page.getByText('Please wait while we check for payment status !')).toBeVisible();
}

test('what the store has sold belongs to whoever paid, also after somebody else has signed in', async ({ phone: page, demo }) => {
  await payUnheard(page, demo);
  const next = { username: 'next@example.com', password: 'secret1', verified: true, status: 1 };
  await demo.put('users', 'd'.repeat(24), next);
  await signInAs(page, demo, next.username);
  // Healed while the second viewer is signed in, so a wrong grant would now be possible and would
  // show in the list of holders.
  await demo.heal();
  await buy(page);
  await expect(page.getByText('An earlier purchase on this phone has to be finished first.')).toBeVisible();
  expect(await holdersOf(demo, gold)).toEqual([]);
  await signInAs(page, demo);
  // Opening the app as the buyer is enough to have the purchase granted, without going to the
  // checkout.
  await page.goto('/');
  await expect(page.getByText('Gold: Purchase Successful !!')).toBeVisible();
  expect(await holdersOf(demo, gold)).toEqual(['asha@example.com']);
  expect(await demo.payments()).toHaveLength(1);
});

test("what the store has sold before the app was installed anew is still its buyer's", async ({ phone: page, demo }) => {
  await payUnheard(page, demo);
  // Has the same origin, and so the same localStorage, but does not run the app, which could
  // otherwise write its own state back while it is being changed.
  await page.goto('/sitemap.xml');
  await page.evaluate(() => {
    const sold = JSON.parse(localStorage.getItem('vantor:store')!);
    localStorage.clear();
    // The store's record of the sale survives the new installation, but its token no longer leads
    // to an order. Clearing the rest takes the session with it, hence the new sign-in.
    localStorage.setItem('vantor:store', JSON.stringify([{ ...sold[0], token: 'of an order that nobody remembers' }]));
  });
  await signInAs(page, demo);
  await demo.heal();

  // The back end may know better than the phone whose it is.
  await demo.fault({ path: 'payment/in-app-purchase', status: 400, times: 1 });
  await buy(page);
  await expect(page.getByText('An earlier purchase on this phone has to be finished first.')).toBeVisible();
  // The second try hands in the same sale and succeeds. Pay is not pressed again, and the one
  // charge of 499 is the first.
  await buy(page);
  await expectBought(page, demo, { gateway: 'InAppPurchase', amount: 499 });
  expect(await page.evaluate(() => localStorage.getItem('vantor:store'))).toBe('[]');
});

test('a receipt that was refused is an answer, and is handed in again by the next try', async ({ phone: page, demo }) => {
  await openShop(page, demo);
  await demo.put('packages', gold._id, { productIdAndroid: 'gold.monthly' });
  // A 400 is a definite no, so the app reports an error and closes the checkout, whereas a 500
  // keeps it waiting.
  await demo.fault({ path: 'payment/in-app-purchase', status: 400 });
  await buy(page);
  await press(page, 'Pay');
  await expect(page.getByText('Error in Purchase, try again!')).toBeVisible();
  await expectNothingBought(page);
  await demo.heal();
  // No press on Pay follows: the store has already been paid, and choosing Gold again hands in
  // that receipt.
  await choose(page, 'Gold');
  await expectBought(page, demo, { amount: 499 });
});

test("the phone's store sells at its own price, and what it has sold is granted once", async ({ phone: page, demo }) => {
  await openShop(page, demo, { theme: { screens: { coupons: true } } });
  await demo.put('packages', gold._id, { productIdAndroid: 'gold.monthly', autoPayment: true });
  await demo.put('packages', silver._id, { productIdAndroid: 'silver.monthly' });
  await openCheckout(page);
  await page.getByRole('button', { name: 'Gold' }).click();
  await expect(page.getByRole('button', { name: 'Buy ticket for INR 499' })).toBeVisible();
  // Coupons are switched on in the theme, yet the field is missing, as the store charges its own
  // price. The button is awaited first, because a page that has not been drawn yet would pass this
  // check as well.
  await expect(page.getByRole('textbox', { name: 'Coupon' })).toBeHidden();
  await page.getByRole('button', { name: 'Buy ticket for' }).click();
  await press(page, 'Close');
  await expect(page.getByText('Payment has been cancelled')).toBeVisible();
  await expectNothingBought(page);

  // The app is closed before the back end could be asked.
  await demo.fault({ path: 'payment/in-app-purchase', status: 500 });
  await page.getByRole('button', { name: 'Gold' }).click();
  await page.getByRole('button', { name: 'Buy ticket for' }).click();
  await press(page, 'Pay');
  await expect(page.getByText('Please wait while we check for payment status !')).toBeVisible();
  // That holds up nobody who wants something else.
  await page.goto(`/packages/${silver._id}`);
  await page.getByRole('button', { name: 'Buy Now' }).click();
  await expect(page.getByRole('button', { name: 'Buy ticket for INR 199' })).toBeVisible();
  await page.goto('/sitemap.xml');
  // The back end recovers while the app is not running, so the next start is the first chance to
  // settle the sale.
  await demo.heal();
  await page.goto('/');
  await expect(page.getByText('Gold: Purchase Successful !!')).toBeVisible();
  await page.reload();
  // Waits until the app has started again; the absence of the message would prove nothing on an
  // empty page.
  await expect(page.getByRole('tab', { name: 'Home' }).last()).toBeVisible();
  await expect(page.getByText('Purchase Successful !!')).toBeHidden();

  expect(await demo.payments()).toMatchObject([{ gateway: 'InAppPurchase', amount: 499, currency: 'INR' }]);
  const orders = await demo.records<{ status: string; products?: { _id: string }[] }>('orders');
  // Counts the verified orders as well as the payments, since one charge could still have been
  // granted twice.
  expect(orders.filter(({ status, products }) => status === 'payment_verified' && products?.[0]?._id === gold._id)).toHaveLength(1);

  await page.goto(`/packages/${gold._id}`);
  await page.getByRole('button', { name: 'Cancel Subscription' }).click();
  await page.getByRole('button', { name: 'Ok' }).click();
  await expect(page.getByText('This package has no subscription that can be cancelled here')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('vantor:store'))).toBe('[]');
});
