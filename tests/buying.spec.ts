/*
 * Buys packages, a rental and offers with coupons through the shop's pages, and compares what the
 * viewer reads with what the demo back end has recorded as paid. openShop resets the packages and
 * the film, sets the gateway and signs the viewer in, so changes to those rows made with demo.put
 * have to come after it. Trouble is arranged through demo.fault, demo.confirmAfter or page.route
 * before the press it is meant to hit. The shared helpers hand state on: expectNothingBought ends
 * with the checkout open again, so the next package can be chosen straight after it.
 */
import { expect, test } from './app';
import {
  buy,
  checkout,
  choose,
  expectBought,
  expectNothingBought,
  film,
  gold,
  loseAnswer,
  openCheckout,
  openShop,
  press,
  silver,
  SIZES,
} from './buyingJourneys';

// The rupee prices expected below go with this time zone; the group at the end switches to London
// and is offered dollars and pounds for the same kind of rows.
test.use({ timezoneId: 'Asia/Kolkata' });

// The phone's design 2 is that of the journeys below.
for (const [size, subscriptionCard] of [
  ['phone', 0],
  ['phone', 1],
  ['desktop', 0],
  ['desktop', 2],
  ['desktop', 4],
] as const) {
  test(`a locked film is bought and plays: design ${subscriptionCard} on a ${size}`, async ({ page, demo }) => {
    await page.setViewportSize(SIZES[size]);
    await openShop(page, demo, { theme: { subscriptionCard } });
    await openCheckout(page);
    // Design 0 has a slide for each package and a button that buys from the slide, so Silver is
    // reached by paging. The other designs choose by name and then go on, under one of two labels,
    // which the pattern lets through alike.
    if (subscriptionCard === 0) {
      await page.getByRole('button', { name: 'Slide 2 of 2' }).click();
      await page.getByRole('button', { name: 'Buy now for INR 199' }).click();
    } else {
      await page.getByRole('button', { name: 'Silver' }).click();
      await page.getByRole('button', { name: /^(Next|Buy ticket for INR 199)$/ }).click();
    }
    await press(page, 'Pay');
    await expectBought(page, demo, { gateway: 'Razorpay', amount: 199, currency: 'INR' });
  });
}

