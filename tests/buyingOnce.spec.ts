/*
 * Takes purchases through a real browser, breaks into them half way, and then counts in the demo
 * back end what was paid, ordered or owned. A test brings one or more tabs as far as the checkout,
 * disturbs them with a reload, a second tab, an ended session or a changed price, and lets them go
 * on. What the page says and what the demo recorded are checked apart, since thanks on the screen
 * do not prove a single charge. The demo is changed while pages stand open, so the place of its
 * calls between the steps matters.
 */
import type { Page } from '@playwright/test';
import { expect, PHONE, signInAs, test } from './app';
import { buy, checkout, film, gold, holdersOf, loseAnswer, openCheckout, openShop, press, silver } from './buyingJourneys';
import { forgetLogin } from './signInSteps';

test.use({ timezoneId: 'Asia/Kolkata' });

/**
 * The password field is filled only after Enter has sent the name, because the form asks in two
 * steps. It returns without waiting for the sign-in to finish, so the caller's next step has to
 * wait for something that only a signed-in page shows.
 */
async function signIn(page: Page, username = 'asha@example.com') {
  await page.getByLabel('Enter Phone Number or Email ID').fill(username);
  await page.keyboard.press('Enter');
  await page.getByLabel('Enter Password', { exact: true }).fill('secret1');
  await page.keyboard.press('Enter');
}

test('one order is charged once, and for whoever is signed in: left, reloaded, paid in two tabs, confirmed late', async ({
  phone: page,
  demo,
  context,
}) => {
  await openShop(page, demo);
  // Counted before anything is bought, because the demo may hold orders already. The checkout
  // opens three times below, twice in this tab and once in the other, and yet only one order may
  // be added.
  const orders = (await demo.records('orders')).length;
  // Somebody else's address was typed in before.
  const accounts = await demo.records<{ _id: string; username: string }>('users');
  const ravi = accounts.find(({ username }) => username === 'ravi@example.com')!;
  // The id is stored as JSON, quotes included. It names Ravi while Asha is signed in, so the check
  // of Gold's holders at the end fails if the purchase goes by this entry.
  await page.evaluate((id) => sessionStorage.setItem('vantor-secure:userId', JSON.stringify(id)), ravi._id);
  const sheet = page.getByRole('dialog', { name: 'checkout' });

  await buy(page);
  await expect(sheet).toBeVisible();
  // The reload drops the open checkout without paying. The order begun there has to serve again,
  // or the count at the end would be higher by more than one.
  await page.reload();
  await page.getByRole('button', { name: 'Play video' }).click();
  await expect(page.getByRole('button', { name: 'Gold' })).toBeVisible({ timeout: 5000 });

  const other = await context.newPage();
  await buy(other);
  await expect(other.getByRole('dialog', { name: 'checkout' })).toBeVisible();

  // Paid, and the bank's page hangs.
  await demo.confirmAfter(80000);
  await page.getByRole('button', { name: 'Gold' }).click();
  await page.getByRole('button', { name: 'Buy ticket for' }).click();
  // The route has to stand before Pay is pressed. It takes the answer from the page and not the
  // payment from the back end: the page reports a failed fetch, while the demo ends up with one
  // payment.
  await page.route('**/gateway/bills/**', loseAnswer);
  await press(page, 'Pay');
  await expect(sheet.getByText('Failed to fetch')).toBeVisible();
  // A full page load forgets what the checkout held in memory, so the pending payment shown here
  // must have been kept somewhere else.
  await page.goto('/transactions');
  await expect(page.getByText('Being confirmed')).toBeVisible();

  // This checkout was opened before the first tab paid and still offers to pay. The refusal has to
  // come at the press, as the tab was not reloaded.
  await press(other, 'Pay');
  await expect(other.getByText('This order has been paid for already')).toBeVisible();
  await press(other, 'Close');
  await expect(checkout(other)).toBeHidden();
  // It would be told as well, and the buyer thanked only once.
  await other.close();

  await page.reload();
  await demo.confirmAfter(0);
  await expect(page.getByText('Gold: Purchase Successful !!')).toBeVisible();
  // Matching against an array also compares its length, so a second payment of any amount fails
  // here.
  expect(await demo.payments()).toMatchObject([{ amount: 499 }]);
  expect(await demo.records('orders')).toHaveLength(orders + 1);
  expect(await holdersOf(demo, gold)).toEqual(['asha@example.com']);
});

