/*
 * Walks through the ways to pay in a browser: region plans with tax and coupons, donations,
 * contributions, and the lists of past orders. The tests put records and faults into the demo
 * server, drive the page through the shared journeys, and then compare what the page says with the
 * charges, orders or requests that the server has kept. The order of the steps matters: records
 * and faults have to be in place before the page asks for them, and a wait for a response or a
 * download has to begin before the click that causes it.
 */
import { DESKTOP, expect, PHONE, test } from './app';
import {
  atGateway,
  charges,
  checkout,
  chooseRegion,
  fillAddress,
  film,
  id,
  openPlans,
  press,
  says,
  signIn,
  total,
  world,
} from './plansJourneys';

/**
 * There is no street among these fields, and that is why the first attempt to save the address is
 * turned down.
 */
const pune = {
  Name: 'Asha Verrin',
  'Mobile Number': '9812345678',
  City: 'Pune',
  State: 'Maharashtra',
  // As many write it. Taxed it is all the same.
  Zipcode: '411 001',
  Country: 'India',
};
/**
 * The same kind of address under the names in which it is stored. Given to signIn, it spares a
 * test the address form.
 */
const home = {
  name: 'Asha',
  mobile: '98',
  streetAdd1: '7 Harbour Road',
  streetAdd2: '',
  city: 'Pune',
  state: 'Maharashtra',
  zipCode: '411001',
  country: 'India',
};

// The plan costs 499, and 9% CGST with 9% SGST adds 89.82, which makes 588.82. The desktop shows
// and charges exactly that, the phone a whole 589. The two layouts also word their buttons and the
// street field differently.
for (const { on, size, proceed, save, street, shown } of [
  { on: 'phone', size: PHONE, proceed: 'Proceed to Payment', save: 'Save Address', street: 'House number and street name', shown: 589 },
  { on: 'desktop', size: DESKTOP, proceed: 'Proceed To Payment', save: 'Save', street: 'Address line 1', shown: 588.82 },
]) {
  test(`a region plan costs what its summary says, on a ${on}`, async ({ page, demo }) => {
    await page.setViewportSize(size);
    await signIn(page, demo);
    await openPlans(page, demo);
    if (on === 'desktop') {
      // The list of titles is looked into on the desktop only. Back leaves it, and Select is
      // needed again to return to the plan.
      await checkout(page).getByText('View All Titles').click();
      await expect(checkout(page).getByText(film.title)).toBeVisible();
      await checkout(page).getByRole('tab', { name: 'Audio Titles' }).click();
      await expect(checkout(page).getByRole('tab', { selected: true })).toHaveText('Audio Titles');
      // The film is no audio title, so it has to go once the other tab is chosen.
      await expect(checkout(page).getByText(film.title)).toHaveCount(0);
      await press(page, 'Back');
      await press(page, 'Select');
    }
    // The missing address is reported before the missing region, which comes up only when the
    // address has been saved.
    await press(page, proceed);
    await expect(checkout(page).getByText('Please add billing address to proceed')).toBeVisible();

    await press(page, 'Billing Address');
    await fillAddress(page, pune);
    await press(page, save);
    await expect(says(page, 'Please fill all fields')).toBeVisible();
    // A refused save must not empty the form. The pattern lets the blank in the pin code stay or
    // go.
    await expect(checkout(page).getByPlaceholder('Zipcode')).toHaveValue(/^411 ?001$/);
    await fillAddress(page, { [street]: '7 Harbour Road' });
    // The fault holds for one request, so the same button, pressed again without any change to the
    // form, saves the address.
    await demo.fault({ method: 'PUT', path: 'ott/users', status: 400, times: 1 });
    await press(page, save);
    await expect(says(page, 'The address could not be saved.')).toBeVisible();
    // The failure must not be followed by the message of success.
    await expect(checkout(page).getByText('Billing Address Updated')).toHaveCount(0);
    await press(page, save);
    // The blank in the pin code is gone once the address is saved: 411 001 has become 411001.
    await expect(checkout(page).getByText('Pune - 411001, Maharashtra')).toBeVisible();

    await press(page, proceed);
    await expect(checkout(page).getByText('Please select a playback region to proceed')).toBeVisible();
    await chooseRegion(page, 'India');
    await press(page, proceed);
    await expect(checkout(page).getByText('9%CGST')).toBeVisible();
    await expect(checkout(page).getByText('9%SGST')).toBeVisible();
    await expect(total(page)).toHaveText(`TotalINR ${shown}`);
    await press(page, 'Continue To Payment');
    await atGateway(page, 'Pay');
    await expect(says(page, 'Purchase Successful')).toBeVisible();
    await expect(checkout(page)).toHaveCount(0);
    // Comparing the whole list proves that there was one charge, and that it was the sum on the
    // summary.
    expect(await charges(demo)).toEqual([`INR ${shown}`]);
  });
}

