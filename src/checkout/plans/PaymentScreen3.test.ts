/*
 * Drives the whole payment screen as a buyer would, by pressing and typing, and reads back the
 * visible lines, the requests sent and the order handed to onPurchase. Every test goes through
 * open, which sets up the user, the replies and the country before it renders at a phone or
 * desktop width. The clock is stopped, so replies, notices and timers move on only when a test
 * waits with later. Several tests change a reply or the store halfway and carry on with the same
 * screen.
 */
import { createElement } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { openScreen } from '../../../tests/unit/screen';
import { later, stopTime } from '../../../tests/unit/time';
import { beViewer } from '../../../tests/unit/viewer';
import { dataStore } from '../../core/context/dataStore';
import { queryClient } from '../../core/data/client';
import { completeTheme } from '../../core/theme/deriveTheme';
import { getPriceDetails } from '../../payments/prices';
import { packageRecord } from '../../services/records/orders';
import { NativeStorage } from '../../services/store/NativeStorage';
import PaymentScreen3 from './PaymentScreen3';

/**
 * Builds a plan as the screen receives it, with its price details worked out in rupees. It reads
 * regions, which is declared further down, so it may be called only after that declaration has
 * run.
 */
const offered = (_id: string, name: string, more: object = {}) => {
  const item = packageRecord({ _id, name, validity: 30, isGeoRestricted: true, status: 1, payments: regions, ...more })!;
  return { ...item, heading: '', ...getPriceDetails(item, 'INR') };
};
/**
 * The two rows differ on purpose. India has a price in dollars beside its 499 rupees; Everywhere
 * has none, and gives its 999 as price instead of value.
 */
const regions = [
  { regionId: 'in', regionName: 'India', regionType: 'country', countries: ['India', 'Nepal'], currency: 'INR', value: 499, usdValue: 9 },
  { regionId: 'all', regionName: 'Everywhere', regionType: 'global', currency: 'INR', price: 999 },
];
const [world, gold] = [offered('world', 'World'), offered('gold', 'Gold')];
/**
 * Counts as a whole address although the second street line is empty.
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
const [PHONE, DESKTOP] = [390, 1280];
/**
 * The request that looks up the state for the postcode in home. The tax rows depend on its reply.
 */
const PUNE = 'GET packages/pincodes/411001';

interface Given {
  width?: number;
  country?: string;
  billingAddress?: object;
  answers?: Record<string, unknown>;
  optionsList?: (typeof world)[];
  picked?: { _id: string; regionId?: string };
}

/**
 * The answers object is returned as well, because changing it later changes what the back end
 * replies from then on. Given replies come last and so replace the default for the postcode.
 */
async function open({ width = PHONE, country = 'India', billingAddress, answers: given, ...props }: Given = {}) {
  dataStore.set({ user: { _id: 'asha', billingAddress } as never });
  const answers: Record<string, unknown> = { [PUNE]: { state: 'Maharashtra' }, ...given };
  const sent = await answerWith(answers);
  // Has to be stored before the screen opens, since it decides between rupees and dollars.
  await NativeStorage.setItem('country-from-ip', country, true);
  const [onPurchase, onCancel] = [vi.fn(), vi.fn()];
  const page = openScreen(() => createElement(PaymentScreen3, { optionsList: [world], onPurchase, onCancel, ...props }), {}, width);
  await later();
  // The fold is titled with the chosen region or with the invitation to select one, so its button
  // is searched for under any of these names before the region is pressed.
  const choose = (region: string) => {
    page.press(page.buttons().find((name) => /^(Select Region|India|Everywhere)$/.test(name))!);
    page.press(region);
  };
  return { page, answers, choose, sent, onPurchase, onCancel };
}

beforeEach(async () => {
  stopTime();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // Replies kept from the test before would otherwise answer in place of the new ones.
  queryClient.clear();
  dataStore.mount();
  // Coupons are switched on here; the test that wants none puts back a plain theme.
  dataStore.set({
    configuration: { _id: 'app', gatewayName: 'Razorpay', internationalGatewayName: 'Razorpay' } as never,
    themeConfig: { ...completeTheme(), screens: { coupons: true } as never },
  });
  await beViewer('asha');
});
afterEach(() => void vi.useRealTimers());