test('a buyer whose session ends signs in, and goes on: with what they had chosen, and with what they had paid for', async ({
  phone: page,
  demo,
}) => {
  await openShop(page, demo);
  // A locator is looked up anew at each use, so this one serves before and after the sign-in. As
  // the price is part of the name, the second press also shows that Silver is still chosen.
  const proceed = page.getByRole('button', { name: 'Buy ticket for INR 199' });
  await openCheckout(page);
  await page.getByRole('button', { name: 'Silver' }).click();
  await forgetLogin(page, demo);
  await proceed.click();
  await signIn(page);
  await proceed.click();
  await expect(page.getByRole('dialog', { name: 'checkout' })).toBeVisible();

  // This time the login goes while the checkout is open. The payment itself still succeeds, and
  // only its confirmation waits for the sign-in.
  await forgetLogin(page, demo);
  await press(page, 'Pay');
  await expect(page.getByText('Your payment for Silver is confirmed as soon as you have signed in again.')).toBeVisible();
  await signIn(page);
  await expect(page.getByText('Silver: Purchase Successful !!')).toBeVisible();
  await expect(page).toHaveURL(/\/content\//);
  expect(await demo.payments()).toHaveLength(1);
});

test('a buyer who signs out leaves no more of a payment in the browser than its order, and is thanked when they are back', async ({
  phone: page,
  demo,
}) => {
  await openShop(page, demo);
  // Gives the raw stored text, or null once the entry is gone. It is a function so that
  // expect.poll can read again until the sign-out has done its work.
  const kept = () => page.evaluate(() => localStorage.getItem('vantor-secure:check_iap_statsu'));
  const signOut = async () => {
    await page.goto('/more');
    await page.getByRole('button', { name: 'Logout' }).last().click();
    await page.getByRole('button', { name: 'Yes', exact: true }).click();
  };
  await buy(page);
  // Nothing was paid here, so nothing has to outlive the sign-out and the whole entry must go. The
  // second half pays first, and there a remainder has to stay.
  await press(page, 'Close');
  await expect(checkout(page)).toBeHidden();
  await signOut();
  await expect.poll(kept).toBeNull();

  await signInAs(page, demo);
  await demo.confirmAfter(80000);
  await buy(page);
  await press(page, 'Pay');
  await expect(page.getByText('Please wait while we confirm the payment...')).toBeVisible();
  // Gold stands in the entry before the sign-out, which gives the stricter match below its
  // meaning.
  expect(await kept()).toContain('Gold');
  await signOut();
  // The pattern is tied to both ends: one entry with an order, a state and a time, and nothing
  // else. A plan's name or a price left in it would not match.
  await expect.poll(kept).toMatch(/^\[{"orderId":"\w+","state":"taken","time":\d+}]$/);

  await demo.confirmAfter(0);
  await signInAs(page, demo);
  await page.goto('/');
  await expect(page.getByText('Gold: Purchase Successful !!')).toBeVisible();
  await expect.poll(kept).toBeNull();
  expect(await demo.payments()).toHaveLength(1);
});

test('what costs nothing is its buyer’s, also when they close the page before the back end has heard of it', async ({
  phone: page,
  demo,
}) => {
  await openShop(page, demo);
  // A discount of 100 percent brings the price to INR 0, so this purchase has no step in which Pay
  // is pressed.
  const coupon = { validity: '', purchaseType: ['SVOD'], noOfUse: 1, noOfTimesUsed: 0, type: 2, discount: { percent: 100 } };
  await demo.put('coupons', film._id, { ...coupon, code: 'ALL' });
  await openCheckout(page);
  await page.getByRole('button', { name: 'Gold' }).click();
  await page.getByRole('textbox', { name: 'Coupon' }).fill('ALL');
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByRole('button', { name: 'Buy ticket for' })).toHaveText('Buy ticket for INR 0');
  // Listening starts before the press, since the request could otherwise be over before anybody
  // waits for it. It is awaited only after the press.
  const isConfirming = page.waitForRequest((request) => request.method() === 'PUT' && request.url().includes('/orders/'));
  // A handler that neither answers nor continues leaves the request hanging, so the page has sent
  // its confirmation and the back end never gets it.
  await page.route('**/api/orders/*', () => undefined);
  await page.getByRole('button', { name: 'Buy ticket for' }).click();
  await isConfirming;
  // Leaving for a plain document unloads the app with its request unanswered. The route can then
  // be lifted without the old page getting through after all.
  await page.goto('/sitemap.xml');
  await page.unroute('**/api/orders/*');
  // Without this check the success below could come from a confirmation that had slipped through
  // before the page was left.
  expect(await holdersOf(demo, gold)).toEqual([]);
  await page.goto('/');
  await expect(page.getByText('Gold: Purchase Successful!!')).toBeVisible();
  expect(await holdersOf(demo, gold)).toEqual(['asha@example.com']);
});

test('whoever signs in after a buyer neither sees nor pays what was begun in another tab', async ({ phone: page, demo, context }) => {
  await openShop(page, demo);
  await buy(page);
  const sheet = page.getByRole('dialog', { name: 'checkout' });
  await expect(sheet).toBeVisible();

  // Tabs of one context share their storage, so a sign-in here changes the user for the first tab
  // too. That tab is not touched again and has to close its checkout by itself.
  const other = await context.newPage();
  await signInAs(other, demo, 'meera@example.com');
  await expect(sheet).toBeHidden();
  await expect(checkout(page)).toBeHidden();
  expect(await demo.payments()).toEqual([]);
});