test('a coupon lowers the price for as long as its code stands', async ({ phone: page, demo }) => {
  await openShop(page, demo);
  // The parts both coupons share. Their rows are stored under the ids of the film and of Gold
  // merely because those are keys at hand; the collection is another one, so nothing collides.
  const coupon = { validity: '', purchaseType: ['SVOD'], noOfUse: 0, noOfTimesUsed: 0, type: 2 };
  await demo.put('coupons', film._id, { ...coupon, code: 'TEN', discount: { percent: 10 } });
  await demo.put('coupons', gold._id, { ...coupon, code: 'ALL', discount: { percent: 100 } });
  await openCheckout(page);
  await page.getByRole('button', { name: 'Gold' }).click();
  const code = page.getByRole('textbox', { name: 'Coupon' });
  // The name is matched as a part of the label, so this finds the button whatever price it shows,
  // and toHaveText then checks the whole label with the price.
  const proceed = page.getByRole('button', { name: 'Buy ticket for' });

  // An answer about a code that is no longer there counts for nothing.
  await demo.fault({ path: 'coupons', delay: 1000, times: 1 });
  await code.fill('TEN');
  // Listening has to begin before the press, or the answer could slip by unheard. The delay of a
  // second leaves time to shorten the code to TE while the request is still out.
  const old = page.waitForResponse(/\/coupons/);
  await page.getByRole('button', { name: 'Apply' }).click();
  await code.fill('TE');
  await old;
  // The full price already stands there before the late answer is dealt with, so the check would
  // pass too early. This gives the page time to take the answer wrongly, if it were going to.
  await page.waitForTimeout(300);
  await expect(proceed).toHaveText('Buy ticket for INR 499');

  // Nobody pays the full price while the answer is on its way.
  await demo.fault({ path: 'coupons', delay: 2000, times: 1 });
  await code.fill('TEN');
  await page.getByRole('button', { name: 'Apply' }).click();
  // The two seconds of delay are what makes this moment observable. Afterwards 10 per cent off 499
  // leaves 449.1, which is shown as 449.
  await expect(proceed).toBeDisabled();
  await expect(proceed).toHaveText('Buy ticket for INR 449');
  await expect(proceed).toBeEnabled();
  // One more letter is enough to bring back 499, before the new code has been sent. Enter then
  // sends it, just as the button does.
  await code.fill('TENX');
  await expect(proceed).toHaveText('Buy ticket for INR 499');
  await code.press('Enter');
  await expect(page.getByText('Invalid coupon')).toBeVisible();

  // It may end while the buyer thinks it over.
  await page.clock.install();
  // Valid for 1800000 ms, which is 30 minutes. The discount is not put again, and the 449 expected
  // below shows that the row has kept its 10 per cent.
  await demo.put('coupons', film._id, { code: 'TEN', validity: new Date(Date.now() + 1800000).toISOString() });
  await code.fill('TEN');
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(proceed).toHaveText('Buy ticket for INR 449');
  // Jumps 31 minutes, one past the end of the coupon. Nothing is pressed in between: the page
  // itself has to withdraw the discount and say so.
  await page.clock.fastForward('31:00');
  await expect(page.getByText('Invalid coupon')).toBeVisible();
  await expect(proceed).toHaveText('Buy ticket for INR 499');

  // One that pays for everything needs no gateway, but the back end's word.
  await code.fill('ALL');
  await page.getByRole('button', { name: 'Apply' }).click();
  // Fails a single PUT, the one that would complete the order. The price of 0 has to outlast the
  // failure, so that the same button can try again.
  await demo.fault({ method: 'PUT', path: 'orders/', status: 500, times: 1 });
  await proceed.click();
  await expect(page.getByText('This purchase could not be confirmed. Please try again.')).toBeVisible();
  await expect(proceed).toHaveText('Buy ticket for INR 0');
  // Done, and the answer lost: trying again would use the coupon up twice.
  await page.route('**/api/orders/*', (route) => (route.request().method() === 'PUT' ? loseAnswer(route) : route.continue()));
  // The back end carries out this PUT, but the page sees a broken connection. It has to find out
  // that the order is complete instead of reporting a failure.
  await proceed.click();
  await expect(page.getByText('Gold: Purchase Successful!!')).toBeVisible();
  await expect(checkout(page)).toBeHidden();
  // No gateway was involved, so no payment may have been recorded, although the package now
  // belongs to the viewer.
  expect(await demo.payments()).toEqual([]);
  const uses = (await demo.records<{ code: string; noOfTimesUsed: number }>('coupons')).find((each) => each.code === 'ALL');
  // Two presses, one use: the PUT answered with 500 must not have counted, and the one whose
  // answer was lost must have counted once.
  expect(uses?.noOfTimesUsed).toBe(1);
});

test('whom the back end does not let buy a package reads why, in whatever way it says no', async ({ phone: page, demo }) => {
  await openShop(page, demo);
  // A refusal comes either as a success with empty data or as a plain 403. Both have to lead to
  // the same words.
  for (const no of [{ body: { status: { code: 200 }, data: {} } }, { status: 403 }]) {
    // Without a number of times the fault lasts until demo.heal, which ends the round so that the
    // second kind of refusal starts from a working back end.
    await demo.fault({ method: 'POST', path: 'ott/users', ...no });
    await openCheckout(page);
    await page.getByRole('button', { name: 'Silver' }).click();
    await page.getByRole('button', { name: 'Buy ticket for INR 199' }).click();
    await expect(page.getByText('You currently have a higher-tier package.')).toBeVisible();
    await page.getByRole('button', { name: 'Close' }).click();
    await demo.heal();
  }
  // With a coupon they read it earlier.
  await demo.put('coupons', film._id, { code: 'TEN', validity: '', purchaseType: ['SVOD'], type: 2, discount: { percent: 10 } });
  await demo.fault({ method: 'POST', path: 'ott/users', body: { status: { code: 200 }, data: {} } });
  await openCheckout(page);
  // The detour through Gold shows that a choice can be taken back: the price expected below is
  // Silver's 199 and not 499.
  await page.getByRole('button', { name: 'Gold' }).click();
  await page.getByRole('button', { name: 'Back to all options' }).click();
  await page.getByRole('button', { name: 'Silver' }).click();
  await page.getByRole('textbox', { name: 'Coupon' }).fill('TEN');
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText('You have a bigger package.')).toBeVisible();
  // A refused coupon must leave the price untouched; 10 per cent off would have shown 179.
  await expect(page.getByRole('button', { name: 'Buy ticket for' })).toHaveText('Buy ticket for INR 199');
  await page.getByRole('button', { name: 'Close' }).click();
  // The fault still stands here, which does no harm, as this opens the checkout again without
  // ordering anything.
  await expectNothingBought(page);
});