// In Maharashtra the tax is split: 9% of 499 is 44.91, which the phone rounds to 45, twice, for a
// total of 589. For Kerala it is one rate of 18%, and the desktop keeps the paise: 89.82, total
// 588.82. A buyer in France pays the 9 dollars without tax.
it.each([
  [
    'phone',
    PHONE,
    'India',
    'Maharashtra',
    ['INR 499', '9%CGST', 'INR 45', '9%SGST', 'INR 45', 'Coupon Discount', 'INR 0', 'Total', 'INR 589'],
  ],
  ['desktop', DESKTOP, 'India', 'Kerala', ['INR 499', '18%CGST', 'INR 89.82', 'Coupon Discount', 'INR 0', 'Total', 'INR 588.82']],
  ['phone in France', PHONE, 'France', undefined, ['USD 9', 'Coupon Discount', 'USD 0', 'Total', 'USD 9']],
])('on a %s a plan costs what its summary says', async (_where, width, country, state, sums) => {
  const { page, choose, onPurchase } = await open({ width, country, billingAddress: home, answers: { [PUNE]: { state } } });
  // A desktop shows the list of plans even for a single one, while a phone starts inside it.
  if (width === DESKTOP) page.press('Select');
  choose('India');
  // Choosing has closed the list, so the other region can no longer be pressed.
  expect(page.buttons()).not.toContain('Everywhere');
  expect(page.lines()).toEqual(
    expect.arrayContaining(width === DESKTOP ? ['₹', 'USD', 'Unlimited Watch time'] : ['Currency USD:', 'Unlimited Watch Time']),
  );
  expect(page.lines().join(' ')).toContain(`Your current Geo location is ${country} and playback region is India.`);
  // The switch changes the price shown to dollars, and a second press brings the rupees back.
  page.press('Currency USD');
  expect(page.lines()).toContain('$ 9');
  page.press('Currency USD');
  expect(page.lines()).toContain('₹ 499');
  page.press(width === DESKTOP ? 'Proceed To Payment' : 'Proceed to Payment');
  // Leaves out the three lines before the first amount and the button at the end.
  expect(page.lines().slice(3, -1)).toEqual(sums);
  page.press('Continue To Payment');
  // The last entry, such as "INR 589", gives the currency and the number expected in the order, so
  // what is charged is checked against what was shown.
  const [currency, total] = sums.at(-1)!.split(' ');
  const order = { regionId: 'in', regionName: 'India', billingAddress: home, pincode: '411001', currency, total: Number(total) };
  expect(onPurchase.mock.calls).toEqual([[world, undefined, expect.objectContaining(order)]]);
});

it('a plan is sold with an address and a region, and says which is missing until somebody turns to it', async () => {
  // The first save that reaches the back end is refused; the reply is changed further down.
  const { page, answers, choose, sent, onPurchase } = await open({ answers: { 'PUT ott/users/asha': 400 } });
  const refusals = ['Please add billing address to proceed', 'Please select a playback region to proceed'];
  const refused = () => page.lines().filter((line) => refusals.includes(line));
  // Both address and region are missing here, and the address is asked for first.
  page.press('Proceed to Payment');
  expect(refused()).toEqual([refusals[0]]);
  page.press('Billing Address');
  expect(refused()).toEqual([]);

  // The country is left out, which must stop the save before anything is sent. The name has spaces
  // around it and the number a country code, to see both tidied in the request.
  const fields = {
    Name: ' Asha Verrin ',
    'Mobile Number': '+91 98123 45678',
    'House number and street name': '7 Harbour Road',
    City: 'Pune',
    State: 'Maharashtra',
    Zipcode: '411 001',
  };
  for (const [field, text] of Object.entries(fields)) page.type(field, text);
  page.press('Save Address');
  await later();
  expect([page.told, sent]).toEqual([['Please fill all fields'], []]);
  page.type('Country', 'India');
  // What was typed stays when the form is closed.
  page.press('Cancel');
  // With no address known yet, Cancel closes the whole fold.
  expect(page.buttons()).not.toContain('Save Address');
  page.press('Billing Address');
  page.press('Save Address');
  // While an address is being saved nobody can go on to payment.
  expect(page.buttons()).not.toContain('Proceed to Payment');
  await later(10000);
  expect(page.told.at(-1)).toBe('The address could not be saved. Please try again.');
  answers['PUT ott/users/asha'] = { _id: 'asha' };
  page.press('Save Address');
  // The return key does the same, and once.
  page.submit();
  await later(1000);
  const billingAddress = { ...home, name: 'Asha Verrin', mobile: '9812345678' };
  // One request for the refused save and one for the good one. A third would mean that the button
  // and the return key had both sent.
  expect(sent.filter(({ name }) => name.startsWith('PUT')).map(({ body }) => body)).toEqual([{ billingAddress }, { billingAddress }]);
  // One second has passed, and the notice stays for two; three seconds later it must be gone.
  expect(page.lines()).toContain('Billing Address Updated');
  expect(page.lines()).toEqual(expect.arrayContaining(['7 Harbour Road', 'Pune - 411001, Maharashtra']));
  expect(page.buttons()).not.toContain('Update Address');
  await later(3000);
  expect(page.lines()).not.toContain('Billing Address Updated');

  page.press('Proceed to Payment');
  // The address is there now, so the missing region is what holds the order back.
  expect(refused()).toEqual([refusals[1]]);
  choose('India');
  expect(refused()).toEqual([]);
  page.press('Change Address');
  // With a known address Cancel closes just the form, and the address stays in view.
  page.press('Cancel');
  expect(page.lines()).toContain('Pune - 411001, Maharashtra');
  page.press('Change Address');
  page.type('Name', 'Ravi');
  page.press('Update Address');
  await later(1000);
  page.press('Proceed to Payment');
  page.press('Continue To Payment');
  // The order carries the address as last saved, not the one known when the region was chosen.
  expect(onPurchase.mock.calls[0]![2]).toMatchObject({ regionId: 'in', billingAddress: { ...billingAddress, name: 'Ravi' } });
});

