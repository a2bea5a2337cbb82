import { expect, test } from './app';

test.use({ device: 'android' });

test('an opened notification leads on at once, and its button copies a coupon', async ({ phone: page, demo, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await demo.configure({ oneSignalId: 'push-of-lumen', appUrl: 'https://lumen.example' });
  await page.goto('/');
  const detail = { launchURL: 'https://lumen.example/search?SearchedText=rain', actionId: 'coupon_code_SAVE10' };
  await expect(async () => {
    await page.evaluate((opened) => window.dispatchEvent(new CustomEvent('vantor:push', { detail: opened })), detail);
    await expect(page).toHaveURL(/\/search\?SearchedText=rain$/, { timeout: 200 });
    // Later its viewer would be somewhere else by then.
  }).toPass({ timeout: 6000 });
  await expect(page.getByText('Coupon code copied to clipboard.')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('SAVE10');
});