test('after an order that failed the next press buys the same, at the same price', async ({ phone: page, demo }) => {
  await openShop(page, demo, { theme: { subscriptionCard: 0, screens: { coupons: true } } });
  const half = { code: 'HALF', validity: '', purchaseType: ['SVOD'], type: 2, discount: { percent: 50 } };
  await demo.put('coupons', film._id, half);
  await openCheckout(page);
  await page.getByRole('button', { name: 'Slide 2 of 2' }).click();
  // The last field and the last Apply are those of the second slide, Silver. Half of 199 is 99.5,
  // and 99 is what the button asks for.
  await page.getByRole('textbox', { name: 'Coupon' }).last().fill('HALF');
  await page.getByRole('button', { name: 'Apply' }).last().click();
  // Set after the coupon has been applied and for one request, so the first press fails and the
  // second goes through.
  await demo.fault({ method: 'POST', path: 'orders', status: 500, times: 1 });
  await page.getByRole('button', { name: 'Buy now for INR 99' }).click();
  await expect(page.getByText('The order could not be placed. Please try again.')).toBeVisible();
  const again = page.getByRole('button', { name: 'Buy now for INR 99' });
  // Being on the page is not enough: had the slides gone back to Gold, this button would be out of
  // sight and the next press would look like another purchase.
  await expect(again).toBeInViewport();
  await again.click();
  await press(page, 'Pay');
  // The amount that was really charged proves that the coupon was sent along with the second order
  // too, and not just shown.
  await expectBought(page, demo, { amount: 99 });
});

test('a coupon that counts is still there to be seen in a window of another width', async ({ phone: page, demo }) => {
  await openShop(page, demo, { theme: { subscriptionCard: 4 } });
  const coupon = { validity: '', purchaseType: ['SVOD'], noOfUse: 0, noOfTimesUsed: 0, type: 2 };
  await demo.put('coupons', film._id, { ...coupon, code: 'TEN', discount: { percent: 10 } });
  await openCheckout(page);
  await page.getByRole('button', { name: 'Gold' }).click();
  const code = page.getByRole('textbox', { name: 'Coupon' });
  await code.fill('TEN');
  await page.getByRole('button', { name: 'Apply' }).click();
  const proceed = page.getByRole('button', { name: 'Buy ticket for INR 449' });
  await expect(proceed).toBeVisible();
  // The window grows from phone to desktop while the coupon is applied. Were the coupon's state
  // lost in the change of layout, the price would go back to 499 and the field would be empty.
  await page.setViewportSize(SIZES.desktop);
  await expect(proceed).toBeVisible();
  await expect(code).toHaveValue('TEN');
});

test('on a phone that lies down everything can be scrolled to that is to be pressed', async ({ page, demo }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  // Turns the wheel as a person would until the whole button is in view. A plain click would not
  // do as a test, since Playwright scrolls to its target by itself and could reach what a viewer
  // can't.
  const reach = async (name: string) => {
    const button = page.getByRole('button', { name });
    await expect(button).toBeVisible();
    // The wheel acts on whatever lies under the pointer, so it is first put in the middle of the
    // width, 422 of 844, and inside the height of 390.
    await page.mouse.move(422, 250);
    await expect(async () => {
      await page.mouse.wheel(0, 150);
      // Ratio 1 asks for the whole button. The short timeout makes a failed look give way quickly
      // to the next turn of 150 pixels.
      await expect(button).toBeInViewport({ ratio: 1, timeout: 300 });
    }).toPass();
    return button;
  };
  await openShop(page, demo, { theme: { subscriptionCard: 0 } });
  await openCheckout(page);
  await (await reach('Buy now for INR 499')).click();
  await press(page, 'Pay');
  await expect(checkout(page)).toBeHidden();

  // The purchase above is what gives this page an entry to open, so the order of the two halves
  // matters.
  await page.goto('/transactions');
  await page.getByRole('button', { name: /^Details of/ }).click();
  await reach('Download Invoice');

  // A link to a package leads to its place in the list.
  await page.setViewportSize({ width: 390, height: 500 });
  await page.goto(`/packages/${silver._id}`);
  await expect(page.getByRole('button', { name: /^Silver/ }).getByText('Silver')).toBeInViewport();
});