test('every region tells where its titles play, and one without a price for the buyer is not sold', async ({ phone: page, demo }) => {
  // One text names the countries of a region, the other belongs to a region without limits. Which
  // of them shows tells which region is open.
  const [countries, nowhere] = ['France, Monaco', /^No restrictions\./];
  // This region has a price in dollars and none in rupees, so a buyer who pays in INR can look at
  // it but not buy it.
  const abroad = { regionId: 'fr', regionName: 'France', regionType: 'country', countries: countries.split(', '), usdValue: 9 };
  await signIn(page, demo, { billingAddress: home });
  await openPlans(page, demo);
  await demo.put('packages', id(4), { ...world, _id: id(4), name: 'Wider World', payments: [...world.payments, abroad] });
  // The film now belongs to two packages, so the sheet offers a choice between them.
  await demo.put('content', film._id, { packageIds: [world._id, id(4)] });
  // The page was loaded before the records changed and has to fetch them again.
  await page.reload();
  await page.getByRole('button', { name: 'Play video' }).click();
  // The last Select is taken to be that of the new package; the heading on the next line proves
  // it.
  await checkout(page).getByRole('button', { name: 'Select' }).last().click();
  await expect(checkout(page).getByRole('heading', { name: 'Wider World' })).toBeVisible();
  await chooseRegion(page, 'India');

  await press(page, 'More info');
  await press(page, 'France');
  await expect(checkout(page).getByText(countries)).toBeVisible();
  await expect(checkout(page).getByText(nowhere)).toBeHidden();
  await press(page, 'Everywhere');
  await expect(checkout(page).getByText(nowhere)).toBeVisible();
  // Opening Everywhere has left France open, so this press closes it. Had France been closed by
  // then, the press would open it and the countries would show.
  await press(page, 'France');
  await expect(checkout(page).getByText(countries)).toBeHidden();
  // The same sheet turns into a table when the window grows, without a reload, and its last column
  // holds the texts that had to be opened on the phone.
  await page.setViewportSize(DESKTOP);
  const row = (name: string) => checkout(page).getByRole('row', { name });
  await expect(row('France').getByRole('cell').last()).toHaveText(/following countries: France, Monaco\.$/);
  await expect(row('Everywhere').getByRole('cell').last()).toHaveText(nowhere);

  await press(page, 'Back');
  // France takes the place of India, which was chosen earlier. The refusal comes at the summary,
  // where the button that leads to the payment is missing.
  await chooseRegion(page, 'France');
  await press(page, 'Proceed To Payment');
  await expect(checkout(page).getByText('This region can not be bought in INR.')).toBeVisible();
  await expect(checkout(page).getByRole('button', { name: 'Continue To Payment' })).toHaveCount(0);
});

test('plans whose code did not arrive can be bought at the next try', async ({ phone: page, demo }) => {
  await signIn(page, demo);
  // Only the first request for the script fails, so a later click can load it.
  await page.route('**/PaymentScreen3*.js', (route) => route.abort(), { times: 1 });
  await openPlans(page, demo);
  await expect(checkout(page)).toBeHidden();
  // Clicks again until the sheet is there. The short limits inside end a fruitless attempt soon,
  // so that another one can follow.
  await expect(async () => {
    await page.getByRole('button', { name: 'Play video' }).click({ timeout: 1000 });
    await expect(checkout(page).getByText('Select Region')).toBeVisible({ timeout: 3000 });
  }).toPass();
});

