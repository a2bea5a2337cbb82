/*
 * Drives whole purchases and gifts through proceedToPay and orderDonation against a faked back
 * end, with the real memory of kept payments in between. answerWith takes the answers by method
 * and path and returns the list of requests sent, while the messages for the buyer collect in
 * told. The tests compare the result, the requests, the messages and what is still kept, since a
 * purchase can go wrong in any of the four. Signing in another user halfway stands for a buyer who
 * leaves.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { pause } from '../base/pause';
import { dataStore } from '../core/context/dataStore';
import { content } from '../services/records/content';
import { packageRecord } from '../services/records/orders';
import { keptPayments, type KeptPayment } from './keptPayments';
import { getPriceDetails } from './prices';
import { orderDonation, proceedToPay, shownPrice, type Purchase } from './proceedToPay';
import type { PurchaseOption } from './PurchaseOption';
import { toThing } from './toThing';

/**
 * Thanks and warnings go into one list, so a test sees their order as well as their wording.
 */
const told = vi.hoisted(() => [] as string[]);
vi.mock('./announcePurchase', () => ({ announcePurchase: async (text: string) => void told.push(text) }));
vi.mock('../base/Toast', () => ({
  Toast: { showWarning: (text: string) => told.push(text), showInfo: (text: string) => told.push(text) },
}));

/** As the back end lists them, and as the checkout offers them. */
const offered = (record: object): PurchaseOption => {
  // The defaults make a complete package, and the given record is spread last so that it can
  // replace them.
  const item = packageRecord({ _id: 'gold', name: 'Gold', days: 30, appId: 'app', status: 1, ...record })!;
  return { ...item, heading: '', ...getPriceDetails(item, 'INR') };
};
const gold = offered({ payments: [{ currency: 'INR', value: 499 }] });
const film = content({ _id: 'film', title: 'Night Ferry', appId: 'app', userId: 'owner' })!;
const rental = {
  _id: 'tvod',
  contentType: 'video',
  videoDetails: film,
  price: 99,
  priceDetails: { currency: 'INR', value: 99 },
} as PurchaseOption;
/**
 * couponDiscount is what is left to pay, not what is taken off: '0' makes the package free, and
 * '449' below is the price of 499 after the coupon.
 */
const free = { _id: 'c1', couponDiscount: '0' } as Purchase['coupon'];
const TEN = { _id: 'c2', couponDiscount: '449' } as Purchase['coupon'];
const region = { regionId: 'in', currency: 'INR', total: 589 };

/** What a back end has to say of a new order, and no more. */
const made = (more: object = {}) => ({ _id: 'o1', hrId: 'ORD-1', amount: 499, status: 'initial', ...more });
const assigned = 'POST ott/users/asha/packages';

// told is emptied in place, because the mocks hold on to this very array. The two gateways differ
// so that the orders show which one was picked: PayU for INR, Stripe for other currencies.
beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  told.length = 0;
  dataStore.mount();
  dataStore.set({ configuration: { _id: 'app', gatewayName: 'PayU', internationalGatewayName: 'Stripe' } as never });
  await beSignedIn('asha');
});