test('a package without a price for the viewer says so, and is not for sale', async ({ desktop: page, demo }) => {
  await openShop(page, demo);
  // The new list replaces the one with rupees, leaving a single price, for France, which does not
  // apply to this viewer.
  await demo.put('packages', silver._id, { payments: [{ currency: 'EUR', value: 9, country: 'France' }] });
  await page.goto('/packages');
  // Hides the imported helper of the same name within this test; here it is a button and not a
  // function.
  const buy = page.getByRole('button', { name: 'Buy Now' });
  await page.getByRole('button', { name: /^Silver Not available/ }).click();
  await expect(buy).toBeDisabled();
  // Gold shares the button, so its being enabled again shows that the block belongs to the chosen
  // package and not to the page.
  await page.getByRole('button', { name: /^Gold INR 499/ }).click();
  await expect(buy).toBeEnabled();
});

for (const gatewayName of ['Razorpay', 'PayU']) {
  test(`${gatewayName}: refused, left, and confirmed late`, async ({ phone: page, demo }) => {
    await openShop(page, demo, { gatewayName });
    // The two gateways are found in different places: Razorpay's sheet is a dialog in the page,
    // PayU's a document in a frame. The rest of the test can then treat them alike.
    const sheet = gatewayName === 'PayU' ? page.frameLocator('iframe[title="Payment"]') : page.getByRole('dialog', { name: 'checkout' });
    // Replaces the imported choose in this test and presses a button of the gateway. The name has
    // to match exactly, as "Pay" would also match longer labels.
    const choose = (name: string) => sheet.getByRole('button', { name, exact: true }).click();

    await buy(page);
    await choose('Refuse');
    await expectNothingBought(page);
    // No openCheckout is needed, because expectNothingBought has just left the list of options
    // open.
    await page.getByRole('button', { name: 'Gold' }).click();
    await page.getByRole('button', { name: 'Buy ticket for' }).click();
    await choose('Close');
    await expectNothingBought(page);
    // The open checkout counts as a step in the history: going back closes it and stays on the
    // film's page.
    await page.goBack();
    await expect(checkout(page)).toBeHidden();
    await expect(page).toHaveURL(/\/content\//);

    // Has to be set before paying. 80 seconds are meant to outlast the steps up to the point where
    // the delay is set to 0, so the payment is still open during all of them.
    await demo.confirmAfter(80000);
    await buy(page);
    await choose('Pay');
    await expect(page.getByText('Please wait while we confirm the payment...')).toBeVisible();
    // It goes on when the buyer has left, and when the app has started anew.
    if (gatewayName === 'PayU') {
      // Its page went through others, which the way back leaves out a moment later.
      await page.waitForTimeout(1000);
      await page.goBack();
      await expect(checkout(page)).toBeHidden();
      await expect(page).toHaveURL(/\/content\//);
      // Throws away what the page held in memory, so the waiting payment has to be picked up again
      // from somewhere that outlives a reload.
      await page.reload();
    }
    await page
      .getByRole('button', { name: gatewayName === 'PayU' ? 'Play video' : 'Back' })
      .first()
      .click();
    // While a payment is unconfirmed no package is offered, which keeps the viewer from paying
    // twice.
    await expect(page.getByRole('button', { name: 'Gold' })).toBeHidden();
    await demo.confirmAfter(0);
    // The list of payments is compared as a whole, so a second charge would fail here, not just a
    // wrong amount.
    await expectBought(page, demo, { gateway: gatewayName, amount: 499 });
  });
}

test('whoever has paid and waits for long reads that nothing has to be paid again, and looks once more', async ({ phone: page, demo }) => {
  await openShop(page, demo);
  // An hour, so that the confirmation can't arrive on its own before the page gives up waiting.
  await demo.confirmAfter(3600000);
  await buy(page);
  await press(page, 'Pay');
  await expect(page.getByText('Please wait while we confirm the payment...')).toBeVisible();
  // Comes before openCheckout, whose navigation loads the page anew; its waiting then runs on the
  // clock that the test controls.
  await page.clock.install();
  await openCheckout(page);
  await expect(page.getByText('Please wait while we confirm the payment...')).toBeVisible();
  const again = page.getByRole('button', { name: 'Look again' });
  // Goes in steps of three seconds because a jump fires a due timer at most once. Between the
  // steps the page can receive an answer and set its next timer, until it stops asking and offers
  // the button.
  await expect(async () => {
    await page.clock.fastForward(3000);
    await expect(again).toBeVisible({ timeout: 300 });
  }).toPass();
  await expect(checkout(page).getByText('You do not have to pay again')).toBeVisible();
  await demo.confirmAfter(0);
  await again.click();
  await expectBought(page, demo, { amount: 499 });
});

test('whoever has gone back on a bank’s pages and leaves is where they were', async ({ phone: page, demo }) => {
  await openShop(page, demo, { gatewayName: 'PayU' });
  // Puts the start page into the history before the film. One step back too many would end there
  // and fail the check of the address at the end.
  await page.goto('/');
  await buy(page);
  const bank = page.frameLocator('iframe[title="Payment"]');
  await expect(bank.getByRole('button', { name: 'Pay' })).toBeVisible();
  const link = `<a href="/hosted/notice">More</a>`;
  // The link is added to the bank's page by hand to give the frame a second document, and with it
  // a step of its own in the tab's history.
  await bank.locator('body').evaluate((body, html) => body.insertAdjacentHTML('beforeend', html), link);
  await bank.getByRole('link', { name: 'More' }).click();
  await expect(bank.getByRole('button', { name: 'Pay' })).toBeHidden();
  // A frame shares its history with the page around it, so this takes back the step inside the
  // frame and leaves the checkout open.
  await page.evaluate(() => history.back());
  await expect(bank.getByRole('button', { name: 'Pay' })).toBeVisible();
  await checkout(page).getByRole('button', { name: 'Back', exact: true }).click();
  await expect(checkout(page)).toBeHidden();
  // Longer than steps are taken back.
  await page.waitForTimeout(1000);
  await expect(page).toHaveURL(/\/content\/[^?]*$/);
});

test('a bank on another host keeps nobody whom it has refused, or who has paid there', async ({ phone: page, demo }) => {
  await openShop(page, demo, { gatewayName: 'PayU' });
  // Rewrites the addresses in the answer that starts the payment, so the bank's page loads from
  // another origin. The browser then keeps the app from reading into the frame, and the result has
  // to reach it in some other way.
  await page.route('**/createTransactionRequest*', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll(demo.origin, demo.otherOrigin) });
  });
  const bank = page.frameLocator('iframe[title="Payment"]');
  await buy(page);
  await bank.getByRole('button', { name: 'Refuse' }).click();
  await expect(page.getByText('Payment cancelled !!')).toBeVisible();
  await expectNothingBought(page);
  await choose(page, 'Gold');
  await bank.getByRole('button', { name: 'Pay' }).click();
  await expectBought(page, demo, { gateway: 'PayU', amount: 499 });
});