test('a lost picture is stood in for once, and not behind it all as well', async ({ phone: page, demo }) => {
  await signIn(page, demo);
  await demo.put('content', film._id, { ...film, horizontalThumbnail: '/media/posters/lost.webp' });
  // The wait begins before the sheet opens, because the response might otherwise have come and
  // gone unnoticed.
  const lost = page.waitForResponse('**/lost.webp');
  await openPlans(page, demo);
  await lost;
  await expect(checkout(page).getByText('More info')).toBeVisible();
  // Counting makes sense only after the picture has failed, hence the wait above. A second image
  // would mean that the substitute also stands in the background.
  await expect(checkout(page).locator('img')).toHaveCount(1);
});

test('a coupon counts for the plan that it was typed for, and the tax for the newest pin code', async ({ phone: page, demo }) => {
  // A flat 100 rupees off: the plan of 499 comes to 399 as long as no tax is added.
  const flat = { code: 'HUNDRED', validity: '', purchaseType: ['SVOD'], type: 1, discount: { rupee: 100 } };
  await demo.put('coupons', id(5), flat);
  await signIn(page, demo, { billingAddress: home });
  // Only the answer for the old pin code is held back for four seconds, so that it arrives after
  // the answer for the new one.
  await demo.fault({ path: 'packages/pincodes/411001', delay: 4000 });
  await openPlans(page, demo);
  await chooseRegion(page, 'India');
  await checkout(page).getByRole('textbox', { name: 'Coupon' }).fill('HUNDRED');
  // Nobody goes on at the full price meanwhile.
  await demo.fault({ path: 'coupons', delay: 1500, times: 1 });
  await press(page, 'Apply');
  await expect(checkout(page).getByRole('button', { name: 'Proceed to Payment' })).toBeDisabled();
  await expect(checkout(page).getByText('Coupon Applied Succesfully')).toBeVisible();

  // Nobody knows this code, and its answer overtakes that of the old one.
  await press(page, 'Billing Address');
  await press(page, 'Change Address');
  await fillAddress(page, { Zipcode: '999999' });
  await demo.fault({ method: 'PUT', path: 'ott/users', delay: 2000, times: 1 });
  await press(page, 'Update Address');
  // While the new address is still being saved, nobody can go on with the tax of the old one.
  await expect(checkout(page).getByRole('button', { name: 'Proceed to Payment' })).toBeDisabled();
  await expect(checkout(page).getByText('Pune - 999999, Maharashtra')).toBeVisible();
  await press(page, 'Proceed to Payment');
  // 499 less the coupon's 100 is 399, and for the unknown pin code 999999 no tax is added.
  await expect(total(page)).toHaveText('TotalINR 399');
  // Waits as long as the old answer was held back, so that it has arrived by now. If it still
  // counted, tax would change the total.
  await page.waitForTimeout(4000);
  await expect(total(page)).toHaveText('TotalINR 399');

  await press(page, 'Back');
  await press(page, 'Proceed to Payment');
  // Going back drops the coupon, so the full 499 is due again, still without tax.
  await expect(total(page)).toHaveText('TotalINR 499');

  // The new address is theirs from now on.
  await page.keyboard.press('Escape');
  await expect(checkout(page)).toBeHidden();
  await page.getByRole('button', { name: 'Play video' }).click();
  await press(page, 'Billing Address');
  // The sheet was closed and opened anew, so the address comes from what was saved and not from
  // the form.
  await expect(checkout(page).getByText('Pune - 999999, Maharashtra')).toBeVisible();
});