// The postcode lookup is left without an answer for good. Until the state is known the full 18% is
// charged as one row: 89.82, rounded to 90 on a phone.
it('nobody goes without the tax while its rate is on its way', async () => {
  const { page, choose } = await open({ billingAddress: home, answers: { [PUNE]: () => new Promise(() => undefined) } });
  choose('India');
  page.press('Proceed to Payment');
  expect(page.lines().slice(4, 6)).toEqual(['18%CGST', 'INR 90']);
});

// Without a postcode the address is not whole, so the form stands open at once, filled with the
// rest.
it('what is known of an address has not to be typed again', async () => {
  const { page } = await open({ billingAddress: { ...home, zipCode: '' } });
  page.press('Billing Address');
  expect(['Name', 'City', 'Zipcode'].map((field) => page.field(field).value)).toEqual(['Asha', 'Pune', '']);
});

// The digit is dropped from the name, but the space before it stays, since somebody may still be
// typing the next word. The number loses its country code, spaces and dash, and the postcode is
// cut to six digits after cleaning.
it('on a desktop a field takes what belongs into it, also from another source than the keyboard', async () => {
  const { page } = await open({ width: DESKTOP });
  page.press('Select');
  page.press('Billing Address');
  for (const [field, text, kept] of [
    ['Name*', 'Asha 2', 'Asha '],
    ['Mobile*', '+91 98123-45678', '9812345678'],
    ['Postcode / Zipcode*', '411 001 99', '411001'],
    ['Street Address*', '7 Harbour Road', '7 Harbour Road'],
  ] as const) {
    page.type(field, text);
    expect(page.field(field).value).toBe(kept);
  }
});

// Everywhere costs 999, and twice 9% adds 90 and 90, which makes 1179. The 100 rupees come off
// after the tax, leaving 1079.
it('a coupon counts for its region price, and for one summary', async () => {
  const all = { _id: 'c1', purchaseType: ['SVOD'], type: 1, discount: { rupee: 100 } };
  const answers = { 'GET coupons/code': all, 'POST ott/users/asha/packages/allowed-to-purchase': { canPurchase: true } };
  const { page, choose, onPurchase } = await open({ billingAddress: home, answers });
  choose('Everywhere');
  page.type('Coupon', 'HUNDRED');
  page.press('Apply');
  // While the code is being checked there is no way on, so nobody pays the full price by being
  // quick.
  expect(page.buttons()).not.toContain('Proceed to Payment');
  await later();
  expect(page.lines()).toContain('Coupon Applied Succesfully');
  page.press('Proceed to Payment');
  expect(page.lines().slice(-5, -1)).toEqual(['Coupon Discount', 'INR 100', 'Total', 'INR 1079']);
  page.press('Continue To Payment');
  // In the order couponDiscount holds the total that is left to pay, as text, and not the 100 that
  // was taken off.
  expect(onPurchase.mock.calls[0]![1]).toMatchObject({ _id: 'c1', couponDiscount: '1079' });
  // Going back drops the coupon, so the next summary is at 1179 again.
  page.press('Back');
  page.press('Proceed to Payment');
  expect(page.lines().slice(-5, -1)).toEqual(['Coupon Discount', 'INR 0', 'Total', 'INR 1179']);
});

// The buyer in France pays in dollars, and Everywhere has no dollar price: it can be chosen, but
// its summary shows a notice and no button.
it('every region tells where its titles play, and one without a price for the buyer is not sold', async () => {
  const { page, choose } = await open({ billingAddress: home, country: 'France' });
  page.press('More info');
  expect(page.lines()).toEqual(['Playback Restrictions', 'India', 'Everywhere']);
  page.press('India');
  expect(page.lines().slice(2, 4)).toEqual(['Video and Audio will play when accessed from following countries:', 'India, Nepal.']);
  // The regions open and close on their own. Opening Everywhere leaves India open, and the next
  // press on India closes it.
  page.press('Everywhere');
  page.press('India');
  expect(page.lines().slice(2)).toEqual([
    'Everywhere',
    'No restrictions. Video and Audio will play anywhere globally.',
    'Content is available worldwide without geographical restrictions.',
  ]);
  page.press('Back');
  choose('Everywhere');
  page.press('Proceed to Payment');
  expect(page.lines()).toEqual(['Order Summary', 'This region can not be bought in USD. Please choose another one.']);
  const desktop = await open({ width: DESKTOP });
  desktop.page.press('Select');
  desktop.page.press('More info');
  // A desktop has the room to show the text for both regions without a press.
  expect(desktop.page.lines()).toEqual([
    'World',
    'Playback Regions',
    'Playback Restrictions',
    'India',
    'Video and Audio will play when accessed from following countries: India, Nepal.',
    'Everywhere',
    'No restrictions. Video and Audio will play anywhere globally.',
  ]);
});