test('nobody pays another price than the one that was shown', async ({ desktop: page, demo }) => {
  await openShop(page, demo);
  await openCheckout(page);
  await page.getByRole('button', { name: 'Silver' }).click();
  // The price changes after Silver was chosen, so the page goes on showing 199 until the press
  // makes it look again.
  await demo.put('packages', silver._id, { payments: [{ currency: 'INR', value: 299 }] });
  const proceed = page.getByRole('button', { name: 'Buy ticket for' });
  await expect(proceed).toHaveText('Buy ticket for INR 199');
  await proceed.click();
  await expect(page.getByText('The price is INR 299 now.')).toBeVisible();
  // The press alone must not have charged anything; the viewer has not agreed to 299 yet.
  expect(await demo.payments()).toEqual([]);

  // Whoever thinks it over is shown the new price, and not asked once more. The keyboard stays with the checkout.
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(proceed).toHaveText('Buy ticket for INR 299');
  await page.keyboard.press('Escape');
  await expect(checkout(page)).toBeHidden();
  await openCheckout(page);
  await page.getByRole('button', { name: 'Gold' }).click();
  // This time the viewer agrees: the button naming 599 leads on to the gateway, and 599 is what
  // has to be charged.
  await demo.put('packages', gold._id, { payments: [{ currency: 'INR', value: 599 }] });
  await proceed.click();
  await page.getByRole('button', { name: 'Pay INR 599' }).click();
  await press(page, 'Pay');
  await expectBought(page, demo, { amount: 599 });
});