test('each region is sold once, and a new address asks what became of the first order', async ({ phone: page, demo }) => {
  await signIn(page, demo, { billingAddress: home });
  // Nobody goes without the tax because its rate is not known.
  await demo.fault({ path: 'packages/pincodes', status: 500 });
  // Goes as far as the gateway and leaves it unanswered, so that a caller can decide what becomes
  // of the order. The total of 589 shows that 18% is charged on 499 although the rate could not be
  // fetched.
  const order = async () => {
    await openPlans(page, demo);
    await chooseRegion(page, 'India');
    await press(page, 'Proceed to Payment');
    await expect(total(page)).toHaveText('TotalINR 589');
    await press(page, 'Continue To Payment');
  };
  await order();
  await expect(page.getByRole('dialog', { name: /checkout$/ })).toBeVisible();
  // Reloading abandons the gateway and leaves behind an order that is not paid.
  await page.reload();
  // Only the name differs from the first address, and that is enough to make it another one.
  await signIn(page, demo, { billingAddress: { ...home, name: 'Asha Verrin' } });
  await order();
  // A locator is looked up anew at each use, so this one still serves after the reload below.
  const begun = checkout(page).getByText('with another billing address');
  await expect(begun).toBeVisible();
  // Counted while the question is open, so that any order made by the answer would show.
  const { length } = await demo.records('orders');
  await press(page, 'Keep the earlier address');
  await expect(page.getByRole('dialog', { name: /checkout$/ })).toBeVisible();
  // Keeping the earlier address opens the gateway again for the order that exists, without making
  // another.
  expect(await demo.records('orders')).toHaveLength(length);
  await page.reload();
  await order();
  await expect(begun).toBeVisible();
  await press(page, 'I have not paid: new address');
  await atGateway(page, 'Pay');
  await expect(says(page, 'Purchase Successful')).toBeVisible();
  // The gateway was opened three times, but only the last visit paid.
  expect(await charges(demo)).toEqual(['INR 589']);

  const ordered = (await demo.records('orders')).length;
  await page.goto(`/packages/${id(3)}`);
  await page.getByRole('button', { name: 'Buy Now' }).click();
  await chooseRegion(page, 'India');
  await press(page, 'Proceed to Payment');
  await press(page, 'Continue To Payment');
  // The refusal comes only after the last button, so the count below makes sure that no order was
  // left behind on the way.
  await expect(page.getByText('You have already bought this region !!')).toBeVisible();
  expect(await demo.records('orders')).toHaveLength(ordered);
});

test('a donation is paid in the currency of its sheet, and ends where it began', async ({ desktop: page, demo }) => {
  const given = {
    ...film,
    SVOD: false,
    isVideoFree: true,
    locationCurrency: 'USD',
    donation: [500, 100, 250].map((amount) => ({ _id: id(amount), amount })),
  };
  await signIn(page, demo);
  await demo.put('content', film._id, given);
  await page.goto(`/content/x/v-${film._id}-x`);
  await page.getByRole('button', { name: 'Donation' }).first().click();
  const amounts = checkout(page).getByRole('button', { name: /^\$|^Custom/ });
  // The amounts are stored as 500, 100, 250 and have to be offered in rising order, with the free
  // choice last.
  await expect(amounts).toHaveText(['$ 100', '$ 250', '$ 500', 'Custom']);
  await press(page, '$ 250');
  await press(page, 'Donate');
  await atGateway(page, 'Pay');
  await expect(says(page, 'Donated Successfully!!!')).toBeVisible();

  await page.getByRole('button', { name: 'Donation' }).first().click();
  await press(page, 'Custom');
  const field = checkout(page).getByRole('textbox', { name: 'Donation amount' });
  // The rows build on each other, because refused text leaves the field as it was. 12a leaves it
  // empty, 0.5 is kept although it is too little, and the last two are refused, so 0.5 stays.
  // Another order of rows would need other values.
  for (const [text, kept, message] of [
    ['12a', '', 'Please enter correct donation amount.'],
    ['0.5', '0.5', 'Minimum donation amount is $1.'],
    ['5000000', '0.5', 'Maximum donation amount is $500,000.'],
    ['0.505', '0.5', 'Amount can have a maximum of 2 digits after the decimal point.'],
  ] as const) {
    await field.fill(text);
    await expect(field).toHaveValue(kept);
    await expect(checkout(page).getByText(message)).toBeVisible();
    await expect(checkout(page).getByRole('button', { name: 'Donate' })).toBeDisabled();
  }
  await field.fill('12.5');
  await press(page, 'Donate');
  await atGateway(page, 'Pay');
  await expect(says(page, 'Donated Successfully!!!')).toBeVisible();
  // After the payment the page is still that of the film.
  await expect(page).toHaveURL(new RegExp(film._id));
  expect(await charges(demo)).toEqual(['USD 250', 'USD 12.5']);
});