// The list is the first screen when there are several plans, and Back returns to it from a plan.
it('one plan after the other can be looked at, and a phone begins with the only one', async () => {
  const { page, onCancel } = await open({ optionsList: [world, gold] });
  expect(page.buttons()).toEqual(['Close', 'View All Titles', 'Select', 'View All Titles', 'Select']);
  page.press('Select');
  // The last of two with one name.
  expect(page.lines()[0]).toBe('Gold');
  page.press('Back');
  expect(page.lines()[0]).toBe('Choose Your Plan');
  page.press('Close');
  expect(onCancel).toHaveBeenCalledOnce();
  // A ticket for one film goes by its name where there is room.
  const ticket = { ...gold, _id: 'tvod', videoDetails: { _id: 'film', title: 'Night Ferry' } } as never;
  expect((await open({ optionsList: [world, ticket] })).page.lines()).toContain('TVOD');
  expect((await open({ optionsList: [world, ticket], width: DESKTOP })).page.lines()).toContain('Night Ferry');
  // One that is sold nowhere can still be looked at.
  expect((await open({ optionsList: [{ ...gold, payments: undefined }] })).page.lines()[0]).toBe('Gold');
  // A picked plan and region open the screen at that plan with its price, past the list.
  const back = await open({ optionsList: [world, gold], picked: { _id: 'world', regionId: 'all' } });
  expect(back.page.lines()).toContain('₹ 999');
  dataStore.set({ themeConfig: completeTheme() });
  const single = await open();
  expect(single.page.words()).not.toContain('Coupon');
  expect(single.page.lines()[0]).toBe('World');
});

// The phone makes one request and sorts the reply into two tabs by isAudio. The desktop sends a
// request with a type when a tab is opened.
it('the titles of a plan come by kind: a phone sorts them, a desktop asks for each', async () => {
  const videos = [
    { _id: 'v', title: 'Night Ferry' },
    { _id: 'a', title: 'Harbour Songs', isAudio: true },
  ];
  const TITLES = 'GET drives/package/videos/world';
  // World stands last in the list because a press takes the last button of that name.
  const { page, answers, sent } = await open({ optionsList: [gold, world], answers: { [TITLES]: 500 } });
  page.press('View All Titles');
  // While loading, both counts are 0 and the tabs are already there; after a failure they give way
  // to the message and a way to try again.
  expect(page.lines()).toEqual(['World', 'Video Title (0)', 'Audio Title (0)', 'Loading content...']);
  await later(20000);
  expect(page.lines()).toEqual(['World', 'The titles could not be loaded.', 'Try again']);
  answers[TITLES] = { videos };
  page.press('Try again');
  await later(1000);
  expect(page.lines()).toEqual(['World', 'Video Title (1)', 'Audio Title (1)', 'Night Ferry']);
  page.press('Audio Title (1)');
  expect(page.lines().at(-1)).toBe('Harbour Songs');
  expect(sent.at(-1)!.query).toMatchObject({ page: '1', limit: '10' });

  const desktop = await open({ width: DESKTOP, answers: { [TITLES]: { videos: [] } } });
  desktop.page.press('View All Titles');
  await later();
  expect(desktop.page.lines()).toEqual(['World', 'Video Titles', 'Audio Titles', 'No content available for this package.']);
  desktop.page.press('Audio Titles');
  await later();
  // Two requests in this order show that the audio titles were fetched separately from the videos,
  // with 40 to a page where the phone asks for 10.
  expect(desktop.sent.filter(({ name }) => name === TITLES).map(({ query }) => [query.type, query.limit])).toEqual([
    ['Video', '40'],
    ['Audio', '40'],
  ]);
  // The empty lists of the other plan are still in the same client, as it is cleared between tests
  // and not within one; this plan must nevertheless show its own title.
  const next = await open({
    width: DESKTOP,
    optionsList: [gold],
    answers: { 'GET drives/package/videos/gold': { videos: [{ _id: 'g', title: 'Gold Rush' }] } },
  });
  next.page.press('View All Titles');
  await later();
  expect(next.page.lines().at(-1)).toBe('Gold Rush');
});