test('what nobody takes the money for here says so before anything is typed', async ({ phone: page, demo }) => {
  for (const [gatewayName, words] of [
    ['Stripe', 'This can only be paid for in the phone app.'],
    ['Nobody', 'Not a working payment gateway!'],
  ]) {
    // Runs again in each round, as this is what sets the gateway. After the loop the last one,
    // Nobody, still applies and its checkout is still open.
    await openShop(page, demo, { gatewayName });
    await openCheckout(page);
    await page.getByRole('button', { name: 'Gold' }).click();
    await expect(page.getByText(words!)).toBeVisible();
    await expect(page.getByRole('button', { name: 'Buy ticket for' })).toBeDisabled();
  }
  // What costs nothing needs nobody.
  await demo.put('coupons', film._id, { code: 'ALL', validity: '', purchaseType: ['SVOD'], type: 2, discount: { percent: 100 } });
  await page.getByRole('textbox', { name: 'Coupon' }).fill('ALL');
  await page.getByRole('button', { name: 'Apply' }).click();
  // The same button that was disabled a moment ago works at a price of 0, though the gateway has
  // not changed.
  await page.getByRole('button', { name: 'Buy ticket for INR 0' }).click();
  await expect(page.getByText('Gold: Purchase Successful!!')).toBeVisible();
});

test('packages are bought, renew themselves, and are cancelled', async ({ phone: page, demo }) => {
  await openShop(page, demo);
  for (const { _id } of [gold, silver]) {
    await demo.put('packages', _id, { autoPayment: true });
    await page.goto(`/packages/${_id}`);
    await page.getByRole('button', { name: 'Buy Now' }).click();
    await page.getByRole('button', { name: 'Buy ticket for' }).click();
    await press(page, 'Pay');
    await expect(page.getByRole('button', { name: 'Purchased', exact: true })).toBeVisible();
    // Gold is bought first and Silver second, so one row reads as purchased after the first round
    // and two after the second.
    await expect(page.getByRole('button', { name: /^\w+ Purchased/ })).toHaveCount(_id === gold._id ? 1 : 2);
  }
  const cancel = page.getByRole('button', { name: 'Cancel Subscription' });
  // Locators are looked up again at each use. The first button is Gold's and the last is Silver's,
  // and both have to stay on the page after a cancellation for this to hold.
  const [first, second] = [cancel.first(), cancel.last()];
  const refusals = ['The bank does not answer', { status: 'active' }];
  // Two ways of not cancelling: a sentence in place of a result, and a subscription that is still
  // active. Each fault is used up by one press, so the first two rows of the table meet them and
  // the third gets through.
  for (const data of refusals) await demo.fault({ path: 'payment/razorpay/v2/cancel', body: { status: { code: 200 }, data }, times: 1 });
  // A row holds the button, the message, and whether Gold and then Silver still renew afterwards.
  // Cancelling Silver must leave Gold's subscription alone, and a second attempt on Silver changes
  // nothing.
  for (const [button, answer, ...renews] of [
    [second, 'Your subscription has not been cancelled', true, true],
    [second, 'Your subscription has not been cancelled', true, true],
    [second, 'Your subscription has been cancelled', true, false],
    [second, 'Your subscription is already cancelled', true, false],
    [first, 'Your subscription has been cancelled', false, false],
  ] as const) {
    // The same may still stand there from the last time.
    await expect(page.getByText(answer)).toBeHidden();
    await button.click();
    await page.getByRole('button', { name: 'Ok' }).click();
    await expect(page.getByText(answer)).toBeVisible();
    expect(await demo.payments()).toMatchObject([
      { gateway: 'Razorpay', amount: 499, currency: 'INR', renews: renews[0] },
      { gateway: 'Razorpay', amount: 199, currency: 'INR', renews: renews[1] },
    ]);
  }
});