test('whoever made a reel is given what was chosen on it, also by a link to its sheet', async ({ phone: page, demo }) => {
  const reels = await demo.records<{ _id: string; isReel?: boolean; donation?: object[] }>('content');
  // Takes the first reel that accepts donations; the demo's own records must contain one.
  const reel = reels.find(({ isReel, donation }) => isReel && donation)!;
  await signIn(page, demo);
  await page.goto(`/reels/x/${reel._id}`);
  await page.getByRole('button', { name: 'Donate' }).click();
  await press(page, '₹ 51');
  await press(page, 'Donate');
  await atGateway(page, 'Pay');
  await expect(says(page, 'Donated Successfully!!!')).toBeVisible();
  await expect(checkout(page)).toHaveCount(0);
  // True as soon as one video on the page is running.
  const plays = () => page.evaluate(() => [...document.querySelectorAll('video')].some(({ paused }) => !paused));
  // Playing may start a little after the sheet has gone, so the question is repeated until the
  // answer is yes.
  await expect.poll(plays).toBe(true);

  // Opened by its link, the sheet is searched on the page itself and not through the checkout
  // helper.
  await page.goto(`/donations/${reel._id}/true`);
  await page.getByRole('button', { name: '₹ 101' }).click();
  await page.getByRole('button', { name: 'Donate', exact: true }).click();
  await atGateway(page, 'Pay');
  await expect(says(page, 'Donated Successfully!!!')).toBeVisible();
  expect(await charges(demo)).toEqual(['INR 51', 'INR 101']);
  // Orders of other senders in the demo's records are left out, so that just the two made here
  // remain.
  const given = (await demo.records<{ donationId?: string; senderId: string }>('orders')).filter(({ senderId }) => senderId === id(1));
  expect(given.map(({ donationId }) => donationId)).toEqual([reel._id, reel._id]);
});