test('what was bought in one tab is not sold again in the other', async ({ phone: page, demo, context }) => {
  await openShop(page, demo);
  const [other, thinking, list] = [await context.newPage(), await context.newPage(), await context.newPage()];
  for (const tab of [other, thinking]) {
    await openCheckout(tab);
    await tab.getByRole('button', { name: 'Gold' }).click();
  }
  // Both tabs chose Gold at the old price. Only the one called thinking presses before the
  // purchase and learns of 599; the other keeps its old view until everything is over.
  await demo.put('packages', gold._id, { payments: [{ currency: 'INR', value: 599 }] });
  await thinking.getByRole('button', { name: 'Buy ticket for' }).click();
  await expect(thinking.getByText('The price is INR 599 now.')).toBeVisible();
  await list.goto(`/packages/${gold._id}`);
  // Waiting for Buy Now first makes sure that Purchased appears later on a page that was already
  // open, and not on one that loaded after the payment.
  await expect(list.getByRole('button', { name: 'Buy Now' })).toBeEnabled();
  await buy(page);
  await press(page, 'Pay');
  await expect(page.getByText('Gold: Purchase Successful !!')).toBeVisible();
  await expect(list.getByRole('button', { name: 'Purchased', exact: true })).toBeVisible();
  await other.getByRole('button', { name: 'Buy ticket for' }).click();
  await thinking.getByRole('button', { name: 'Pay INR 599' }).click();
  for (const tab of [other, thinking]) {
    await expect(tab.getByText('The Locked Room: Purchased')).toBeVisible();
    await expect(checkout(tab)).toBeHidden();
  }
  expect(await demo.payments()).toHaveLength(1);
});

test('a film is rented once, from whatever device', async ({ phone: page, demo, browser }) => {
  await openShop(page, demo);
  await demo.put('content', film._id, { TVOD: { price: 99, currency: 'INR', validity: '2' } });
  // A context of its own shares neither storage nor cookies with the first one, so the two devices
  // can learn of each other only through the back end.
  const elsewhere = await browser.newContext({ baseURL: demo.origin, viewport: PHONE, timezoneId: 'Asia/Kolkata' });
  const other = await elsewhere.newPage();
  await signInAs(other, demo);
  // Both checkouts are open before either pays. Otherwise the second device could find the film
  // rented already and would never get to its Pay button.
  for (const device of [page, other]) await buy(device, 'TVOD');
  await press(page, 'Pay');
  await expect(page.getByText('The Locked Room: Purchase Successful !!')).toBeVisible();
  await press(other, 'Pay');
  await expect(other.getByText('This order has been paid for already')).toBeVisible();
  await press(other, 'Close');
  await expect(other.getByText('The Locked Room: Purchase Successful !!')).toBeVisible();
  expect(await demo.payments()).toMatchObject([{ amount: 99 }]);
  await elsewhere.close();
});

test('a bigger plan bought at the device limit lets its buyer in', async ({ phone: page, demo }) => {
  await openShop(page, demo);
  // Drops the login that the shop was opened with, so that the sign-in form can be used for an
  // account at its limit.
  await page.evaluate(() => localStorage.clear());
  await demo.put('packages', gold._id, { maxDevices: 4 });
  await demo.put('packages', silver._id, { maxDevices: 1 });
  await page.goto('/login');
  await signIn(page, 'full@example.com');
  await expect(page.getByText('Upgrade Your Plan')).toBeVisible();

  // Its owner has given up there. Who comes next must not pay for them.
  await page.goto('/packages');
  await page.getByRole('button', { name: /^Gold/ }).click();
  await page.getByRole('button', { name: 'Buy Now' }).click();
  await expect(page).toHaveURL(/\/login/);
  await signIn(page, 'full@example.com');
  await page.getByText('Upgrade Your Plan').click();
  await page.getByRole('button', { name: /^Gold/ }).click();
  // It would leave its buyer at the door.
  await expect(page.getByRole('button', { name: /^Silver/ })).toBeHidden();
  await page.getByRole('button', { name: 'Buy Now' }).click();
  await page.getByRole('button', { name: 'Buy ticket for' }).click();
  await press(page, 'Pay');
  await expect(page.getByText('Login Successfully')).toBeVisible();
  // Thanks for signing in do not show who owns the plan. Its own page, opened anew as this user,
  // does.
  await page.goto(`/packages/${gold._id}`);
  await expect(page.getByRole('button', { name: 'Purchased', exact: true })).toBeVisible();
  expect(await demo.payments()).toHaveLength(1);
});