test.describe('elsewhere', () => {
  test.use({ timezoneId: 'Europe/London' });

  test('a rental priced in dollars is paid in dollars', async ({ desktop: page, demo }) => {
    await openShop(page, demo);
    // The row names its amount by the other of its two names.
    const rental = {
      TVOD: { price: 99, currency: 'INR', validity: '2.0.0' },
      tvodPayments: [{ currency: 'USD', value: 3, country: 'others' }],
    };
    await demo.put('content', film._id, rental);
    await openCheckout(page);
    await page.getByRole('button', { name: 'TVOD' }).click();
    await expect(page.getByText('Rent it now')).toBeVisible();
    await page.getByRole('button', { name: 'Buy ticket for USD 3' }).click();
    await press(page, 'Pay');
    await expectBought(page, demo, { amount: 3, currency: 'USD' });
  });

  test('a package is charged through a mobile number', async ({ phone: page, demo }) => {
    await openShop(page, demo);
    // The price names its own gateway, which goes before the Razorpay that openShop has set for
    // the shop.
    await demo.put('packages', gold._id, { payments: [{ currency: 'GBP', value: 5, gateway: 'Tangerine', planName: 'WEEKLY' }] });
    await buy(page);
    // Pressed with the field still empty, to see that a number is asked for.
    await page.getByRole('button', { name: 'Get OTP' }).click();
    await expect(page.getByText('Please enter your mobile number')).toBeVisible();
    const sendCode = async () => {
      await page.getByRole('textbox', { name: 'Mobile number' }).fill('7700900123');
      await page.getByRole('button', { name: 'Get OTP' }).click();
    };
    // A failing back end leaves the form open, so the code can be asked for again at once. The
    // refusal further down closes the checkout, and the package has to be chosen anew.
    await demo.fault({ path: 'payment/tangerine/subscription/optin', status: 500 });
    await sendCode();
    await expect(page.getByText('Failed to send OTP. Please try again.')).toBeVisible();
    await demo.heal();
    // What is refused is over, and says why.
    await demo.fault({ path: 'payment/tangerine/subscription/optin', body: { code: 'FAILED', message: 'Not this number' }, times: 1 });
    await sendCode();
    await expect(page.getByText('Failed to send OTP: Not this number')).toBeVisible();
    await expectNothingBought(page);
    await choose(page, 'Gold');
    await sendCode();
    await page.getByRole('textbox', { name: 'Otp' }).fill('9999');
    await page.getByRole('button', { name: 'Proceed' }).click();
    await expect(page.getByText('Failed to verify OTP: Wrong OTP')).toBeVisible();
    await expectNothingBought(page);
    await choose(page, 'Gold');
    await sendCode();
    await page.getByRole('textbox', { name: 'Otp' }).fill('1234');
    // The number is charged, and nobody hears of it: asking for the code again would charge it again.
    await page.route('**/subscription/confirm*', loseAnswer);
    // Twelve seconds leave time to go to the package's page and see that the payment is still
    // awaited there before it is confirmed.
    await demo.confirmAfter(12000);
    await page.getByRole('button', { name: 'Proceed' }).click();
    await expect(page.getByText('Please wait while we confirm the payment...')).toBeVisible();
    await page.goto(`/packages/${gold._id}`);
    await page.getByRole('button', { name: 'Buy Now' }).click();
    await expect(page.getByText('Please wait while we confirm the payment...')).toBeVisible();
    await expect(page.getByText('Gold: Subscription purchased successfully')).toBeVisible();
    await expect(checkout(page)).toBeHidden();
    await expect(page.getByRole('button', { name: 'Deactivate' })).toBeVisible();
    // One charge in the list, although the answer to the confirmation was lost and Buy Now was
    // pressed a second time.
    expect(await demo.payments()).toMatchObject([{ gateway: 'Tangerine', amount: 5, currency: 'GBP' }]);

    // It is over when the gateway says so, and not before.
    const end = page.getByRole('button', { name: 'Deactivate' });
    await demo.fault({ path: 'payment/tangerine/subscription/delete', body: { code: 'FAILED', message: 'Not today' }, times: 1 });
    await end.click();
    await expect(page.getByText('Failed to delete subscription: Not today')).toBeVisible();
    // The fault was for one request, so this press reaches the back end. The button must have
    // stayed after the refusal for it to be possible.
    await end.click();
    await expect(page.getByText('Subscription deactivated successfully')).toBeVisible();
    await page.getByRole('button', { name: /^Gold/ }).first().click();
    await expect(page.getByRole('button', { name: 'Buy Now' })).toBeVisible();
  });
});