// An answer is a record, or a number for a status that fails. A new order with an amount stays
// 'due', while an amount of 0 sends it through settle. A 400 blames the coupon if there is one, as
// the same request would be refused again; a 500 says nothing about the coupon and gets the
// general message.
it.each<[string, Purchase, Record<string, unknown>, { state: string; says?: string; asks?: string[] }]>([
  ['a package has to be paid', { option: gold }, { 'POST orders': made() }, { state: 'due' }],
  ['a film has to be paid, be it half a dollar', { option: rental }, { 'POST orders/ppv': made({ amount: 0.5 }) }, { state: 'due' }],
  [
    'what a coupon pays for is settled, used up and assigned',
    { option: gold, coupon: free },
    { 'POST orders': made({ amount: 0, products: [{ _id: 'gold', days: 30 }] }), 'PUT orders/o1': made({ status: 'payment_verified' }) },
    { state: 'paid', says: 'Gold: Purchase Successful!!', asks: ['PUT orders/o1', 'PUT coupons/c1/useCoupon', assigned] },
  ],
  [
    'a film that costs nothing more is settled without being assigned',
    { option: rental, coupon: free },
    { 'POST orders/ppv': made({ amount: 0 }), 'PUT orders/o1': made({ status: 'payment_verified' }) },
    { state: 'paid', says: 'Night Ferry: Purchase Successful!!', asks: ['PUT orders/o1', 'PUT coupons/c1/useCoupon'] },
  ],
  [
    'what the back end does not confirm is not bought',
    { option: gold, coupon: free },
    { 'POST orders': made({ amount: 0 }), 'PUT orders/o1': 403, 'GET orders/o1': made() },
    { state: 'refused', says: 'This purchase could not be confirmed. Please try again.' },
  ],
  [
    'the confirmation may get lost',
    { option: rental },
    { 'POST orders/ppv': made({ amount: 0 }), 'PUT orders/o1': 400, 'GET orders/o1': made({ status: 'payment_verified' }) },
    { state: 'paid', says: 'Night Ferry: Purchase Successful!!' },
  ],
  [
    'a region is bought once',
    { option: gold, geoData: region },
    { 'POST orders': made({ status: 'payment_verified', isGeoRestricted: true }) },
    { state: 'paid', says: 'You have already bought this region !!', asks: [] },
  ],
  [
    'an order that is refused',
    { option: gold },
    { 'POST orders': 400 },
    { state: 'refused', says: 'The order could not be placed. Please try again.' },
  ],
  [
    'a coupon that was used up meanwhile',
    { option: gold, coupon: free },
    { 'POST orders': 400 },
    { state: 'refused', says: 'The order could not be placed with this coupon. Please try again without it.' },
  ],
  [
    'a back end in trouble, which says nothing of the coupon',
    { option: gold, coupon: free },
    { 'POST orders': 500 },
    { state: 'refused', says: 'The order could not be placed. Please try again.' },
  ],
  ['an order without an amount can not be paid', { option: gold }, { 'POST orders': made({ amount: null }) }, { state: 'refused' }],
])('%s', async (_what, purchase, answers, { state, says, asks }) => {
  const sent = await answerWith(answers);
  expect(await proceedToPay(purchase)).toMatchObject({ state });
  if (says) expect(told).toEqual([says]);
  // The request that makes the order is left out and the rest compared in order: confirm, use up
  // the coupon, assign the package. A rental has no such last step.
  if (asks) expect(sent.map(({ name }) => name).filter((name) => !name.startsWith('POST orders'))).toEqual(asks);
  // What is still open is gone on with.
  expect(await keptPayments.list()).toHaveLength(state === 'due' || says?.startsWith('This purchase') ? 1 : 0);
});

// The last column is the inapp flag of the request. It is missing only when Razorpay has something
// to collect or the thing is a package: a rental made free by a coupon has the flag even with
// Razorpay, a free package does not.
it.each<[string, Purchase, object, string | undefined]>([
  ['a package', { option: gold }, { receiverId: 'app', senderId: 'asha', currency: 'INR', gateway: 'PayU' }, 'true'],
  [
    'a film',
    { option: rental },
    { type: 'ppv', amount: 99, videoId: 'film', appId: 'app', contentUserId: 'owner', status: 'initial' },
    'true',
  ],
  [
    'a region in its own currency',
    { option: gold, geoData: { ...region, currency: 'USD' } },
    { currency: 'USD', gateway: 'Stripe' },
    'true',
  ],
  ['what Razorpay takes the money for', { option: gold }, { gateway: 'Razorpay' }, undefined],
  ['a package that a coupon pays for', { option: gold, coupon: free }, { gateway: 'Razorpay' }, undefined],
  ['what nobody takes money for', { option: rental, coupon: free }, { gateway: 'Razorpay', coupon: free }, 'true'],
  ['with a coupon', { option: gold, coupon: TEN }, { products: [{ _id: 'gold', coupon: TEN, afterCouponPrice: '449' }] }, 'true'],
])('%s is ordered', async (_what, purchase, order, inapp) => {
  const { gateway } = order as { gateway?: string };
  // The gateway that a case expects also sets up the configuration; the others keep the one from
  // beforeEach.
  if (gateway === 'Razorpay') dataStore.set({ configuration: { _id: 'app', gatewayName: gateway } as never });
  const sent = await answerWith({ 'POST orders': made(), 'POST orders/ppv': made() });
  await proceedToPay(purchase);
  // Nothing was begun before, so no earlier order is read and the first request is the one that
  // makes the order.
  expect(sent[0]).toMatchObject({ body: order });
  expect(sent[0]!.query.inapp).toBe(inapp);
});

