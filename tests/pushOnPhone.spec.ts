/*
 * Tests of what happens when a notification is opened. No push service takes part: the tests
 * dispatch a vantor:push event on the window, whose detail holds the address to open and, where
 * there is a button, its action. The app then has to change its address, and to clear away
 * whatever lay over the page.
 */
import { expect, signInAs, test } from './app';

test.use({ device: 'android' });

test('an opened notification leads on at once, and its button copies a coupon', async ({ phone: page, demo, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await demo.configure({ oneSignalId: 'push-of-lumen', appUrl: 'https://lumen.example' });
  await page.goto('/');
  // The address begins with the configured appUrl, and its remainder is opened within the app. Of
  // coupon_code_SAVE10, the part after the prefix lands in the clipboard.
  const detail = { launchURL: 'https://lumen.example/search?SearchedText=rain', actionId: 'coupon_code_SAVE10' };
  // An event sent before the app listens is lost, so it is sent again until the address changes.
  await expect(async () => {
    await page.evaluate((opened) => window.dispatchEvent(new CustomEvent('vantor:push', { detail: opened })), detail);
    await expect(page).toHaveURL(/\/search\?SearchedText=rain$/, { timeout: 200 });
    // Later its viewer would be somewhere else by then.
  }).toPass({ timeout: 6000 });
  await expect(page.getByText('Coupon code copied to clipboard.')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('SAVE10');
});

test('what a notification opens is seen, also by whoever was about to pay', async ({ phone: page, demo, context }) => {
  await demo.configure({ oneSignalId: 'push-of-lumen' });
  const content = await demo.records<{ _id: string; title: string }>('content');
  await signInAs(page, demo);
  await page.goto(`/content/film/v-${content.find(({ title }) => title === 'The Salt Road')!._id}-x`);
  await page.getByRole('button', { name: 'Start Watching' }).click();
  const payment = page.getByRole('dialog', { name: 'Payment' });
  await expect(payment.getByText('Rent it now')).toBeVisible();

  // A lost connection is no reason to begin anew, and the way back still closes the payment alone.
  await context.setOffline(true);
  await expect(page).toHaveURL(/no-internet/);
  await context.setOffline(false);
  await expect(page).toHaveURL(/\/content\//);
  await expect(page).toHaveURL(/checkout=1/);
  await expect(payment).toBeVisible();
  await page.goBack();
  // One step back removes the dialog; that the film's page is still there shows in the next press.
  await expect(payment).toHaveCount(0);
  await page.getByRole('button', { name: 'Start Watching' }).click();
  await expect(payment).toBeVisible();

  await page.evaluate((detail) => window.dispatchEvent(new CustomEvent('vantor:push', { detail })), { launchURL: '/search' });
  await expect(page).toHaveURL(/\/search$/);
  await expect(payment).toHaveCount(0);
});