test('the history shows every order once, and leads back to what was bought', async ({ phone: page, demo }) => {
  const day = 86400000;
  // The number is both the age in days and part of the visible name, so H-20 is twenty days old.
  // What is passed as more comes last and overrides the defaults.
  const order = (number: number, more: object) => {
    const at = new Date(Date.now() - number * day).toISOString();
    return {
      hrId: `H-${number}`,
      status: 'payment_verified',
      amount: 99,
      currency: 'INR',
      senderId: id(1),
      createdAt: at,
      updatedAt: at,
      ...more,
    };
  };
  const gold = { _id: id(6), name: 'Gold', validity: 30, price: 99, status: 1 };
  await demo.put('packages', gold._id, gold);
  await signIn(page, demo);
  // These are 22 donations, aged 0 to 21 days. With the subscription and the single film below
  // there are 24 orders in all.
  for (let number = 0; number < 22; number += 1) await demo.put('orders', id(100 + number), order(number, { type: 'donation' }));
  // Bought 40 days ago and valid for 30, this package has run out, which is why it is shown as
  // expired and can be renewed.
  await demo.put('orders', id(122), order(40, { products: [gold] }));
  await demo.put('content', film._id, film);
  await demo.put('orders', id(123), order(0.1, { type: 'ppv', videoId: film._id }));

  // Without them nothing is known to be withdrawn.
  await demo.fault({ path: 'packages', status: 500 });
  await page.goto('/transactions');
  await expect(page.getByText('All (24)')).toBeVisible();
  await page.getByRole('button', { name: film.title }).click();
  await expect(page).toHaveURL(new RegExp(`/content/.*${film._id}`));
  await page.goBack();
  const cards = page.getByRole('button', { name: /^Details of H-/ });
  // Further cards appear only on scrolling, so the last one is scrolled to again and again until
  // it is the oldest order.
  await expect(async () => {
    await cards.last().scrollIntoViewIfNeeded();
    await expect(cards.last()).toHaveAccessibleName('Details of H-40', { timeout: 500 });
  }).toPass();
  // An order that was listed twice while the list grew would make the set smaller than the list.
  const names = await cards.evaluateAll((all) => all.map((card) => card.getAttribute('aria-label')));
  expect(new Set(names).size).toBe(names.length);
  await demo.heal();
  await page.getByRole('button', { name: 'Details of H-20' }).click();
  const details = page.getByRole('dialog');
  await expect(details.getByText('H-20')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(details).toBeHidden();

  // The subscription comes last on purpose: its filter leaves a single card, and the plain click
  // on cards below fails if there are more.
  for (const shown of ['Donation (22)', 'Subscription (1)']) {
    await page.getByRole('button', { name: 'Filter' }).click();
    await page.getByRole('menuitem', { name: shown.split(' ')[0] }).click();
    await expect(page.getByText(shown)).toBeVisible();
  }
  await expect(page.getByText('Transaction Expired')).toBeVisible();
  await cards.click();
  // The download is awaited from before the click, or its event could be missed.
  const invoice = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download Invoice' }).click();
  expect((await invoice).suggestedFilename()).toMatch(/\.pdf$/);
  await page.getByRole('button', { name: 'Renew Package' }).click();
  await expect(page).toHaveURL(new RegExp(`/packages/${gold._id}`));
  await page.getByRole('button', { name: 'Buy Now' }).click();
  await expect(checkout(page)).toBeVisible();
});

test('a contribution opens one gateway for the sum that was typed, and is listed', async ({ desktop: page, demo }) => {
  await demo.put('contributions', id(7), {
    name: 'The Ferry School',
    gateway: 'Razorpay',
    gatewayCredentials: { key: 'rzp_1' },
    historyLinkUrl: 'intent://x',
  });
  await signIn(page, demo);
  await page.goto(`/contribution-payment/${id(7)}`);
  await expect(page.getByText('The Ferry School')).toBeVisible();
  // The record carries a link that begins with intent:, and the page must not show it.
  await expect(page.getByText('intent:')).toHaveCount(0);
  const amount = page.getByRole('textbox', { name: 'AMOUNT' });
  // Typed key by key, so that the letters are dropped as they come: 1a50.5x leaves 150.5.
  await amount.pressSequentially('1a50.5x');
  await expect(amount).toHaveValue('150.5');

  await demo.fault({ method: 'POST', path: 'temple/orders', status: 400, times: 1 });
  await page.getByRole('button', { name: 'Donate Now' }).click();
  await expect(says(page, 'The payment could not be started.')).toBeVisible();
  // The refused order above would otherwise be among the requests that are counted below.
  await demo.forget();
  // Two quick clicks must still make one order and open one gateway.
  await page.getByRole('button', { name: 'Donate Now' }).dblclick();
  await atGateway(page, 'Close');
  await expect(page.getByRole('button', { name: 'Donate Now' })).toBeEnabled();
  await expect(amount).toHaveValue('150.5');
  const sent = await demo.requests();
  expect(sent.filter(({ method, path }) => method === 'POST' && path.endsWith('temple/orders'))).toHaveLength(1);
  // The gateway is asked in hundredths: 150.5 becomes 15050.
  expect(sent.find(({ path }) => path.endsWith('createRazorpayOrder'))?.body).toMatchObject({ amount: 15050 });

  // Whoever loads the page anew while the money is on its way gives it once.
  await demo.confirmAfter(80000);
  await page.getByRole('button', { name: 'Donate Now' }).click();
  await atGateway(page, 'Pay');
  await expect(page.getByText('Please wait while we confirm the payment...')).toBeVisible();
  // The payment is made but not yet confirmed, and the notice about it has to outlast the reload.
  await page.reload();
  await expect(page.getByText(/^Your payment of [A-Z]{3} 150.5 is being confirmed\./)).toBeVisible();
  await amount.fill('150.5');
  // Asking again for the same sum while the first payment is pending must not charge anew. Once
  // confirmation is no longer held back, that payment is reported as done, and there is still one
  // charge.
  await page.getByRole('button', { name: 'Donate Now' }).click();
  await demo.confirmAfter(0);
  await expect(says(page, 'Payment Successfully Done')).toBeVisible();
  await expect(page.getByText('is being confirmed')).toBeHidden();
  expect(await charges(demo)).toHaveLength(1);
  await page.goto('/contribution-transactions');
  // Whoever closes the gateway and pays then has paid one order.
  await expect(page.getByText('All (1)')).toBeVisible();
  await expect(page.getByText('Transaction Successful')).toHaveCount(1);
  await page.getByRole('button', { name: /^Details of/ }).click();
  const invoice = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download Invoice' }).click();
  expect((await invoice).suggestedFilename()).toMatch(/\.pdf$/);
});

test.describe('from another country', () => {
  test.use({ timezoneId: 'Europe/London' });

  test('a region plan is read and paid in dollars', async ({ phone: page, demo }) => {
    // The country and the time zone both point abroad while the billing address stays Indian, and
    // the plan costs 23 dollars without tax on top.
    await page.route('**/country', (route) => route.fulfill({ body: 'France' }));
    await signIn(page, demo, { billingAddress: home });
    await openPlans(page, demo);
    await chooseRegion(page, 'Everywhere');
    await press(page, 'Proceed to Payment');
    await expect(total(page)).toHaveText('TotalUSD 23');
    await press(page, 'Continue To Payment');
    await atGateway(page, 'Pay');
    await expect(says(page, 'Purchase Successful')).toBeVisible();
    expect(await charges(demo)).toEqual(['USD 23']);
  });

  test('a contribution is charged in the currency that its donor has read, with the certificate that was asked for', async ({
    phone: page,
    demo,
  }) => {
    await demo.put('contributions', id(7), {
      name: 'The Ferry School',
      gateway: 'Razorpay',
      gatewayCredentials: { key: 'rzp_1' },
      isEightyGCertificateChecked: true,
    });
    await signIn(page, demo);
    // Returns the data of the order that the server has just made. The wait looks for a POST, so
    // that fetching the list of orders is not mistaken for it.
    const give = async () => {
      await page.getByRole('textbox', { name: 'AMOUNT' }).fill('500');
      const reply = page.waitForResponse((answer) => answer.url().includes('temple/orders') && answer.request().method() === 'POST');
      await page.getByRole('button', { name: 'Donate Now' }).click();
      return (await (await reply).json()).data as { hrId: string };
    };
    // Whoever answers for places and whoever takes the money may not agree.
    await demo.fault({ path: 'payment/currency', body: { status: { code: 200 }, data: { currency: 'USD' } } });
    // The list of receivers fails once, so the page finds none until Try again is pressed.
    await demo.fault({ path: 'temple', status: 400, times: 1 });
    await page.goto('/contribution');
    await expect(page.getByText('No contribution found')).toBeVisible();
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByRole('button', { name: 'The Ferry School' })).toBeVisible();
    await expect(page.getByText('No contribution found')).toBeHidden();
    await page.getByRole('button', { name: 'The Ferry School' }).click();
    await expect(page).toHaveURL(new RegExp(id(7)));
    await expect(page.getByText('USD', { exact: true })).toBeVisible();
    // The page has shown USD, but the order comes back in GBP. The donor is told so and no gateway
    // opens; only a second press accepts the other currency.
    await give();
    await expect(says(page, 'You will be charged GBP 500.')).toBeVisible();
    await expect(page.getByRole('dialog', { name: /checkout$/ })).toBeHidden();
    await page.getByRole('button', { name: 'Donate Now' }).click();
    await expect(page.getByRole('dialog', { name: /checkout$/ })).toBeVisible();

    await demo.heal();

    await page.reload();
    await page.getByRole('checkbox', { name: '80G Certificate' }).click();
    await page.getByPlaceholder('Contributor Name').fill('Asha');
    await page.getByPlaceholder('Contributor Email').fill('asha@example.com');
    await page.getByPlaceholder('Contributor PAN').fill('ABCDE1234F');
    // The number of this order is kept to find out below that it is the one that was paid, and not
    // the one left open before the reload.
    const { hrId } = await give();
    await atGateway(page, 'Pay');
    await expect(says(page, 'Payment Successfully Done')).toBeVisible();
    // An array is matched by its length too, so this also proves that there was a single payment.
    expect(await demo.payments()).toMatchObject([{ hrId, amount: 500, currency: 'GBP' }]);
  });
});

test('the page of a receiver has no part in what the app stores', async ({ phone: page, demo }) => {
  await demo.put('contributions', id(8), { name: 'The Page', gateway: 'PaymentTemplate' });
  // The three outcomes can be told apart: nothing stays if the script does not run, refused
  // appears if the browser denies storage, and otherwise the text is replaced by what was read.
  const script = `<p id="said">nothing</p><script>try { document.getElementById('said').textContent = localStorage.getItem('vantor-secure:authorization') } catch { document.getElementById('said').textContent = 'refused' }</script>`;
  await demo.fault({ path: 'temple/page', body: { status: { code: 200 }, data: [{ content: script }] } });
  await signIn(page, demo);
  await page.goto(`/contribution-payment/${id(8)}`);
  // Refused shows that the script did run inside the frame and that reaching for localStorage
  // threw an error there.
  await expect(page.frameLocator('iframe').getByText('refused')).toBeVisible();
});