/**
 * 'o1' stands for the earlier order and 'o2' for a new one. The space before the exclamation marks
 * shows that these thanks come from confirming the earlier payment, as the texts in proceedToPay
 * have none.
 */
const [GOES_ON, WAITS, BOUGHT, ANEW] = [
  { state: 'due', order: 'o1', says: [] },
  { state: 'waiting', says: [] },
  { state: 'paid', says: ['Gold: Purchase Successful !!'] },
  { state: 'due', order: 'o2', says: [] },
];
/**
 * Only a buyer whose money seemed to be on its way is told of the failure; for the others a new
 * order simply takes the place of the old one.
 */
const TOLD_ANEW = { ...ANEW, says: ['Gold: Error in Purchase, try again!'] };

// The status at the back end and the state kept on the device decide together. An undecided order
// is gone on with unless a gateway has taken it, and then the buyer waits. An empty status counts
// as undecided, not as failed.
it.each<[string, Record<Exclude<KeptPayment['state'], 'granted'>, object>]>([
  ['initial', { ordered: GOES_ON, left: GOES_ON, taken: WAITS }],
  ['payment_verified', { ordered: BOUGHT, left: BOUGHT, taken: BOUGHT }],
  ['failed', { ordered: ANEW, left: ANEW, taken: TOLD_ANEW }],
  ['', { ordered: GOES_ON, left: GOES_ON, taken: WAITS }],
])('what the next press leads to when the earlier order is "%s": not paid, left at its gateway, taken there', async (status, expected) => {
  const results: Record<string, object> = {};
  for (const state of ['ordered', 'left', 'taken'] as const) {
    // Nobody is thanked twice for one order.
    const _id = `${status}${state}`;
    await answerWith({ [`GET orders/${_id}`]: made({ _id, status }), 'POST orders': made({ _id: 'o2' }) });
    // The same thing at the same price as the press below, so the differences between the results
    // come from status and state alone.
    const payment = { ...toThing(gold), orderId: _id, hrId: _id, userId: 'asha', amount: 499, currency: 'INR', state };
    // A minute old, which is recent enough for a payment that was taken to be waited for.
    await keptPayments.keep({ ...payment, time: Date.now() - 60000 });
    const result = await proceedToPay({ option: gold });
    const order = 'order' in result ? result.order._id : undefined;
    // The id of the earlier order differs in each round and is written as 'o1' to fit the table.
    // splice hands over the messages and empties the list for the next round.
    results[state] = { state: result.state, ...(order && { order: order === _id ? 'o1' : order }), says: told.splice(0) };
    // beforeEach does not run between these rounds, so an order left here would be found by the
    // next one.
    for (const id of await keptPayments.orderIds()) await keptPayments.forget(id);
  }
  expect(results).toEqual(expected);
});

// The region follows geoData: without it none is sent, with a regionId that one, and with geoData
// but no regionId 'global'.
it.each<[string, Purchase, object]>([
  ['for its days', { option: gold, coupon: free }, { pkgId: 'gold', validity: 30 }],
  ['for its region', { option: gold, geoData: { ...region, total: 0 } }, { pkgId: 'gold', validity: 30, regionId: 'in' }],
  ['everywhere', { option: gold, geoData: { total: 0 } }, { pkgId: 'gold', validity: 30, regionId: 'global' }],
])('a package that costs nothing is given %s, and only then its buyer thanked', async (_what, purchase, expected) => {
  // The order carries both days and validity; the 30 in the expected request shows that days is
  // what counts.
  const order = made({ amount: 0, products: [{ _id: 'gold', days: 30, validity: 7 }] });
  // The answer comes late on purpose. If the thanks did not wait for the package to be given, they
  // would stand before 'given' in the list.
  const give = () => pause(20).then(() => void told.push('given'));
  const sent = await answerWith({ 'POST orders': order, 'PUT orders/o1': made({ status: 'payment_verified' }), [assigned]: give });
  await proceedToPay(purchase);
  expect(sent.find(({ name }) => name === assigned)?.body).toEqual({ packages: expected });
  expect(told).toEqual(['given', 'Gold: Purchase Successful!!']);
});

