import { expect, test } from './app';
import { buy, expectBought, expectNothingBought, gold, openCheckout, openShop, press, silver } from './buyingJourneys';

test.use({ device: 'android', timezoneId: 'Asia/Kolkata' });

for (const gatewayName of ['Stripe', 'Cashfree', 'Easebuzz', 'PhonePe']) {
  test(`${gatewayName}: refused, left, and confirmed late`, async ({ phone: page, demo }) => {
    await openShop(page, demo, { gatewayName });
    await buy(page);
    await press(page, 'Refuse');
    await expectNothingBought(page);
    await page.getByRole('button', { name: 'Gold' }).click();
    await page.getByRole('button', { name: 'Buy ticket for' }).click();
    await press(page, 'Close');
    await expectNothingBought(page);

    await demo.confirmAfter(5000);
    await page.getByRole('button', { name: 'Gold' }).click();
    await page.getByRole('button', { name: 'Buy ticket for' }).click();
    await press(page, 'Pay');
    await expect(page.getByText('Please wait while we confirm the payment...')).toBeVisible();
    await expectBought(page, demo, { gateway: gatewayName, amount: 499, currency: 'INR' });
  });
}

test("the phone's store sells at its own price, and what it has sold is granted once", async ({ phone: page, demo }) => {
  await openShop(page, demo, { theme: { screens: { coupons: true } } });
  await demo.put('packages', gold._id, { productIdAndroid: 'gold.monthly' });
  await demo.put('packages', silver._id, { productIdAndroid: 'silver.monthly' });
  await openCheckout(page);
  await page.getByRole('button', { name: 'Gold' }).click();
  await expect(page.getByRole('button', { name: 'Buy ticket for INR 499' })).toBeVisible();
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
  await demo.heal();
  await page.goto('/');
  await expect(page.getByText('Gold: Purchase Successful !!')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Home' }).last()).toBeVisible();
  await expect(page.getByText('Purchase Successful !!')).toBeHidden();

  expect(await demo.payments()).toMatchObject([{ gateway: 'InAppPurchase', amount: 499, currency: 'INR' }]);
  const orders = await demo.records<{ status: string; products?: { _id: string }[] }>('orders');
  expect(orders.filter(({ status, products }) => status === 'payment_verified' && products?.[0]?._id === gold._id)).toHaveLength(1);
  expect(await page.evaluate(() => localStorage.getItem('vantor:store'))).toBe('[]');
});
