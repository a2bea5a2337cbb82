/*
 * Buys a plan on an emulated phone, from the choice of region to the downloaded invoice, and then
 * checks when the coupon field goes away. Both tests sign in with a stored billing address, so
 * neither has to fill one in on the way to payment.
 */
import { expect, test } from './app';
import { atGateway, charges, checkout, chooseRegion, id, openPlans, press, says, signIn, total, world } from './plansJourneys';

test.use({ device: 'android' });

const home = {
  name: 'Asha',
  mobile: '98',
  streetAdd1: '7 Harbour Road',
  city: 'Kochi',
  state: 'Kerala',
  zipCode: '682001',
  country: 'India',
};

test('a phone sells a region plan in whole rupees, and keeps its invoice', async ({ phone: page, demo }) => {
  await signIn(page, demo, { billingAddress: home });
  await openPlans(page, demo);
  await chooseRegion(page, 'Everywhere');
  await press(page, 'Proceed to Payment');
  await expect(checkout(page).getByText('18%CGST')).toBeVisible();
  // 18 % of 999 are 179.82.
  await expect(total(page)).toHaveText('TotalINR 1179');
  await press(page, 'Continue To Payment');
  await atGateway(page, 'Pay');
  await expect(says(page, 'Purchase Successful')).toBeVisible();
  // 999 and 179.82 make 1178.82, which is rounded to 1179. The gateway must be asked for the same
  // sum that the dialog has shown.
  expect(await charges(demo)).toEqual(['INR 1179']);

  await page.goto('/transactions');
  await expect(page.getByText(`${world.name} (Everywhere)`)).toBeVisible();
  await page.getByRole('button', { name: /^Details of/ }).click();
  // The wait starts before the press and is awaited after it; started later, it could miss the
  // download.
  const file = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download Invoice' }).click();
  expect((await file).suggestedFilename()).toMatch(/\.pdf$/);
});

test('what a phone’s store sells takes no coupon', async ({ phone: page, demo }) => {
  await signIn(page, demo, { billingAddress: home });
  await openPlans(page, demo);
  await expect(checkout(page).getByText('Have a Coupon?')).toBeVisible();
  await demo.put('packages', id(3), { productIdAndroid: 'world.plan' });
  await page.reload();
  await page.getByRole('button', { name: 'Play video' }).click();
  // The dialog must be there first, because a count of zero would also hold on a page that has not
  // opened it yet.
  await expect(checkout(page).getByRole('button', { name: 'Proceed to Payment' })).toBeVisible();
  await expect(checkout(page).getByText('Have a Coupon?')).toHaveCount(0);
});