// A total from geoData goes before the coupon: with a total of 5.4 the 449 of the coupon is not
// looked at, and the currency is that of the region too.
it.each<[string, Purchase, object]>([
  ['as it is listed', { option: gold }, { amount: 499, currency: 'INR' }],
  ['with a coupon', { option: gold, coupon: TEN }, { amount: 449, currency: 'INR' }],
  [
    'with tax and coupon',
    { option: gold, coupon: TEN, geoData: { ...region, currency: 'USD', total: 5.4 } },
    { amount: 5.4, currency: 'USD' },
  ],
])('the price that a buyer has seen is that of the package %s', (_what, purchase, expected) => {
  expect(shownPrice(purchase)).toEqual(expected);
});

it('a gift is ordered in the currency that its giver has read, and whoever left one of 50 does not pay that for 500', async () => {
  let count = 0;
  // Numbers the gifts as they are made and returns the amount that was asked. That the last one is
  // 'gift3' also proves that the press with '50.0' made none.
  const give = (amount: unknown) => ({ ...made({ amount }), _id: `gift${(count += 1)}` });
  const sent = await answerWith({
    'POST orders/donation': ({ amount }: { amount: number }) => give(amount),
    'GET orders/gift1': made({ _id: 'gift1', amount: 50 }),
  });
  expect(await orderDonation({ ...film, locationCurrency: 'USD' }, 50)).toMatchObject({ order: { _id: 'gift1', amount: 50 } });
  expect(sent[0]?.body).toMatchObject({ amount: 50, currency: 'USD', donationId: film._id });
  expect(await orderDonation(film, 500)).toMatchObject({ order: { _id: 'gift2', amount: 500 } });
  // Read as a number, '50.0' is the same amount as 50, so the first gift is gone on with although
  // another of 500 was begun since.
  expect(await orderDonation(film, '50.0')).toMatchObject({ order: { _id: 'gift1' } });
  // Nor is it given for another film.
  expect(await orderDonation({ ...film, _id: 'next' }, 50)).toMatchObject({ order: { _id: 'gift3' } });
});

it('whoever signs in while somebody buys is given nothing, and told nothing of it', async () => {
  // Signs in the next user before the answer is given, so the change falls in the middle of the
  // request.
  const leave = (answer: unknown) => async () => (await beSignedIn('ravi'), answer);
  const order = made({ amount: 0, products: [{ _id: 'gold', days: 30 }] });
  const answers = { 'POST orders': order, 'GET orders/o1': leave(404), 'PUT orders/o1': leave(made({ status: 'payment_verified' })) };
  const sent = await answerWith(answers);
  expect(await proceedToPay({ option: gold, coupon: free })).toEqual({ state: 'refused' });
  // The payment was confirmed, yet settle finds another user afterwards and stops: no coupon is
  // used up, no package assigned and no message shown.
  expect([sent.map(({ name }) => name), told]).toEqual([['POST orders', 'PUT orders/o1'], []]);

  // The order that was begun is asked about first.
  await beSignedIn('asha');
  // Emptied in place, as the same list goes on recording the requests.
  sent.length = 0;
  await proceedToPay({ option: gold, coupon: free });
  // No new order follows: this answer signs in the other user again, and orderOnce makes none once
  // the buyer has changed.
  expect(sent.map(({ name }) => name)).toEqual(['GET orders/o1']);
});

it('nor is anybody thanked for what the last one was given', async () => {
  const order = made({ amount: 0, products: [{ _id: 'gold', days: 30 }] });
  // Here the user changes one step later, while the package is being assigned. The first check in
  // settle passes, and the second, just before the thanks, has to catch it.
  const give = async () => (await beSignedIn('ravi'), []);
  await answerWith({ 'POST orders': order, 'PUT orders/o1': made({ status: 'payment_verified' }), [assigned]: give });
  expect(await proceedToPay({ option: gold, coupon: free })).toEqual({ state: 'refused' });
  expect(told).toEqual([]);
});

it('what could not be confirmed is bought by the next press', async () => {
  const order = made({ amount: 0, products: [{ _id: 'gold', days: 30 }] });
  // Held in a variable so that the answer to the confirmation can change between the two presses.
  const answers: Record<string, unknown> = { 'POST orders': order, 'PUT orders/o1': 403, 'GET orders/o1': order, [assigned]: [] };
  await answerWith(answers);
  expect(await proceedToPay({ option: gold, coupon: free })).toEqual({ state: 'refused' });
  answers['PUT orders/o1'] = made({ status: 'payment_verified' });
  // After the refusal settle puts the payment back as it was before. Had it stayed 'taken', this
  // press would end in 'waiting' instead of confirming the same order again.
  expect(await proceedToPay({ option: gold, coupon: free })).toEqual({ state: 'paid' });
});
