/*
 * Runs the whole checkout against a small shop held in memory. openShop lays out the back end's
 * answers, draws PaymentScreen inside a PaymentContext and hands back the means to steer it; the
 * tests then press buttons, move the stopped clock with later, and read what is on screen, what
 * was told and what reached gateway.asked. The answers, orders and packages stay live, so changing
 * them between two presses changes what the back end says next. The gateway is shared and openShop
 * replaces its pay, so a test must set its own pay after that call. Calling open again draws a new
 * screen on the same shop, as after a reload.
 */
import { createElement } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { later, stopTime } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { pause } from '../base/pause';
import { dataStore } from '../core/context/dataStore';
import { person } from '../core/context/person';
import { PaymentContext, type PaymentRequest } from '../core/providers/PaymentContext';
import { completeTheme } from '../core/theme/deriveTheme';
import { analytics } from '../platform/analytics';
import { keptPayments } from '../payments/keptPayments';
import { NativeStorage } from '../services/store/NativeStorage';
import { PAYMENTS_KEY } from '../services/store/storageKeys';
import PaymentScreen from './PaymentScreen';

/**
 * The part of a gateway request that the tests look at. The amount is in hundredths: INR 199
 * arrives as 19900.
 */
interface Request {
  order_id: string;
  amount: number;
  currency: string;
}
/**
 * vi.mock is lifted above the imports, so what its factory uses has to be hoisted too. Requests
 * are noted in asked before pay runs, so one that never settles or throws is counted as well.
 */
const gateway = vi.hoisted(() => ({ asked: [] as Request[], pay: (_request: Request): object => ({}) }));
vi.mock('../platform/razorpay', () => ({
  razorpay: { pay: async (request: Request) => (gateway.asked.push(request), gateway.pay(request)) },
}));

/**
 * A function, so that the day is added to the clock as it stands at the call. A constant would be
 * worked out on loading, before stopTime has run.
 */
const tomorrow = () => new Date(Date.now() + 86400000).toISOString();
const ALLOWED = 'POST ott/users/asha/packages/allowed-to-purchase';
const HELD = 'GET ott/users/asha/packages';

const film = { _id: 'film', title: 'Night Ferry', type: 'video', packageIds: ['gold', 'silver'], locationCurrency: 'USD' };

/** Orders of a shop keep their numbers: nobody is thanked twice for one. */
let count = 0;

/** Sells two packages, and makes an order of each that is wanted. */
async function openShop(request: Partial<PaymentRequest> = {}, more: Record<string, unknown> = {}, isDesktop = false) {
  // Prices are read from here on each request: once for the list and again when an order is made.
  // A test that changes a price between the two gets an order that differs from what the screen
  // shows.
  const packages = [
    { _id: 'gold', name: 'Gold', price: 499, description: 'Every film\n\nEvery series, a day before everybody else' },
    { _id: 'silver', name: 'Silver', price: 199 },
  ];
  // The same order object goes into this list and into the answers, so setting its status here is
  // how a test confirms or refuses a payment.
  const orders: { _id: string; status: string; amount: number }[] = [];
  const answers: Record<string, unknown> = {
    'GET packages': () =>
      packages.map(({ price: value, ...item }) => ({ ...item, validity: 30, status: 1, payments: [{ currency: 'INR', value }] })),
    'GET payment/currency/get-local-currency': { currency: 'INR' },
    'GET payment/razorpay/v2/key': 'rzp_1',
    'POST zemblo/drives/videos/v-film-x': { content: film },
    'GET drives//film': film,
    'GET drives/folder/packageId': [],
    'GET drives/tags/packageId': [],
    [HELD]: [{ packages: [] }],
    [ALLOWED]: { canPurchase: true },
    'POST orders'({ products: [product] }: { products: { _id: string }[] }) {
      // The id serves as order number and as the gateway's orderId alike, which lets gateway.pay
      // find the order again by order_id. The counter lives outside openShop, so a second shop in
      // the same test does not start again at o1.
      const _id = `o${(count += 1)}`;
      const { price: amount } = packages.find((each) => each._id === product!._id)!;
      const order = {
        _id,
        hrId: _id,
        status: 'initial',
        amount,
        senderId: 'asha',
        products: [product],
        transaction: { payment: { orderId: _id } },
      };
      answers[`GET orders/${_id}`] = order;
      orders.push(order);
      return order;
    },
    ...more,
  };
  // Paying verifies the order at once, so the first look at it already confirms. Orders that a
  // test answers with itself, such as those with orderId g, are not in the list: for them this
  // throws and the payment call rejects, which is why those tests check only what the gateway was
  // asked.
  gateway.pay = ({ order_id }) => {
    orders.find(({ _id }) => _id === order_id)!.status = 'payment_verified';
    return { result: 'paid' };
  };
  const sent = await answerWith(answers);
  const openPaymentModal = vi.fn();
  // Each call has its own closePaymentModal, so closings are counted per screen. Closing unmounts
  // the page a microtask later, after the code that asked for it has gone on. It reads page at
  // that moment, so it must not be called before openScreen has returned.
  const open = async (params = request) => {
    const closePaymentModal = vi.fn(() => void Promise.resolve().then(page.leave));
    // The given params come last and so win over the defaults. The width further down chooses the
    // form: 1280 for a desktop, 390 for a phone.
    const value = { visible: true, params: { visible: true, isDonationScreen: false, ...params }, openPaymentModal, closePaymentModal };
    const page = openScreen(() => createElement(PaymentContext, { value }, createElement(PaymentScreen)), {}, isDesktop ? 1280 : 390);
    await later();
    return { page, closePaymentModal };
  };
  return { ...(await open()), open, answers, orders, packages, openPaymentModal, sent };
}

// Time is stopped first, so that what follows is set up on the clock that the tests move. Design 2
// is the ground that most expectations rest on; a test that needs another sets themeConfig again
// before it opens the shop. The viewer asha matches the user in the HELD and ALLOWED addresses and
// the sender of the orders.
beforeEach(async () => {
  stopTime();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  gateway.asked = [];
  dataStore.mount();
  dataStore.set({
    configuration: { _id: 'app', gatewayName: 'Razorpay', internationalGatewayName: 'Razorpay' } as never,
    themeConfig: { ...completeTheme(), subscriptionCard: 2 },
  });
  await beViewer('asha');
});
afterEach(() => void vi.useRealTimers());

// Two presses come before any time has passed, so the second arrives while the first is still at
// work. One order, one request for 19900, one message and one closing show that it was dropped.
it('a package is ordered and paid once, however often its button is pressed', async () => {
  const { page, orders, closePaymentModal } = await openShop({ selectedItem: 'silver' });
  expect(page.lines()).toEqual(['Subscribe to Watch', 'Silver', 'Validity : 30 Days', 'Buy ticket for INR 199']);
  page.press('Buy ticket for INR 199', 2);
  await later(5000);
  expect(gateway.asked).toMatchObject([{ amount: 19900, currency: 'INR' }]);
  expect(orders).toHaveLength(1);
  expect(page.told).toEqual(['Silver: Purchase Successful !!']);
  expect(closePaymentModal).toHaveBeenCalledOnce();
});

// The third argument of setTimeout is handed to end, so the list is answered with 500, but only
// after four seconds. That leaves time to see three states in turn: nothing at first, then the
// waiting text after three seconds, then the failure with its retry.
it('where the wanted package is no longer sold, all others are; and what could not be loaded is asked for again', async () => {
  const { page, answers, closePaymentModal } = await openShop(
    { selectedItem: 'bronze' },
    { 'GET packages': () => new Promise((end) => setTimeout(end, 4000, 500)) },
  );
  expect(page.lines()).toEqual([]);
  await later(3000);
  expect(page.lines()).toEqual(['One moment please...', 'You can go back at any time.']);
  await later(30000);
  expect(page.lines()).toEqual(['This could not be loaded.', 'Try again']);
  // Iron has status 0 and is left out. The other two carry no payments, so they are listed without
  // a price and can be opened but not bought: the words are shown, yet there is no button for
  // them.
  answers['GET packages'] = ['Gold', 'Iron', 'Silver'].map((name) => ({ _id: name, name, validity: 30, status: name === 'Iron' ? 0 : 1 }));
  page.press('Try again');
  await later(1000);
  expect(page.buttons()).toEqual(['Close', 'GoldValidity : 30 DaysNot available', 'SilverValidity : 30 DaysNot available']);
  page.press('GoldValidity : 30 DaysNot available');
  expect(page.buttons()).not.toContain('Not available');
  page.press('Back to all options');
  expect(page.buttons()).toHaveLength(3);
  page.press('Close');
  expect(closePaymentModal).toHaveBeenCalledOnce();

  // An empty list is no failure: it gets its own text and offers no retry, only the way back.
  const { page: empty } = await openShop({ selectedItem: 'gold' }, { 'GET packages': [] });
  expect([empty.lines(), empty.buttons()]).toEqual([['There is nothing to buy here at the moment.'], ['Back']]);
});

// The package is added to what asha holds after the screen was drawn, so only a check made on the
// press can find it. No order is made and the screen closes with a message. Opening the shop for
// gold once more comes to the same end without a press, while a request for bronze, which is not
// sold, still lists Silver at its price.
it('nobody buys what they have, be it bought on another device while they thought it over', async () => {
  const { page, answers, closePaymentModal, open } = await openShop({ selectedItem: 'gold' });
  answers[HELD] = [{ packages: [{ pkgId: 'gold', expiresAt: tomorrow() }] }];
  page.press('Buy ticket for INR 499');
  await later(5000);
  expect([page.told, closePaymentModal.mock.calls.length]).toEqual([['Gold: Purchased'], 1]);
  // What they have does not keep them from the others.
  const others = await open({ selectedItem: 'bronze' });
  expect(others.page.buttons()).toContain('SilverValidity : 30 Days₹ 199');
  others.page.leave();
  const again = await open();
  await later(5000);
  expect([again.page.told, again.closePaymentModal.mock.calls.length, gateway.asked]).toEqual([['Gold: Purchased'], 1, []]);
});

// A plain refusal and a 403 without a body have to end at the same notice, before an order exists.
// Nothing is told in passing, because the notice stays until it is closed.
it.each([
  ['not allowed to', { canPurchase: false }],
  ['refused without a word', 403],
])('whoever is %s buy a package reads why', async (_how, answer) => {
  const { page, orders, closePaymentModal } = await openShop({ selectedItem: 'silver' }, { [ALLOWED]: answer });
  page.press('Buy ticket for INR 199');
  await later(3000);
  expect(page.lines()[0]).toBe('Notice');
  expect([page.told, orders]).toEqual([[], []]);
  page.press('Close');
  expect(closePaymentModal).toHaveBeenCalledOnce();
});

// The failed check must also lift whatever blocks a second press, or the button would stay dead
// until the screen is opened again.
it('after a press that came to nothing the next one buys', async () => {
  const { page, answers } = await openShop({ selectedItem: 'gold' });
  answers[HELD] = 500;
  page.press('Buy ticket for INR 499');
  await later(10000);
  expect(page.told).toEqual(['Please try again later']);
  answers[HELD] = [{ packages: [] }];
  page.press('Buy ticket for INR 499');
  await later(5000);
  expect(page.told.at(-1)).toBe('Gold: Purchase Successful !!');
});

// Gold is shown at 499 and ordered at 599, so the buyer is asked before the gateway opens. After
// Cancel the offer itself says 599, and the next press goes straight on with the order already
// made. Silver goes from 99 to 299 and is paid from the question itself. Two orders in all, one
// for each package, show that none was made twice.
it('another price than the one that was shown is paid by whoever agrees to it', async () => {
  const { page, packages, orders, closePaymentModal, open } = await openShop({ selectedItem: 'gold' });
  packages[0]!.price = 599;
  page.press('Buy ticket for INR 499');
  await later(1000);
  expect(page.lines()[0]).toBe('The price is INR 599 now.');
  page.press('Cancel');
  // The gateway now reports that it was closed, which closes the checkout as well and leaves the
  // order unpaid.
  await later(1000);
  // Shown now, it is paid without another question.
  gateway.pay = () => ({ result: 'closed' });
  page.press('Buy ticket for INR 599');
  await later(1000);
  expect([gateway.asked.length, closePaymentModal.mock.calls.length]).toEqual([1, 1]);

  packages[1]!.price = 99;
  const silver = await open({ selectedItem: 'silver' });
  packages[1]!.price = 299;
  silver.page.press('Buy ticket for INR 99');
  await later(1000);
  silver.page.press('Pay INR 299');
  await later(1000);
  expect(gateway.asked.map(({ amount }) => amount)).toEqual([59900, 29900]);
  expect(orders).toHaveLength(2);
});

// The first visit leaves the gateway open for ever, so the order at 499 is neither paid nor
// refused. Going on with it asks the gateway for 49900 again and keeps to one order; saying that
// it was not paid makes a second order at 599. The gateway is asked twice either way, once on each
// visit.
it.each([
  ['goes on with it', 'Go on with INR 499', 49900, 1],
  ['has not paid it', 'I have not paid: INR 599', 59900, 2],
])('whoever left the gateway at an earlier price and %s is charged once', async (_what, answer, amount, made) => {
  const shop = await openShop({ selectedItem: 'gold' });
  // Kept so that the second visit can pay with the function that also verifies the order.
  const { pay } = gateway;
  gateway.pay = () => new Promise(() => undefined);
  shop.page.press('Buy ticket for INR 499');
  await later(1000);
  shop.page.leave();
  shop.packages[0]!.price = 599;
  gateway.pay = pay;
  const { page, closePaymentModal } = await shop.open();
  page.press('Buy ticket for INR 599');
  await later(1000);
  expect(page.lines()[0]).toBe('You have begun to pay INR 499 for this.');
  page.press(answer);
  await later(5000);
  expect([gateway.asked.at(-1)!.amount, shop.orders.length, gateway.asked.length]).toEqual([amount, made, 2]);
  expect([page.told, closePaymentModal.mock.calls.length]).toEqual([['Gold: Purchase Successful !!'], 1]);
});

/** A buyer who has paid, left before that was confirmed, and come back. */
async function returnUnconfirmed() {
  // The gateway reports paid but the order keeps its status initial, so the confirmation is still
  // open when the page is left. The next screen has to learn of the payment from what was kept,
  // not from the state of the first.
  const { page, orders, open } = await openShop({ selectedItem: 'gold' });
  gateway.pay = () => ({ result: 'paid' });
  page.press('Buy ticket for INR 499');
  await later(1000);
  page.leave();
  return { next: await open(), orders };
}

// After forty seconds without an answer the waiting text gives way to one with a button. Pressing
// it goes back to waiting at once, and only then is the order verified. A single request to the
// gateway shows that looking again does not pay again.
it('whoever has paid and is not confirmed waits, looks again, and pays nothing more', async () => {
  const { next, orders } = await returnUnconfirmed();
  expect(next.page.lines()[0]).toBe('Please wait while we confirm the payment...');
  await later(40000);
  expect(next.page.lines()[0]).toBe('Your payment for Gold is still being confirmed.');
  next.page.press('Look again');
  expect(next.page.lines()[0]).toBe('Please wait while we confirm the payment...');
  orders[0]!.status = 'payment_verified';
  await later(10000);
  expect(next.page.told.at(-1)).toBe('Gold: Purchase Successful !!');
  expect([next.closePaymentModal.mock.calls.length, gateway.asked.length]).toEqual([1, 1]);
});

// The film itself is for sale here, so the gift shares its id with something that can be bought
// and differs from a purchase only by kind. The bronze payment is a purchase, but of a package
// that is not among those that open the film. Neither may send the screen to the confirmation.
it('money on its way for something else holds up nobody, and who leaves orders nothing', async () => {
  const gift = { kind: 'donation', buys: 'film', name: 'Night Ferry', userId: 'asha', amount: 5, currency: 'USD' } as const;
  await keptPayments.keep({ ...gift, orderId: 'gift', hrId: 'gift', time: Date.now(), state: 'taken' });
  await keptPayments.keep({
    ...gift,
    kind: 'purchase',
    buys: 'bronze',
    orderId: 'bronze',
    hrId: 'bronze',
    time: Date.now(),
    state: 'taken',
  });
  const content = { ...film, TVOD: { price: 99, currency: 'INR', validity: '2' } };
  const { page, orders } = await openShop({ contentId: 'v-film-x' }, { 'POST zemblo/drives/videos/v-film-x': { content } });
  // The page is left right after the press, before the checks behind it can answer, so the five
  // seconds that follow must not bring forth an order.
  page.press('SilverValidity : 30 Days₹ 199');
  page.press('Buy ticket for INR 199');
  page.leave();
  await later(5000);
  expect([orders, gateway.asked]).toEqual([[], []]);
});

// Storage holds only the order's id, state and time. Whose it is and what it buys has to be
// fetched from the order, which takes half a second; until that is known the screen must not offer
// gold for sale again. The second row adds a region to the order, and that too counts as a payment
// for gold.
it.each([
  ['a package', 'back', {}],
  ['one region of a plan', 'region', { geoRestrictedData: { regionId: 'in' } }],
])('whoever has paid for %s, signed out and come back pays nothing more', async (_what, _id, terms) => {
  const products = [{ _id: 'gold', name: 'Gold' }];
  const order = { _id, hrId: 'B', status: 'initial', amount: 499, senderId: 'asha', products, ...terms };
  // A browser keeps no more of it meanwhile.
  await NativeStorage.setItem(PAYMENTS_KEY, [{ orderId: _id, state: 'taken', time: Date.now() }]);
  const { page } = await openShop({ selectedItem: 'gold' }, { [`GET orders/${_id}`]: () => pause(500).then(() => order) });
  await later(2000);
  expect(page.lines()[0]).toBe('Please wait while we confirm the payment...');
});

// The payment for Gold is kept only after this screen has drawn its options, so the press has to
// look at the kept payments afresh. Gold and Silver both open the film, which is why a payment for
// one also stops the other.
it('whoever pays for a film in another tab does not buy it in this one too, by another package', async () => {
  const { page } = await openShop({ contentId: 'v-film-x' });
  page.press('SilverValidity : 30 Days₹ 199');
  const other = { kind: 'purchase', buys: 'gold', name: 'Gold', userId: 'asha', amount: 499, currency: 'INR' } as const;
  await keptPayments.keep({ ...other, orderId: 'tab', hrId: 'tab', time: Date.now(), state: 'taken' });
  page.press('Buy ticket for INR 199');
  await later(1000);
  expect([page.lines()[0], gateway.asked]).toEqual(['Please wait while we confirm the payment...', []]);
});

// Which option is open depends on the design: in design 2 the details of Silver are shown with
// their button, in design 0 the carousel starts at index 1, where Silver stands after Gold.
it('what was picked before a sign-in is open again', async () => {
  const request = { contentId: 'v-film-x', picked: { _id: 'silver' } };
  expect((await openShop(request)).page.buttons()).toContain('Buy ticket for INR 199');
  dataStore.set({ themeConfig: { ...completeTheme(), subscriptionCard: 0 } });
  expect((await openShop(request)).page.views('Carousel')).toMatchObject([{ firstItem: 1 }]);
});

// The refusal comes twelve seconds into the wait, so it is found by a later look and not by the
// first. The screen then returns to the offer and can sell the package again.
it('a payment that is refused after all leads back to what can be bought', async () => {
  const { next, orders } = await returnUnconfirmed();
  await later(12000);
  orders[0]!.status = 'failed';
  await later(10000);
  expect(next.page.buttons()).toContain('Buy ticket for INR 499');
});

// The session ends between the press and the order. The checkout closes, leads to the login and,
// once asha is back and the page is uncovered, asks for the modal again with the same picked
// option. openPaymentModal is a bare mock, so nothing is drawn again and only its request is
// checked. The purchase does not go on by itself: no order, no payment.
it('whoever has to sign in again finds what they had picked', async () => {
  const { page, orders, closePaymentModal, openPaymentModal } = await openShop({ contentId: 'v-film-x' });
  page.press('SilverValidity : 30 Days₹ 199');
  page.press('Buy ticket for INR 199');
  person.expectBack();
  await beViewer();
  await later(3000);
  expect([page.went, closePaymentModal.mock.calls.length]).toEqual([[['navigate', 'login']], 1]);
  await beViewer('asha');
  page.uncover();
  await later(3000);
  expect(openPaymentModal.mock.calls[0]![0]).toMatchObject({ contentId: 'v-film-x', picked: { _id: 'silver' } });
  expect([orders, gateway.asked]).toEqual([[], []]);
});

// Only the confirmation has to ask the back end in the viewer's name, so only there does the end
// of a session lead to the login. Reading the options or standing at the gateway goes on
// undisturbed.
it.each([
  ['who reads the options', false, undefined, []],
  ['whose gateway is open', true, () => new Promise(() => undefined), []],
  ['whose payment is being confirmed', true, () => ({ result: 'paid' }), [['navigate', 'login']]],
])('a session that ends disturbs nobody %s without need', async (_who, hasPressed, pay, went) => {
  const { page, open } = await openShop({ selectedItem: 'gold' });
  if (pay) gateway.pay = pay;
  if (hasPressed) page.press('Buy ticket for INR 499');
  await later(1000);
  // After a reload the checkout itself waits for the confirmation.
  const shown = went.length ? (page.leave(), (await open()).page) : page;
  person.expectBack();
  await beViewer();
  await later(3000);
  expect(shown.went).toEqual(went);
});

// Another person signs in while the gateway is still open. Unlike a session that is expected back,
// this closes the checkout once, without a message and without going to the login.
it('whoever comes after a buyer is shown neither the gateway nor the offer', async () => {
  const { page, closePaymentModal } = await openShop({ selectedItem: 'gold' });
  gateway.pay = () => new Promise(() => undefined);
  page.press('Buy ticket for INR 499');
  await later(1000);
  await beViewer('ravi');
  await later(3000);
  expect([page.went, page.told, closePaymentModal.mock.calls.length]).toEqual([[], [], 1]);
});

// The sum typed is 12.5 and the order comes back as 13, so the question appears although no price
// was ever listed. The currency is the locationCurrency of the film. With no offer to go back to,
// Cancel closes the checkout. When both sums are 5, the gateway is asked for 500 at once.
it('a donation is ordered in the currency of its title, and another sum is asked about', async () => {
  const give = (amount: number) => ({
    _id: `d${(count += 1)}`,
    hrId: 'D',
    status: 'initial',
    type: 'donation',
    currency: 'USD',
    amount,
    transaction: { payment: { orderId: 'g' } },
  });
  let given = 13;
  const { page, open, answers, sent, closePaymentModal } = await openShop(
    { contentId: 'film', isDonation: true, amount: '12.5' },
    { 'POST orders/donation': () => give(given) },
  );
  expect(page.lines()[0]).toBe('The price is USD 13 now.');
  expect(sent.at(-1)!.body).toMatchObject({ donationId: 'film', amount: '12.5', currency: 'USD' });
  page.press('Cancel');
  await later();
  expect([closePaymentModal.mock.calls.length, gateway.asked]).toEqual([1, []]);
  given = 5;
  await open({ contentId: 'film', isDonation: true, amount: 5 });
  await later(1000);
  expect(gateway.asked).toMatchObject([{ amount: 500, currency: 'USD' }]);
  // Whoever is gone before it is ordered gives nothing.
  const made = count;
  answers['GET drives//film'] = () => pause(500).then(() => film);
  const left = await open({ contentId: 'film', isDonation: true, amount: 9 });
  left.page.leave();
  await later(1000);
  expect(count).toBe(made);
});

/**
 * FIRST is how a phone folds this text: it leaves off the last word and adds the link. The desktop
 * rows expect the text whole.
 */
const BENEFITS = 'Every film\n\nEvery series, a day before everybody else';
const FIRST = 'Every film\n\nEvery series, a day before everybody...    See More';
it.each<[string, number, string[], string[]]>([
  ['phone', 0, ['Subscribe to Watch', 'Gold | 30Days', 'Buy now for INR 499', 'Apply', ...BENEFITS.split('\n\n')], ['Back']],
  ['phone', 0, ['Subscribe to Watch', 'Gold | 30Days', 'Buy now for INR 499', ...BENEFITS.split('\n\n')], ['Back']],
  ['phone', 1, ['Gold', 'INR 499', 'Validity : 30 Days', FIRST, 'Apply', 'Next'], ['Back', 'Back to all options', 'Close']],
  ['phone', 2, ['Subscribe to Watch', 'Gold', 'Validity : 30 Days', FIRST, 'Buy ticket for INR 499', 'Apply'], ['Close']],
  ['desktop', 1, ['Gold', 'INR 499', 'Validity : 30 Days', BENEFITS, 'Check', 'Next'], ['Back', 'Back to all options', 'Close']],
  [
    'desktop',
    2,
    ['Subscribe to Watch', 'Gold', 'Validity : 30 Days', BENEFITS, 'Buy ticket for INR 499', 'Check'],
    ['Back', 'Back to all options', 'Close'],
  ],
  ['desktop', 4, ['Gold', '•', 'Validity : 30 Days', '•', BENEFITS, 'Check', 'Buy ticket for INR 499'], ['Back', 'Close']],
])('the only package on a %s, in design %i: %j', async (form, subscriptionCard, texts, waysOut) => {
  // Whether coupons are switched on is read from the expected texts, so the second row, which
  // lacks Apply, is the same design with coupons off.
  const coupons = texts.some((text) => text === 'Apply' || text === 'Check');
  dataStore.set({ themeConfig: { ...completeTheme(), subscriptionCard, screens: { coupons } as never } });
  const { page } = await openShop({ selectedItem: 'gold' }, {}, form === 'desktop');
  // Design 1 starts with the list even for a single package, so the details have to be opened
  // before they can be compared. Its Back leads to the list and not out of the checkout.
  if (subscriptionCard === 1) page.press('GoldValidity : 30 Days₹ 499');
  expect(page.lines()).toEqual(texts);
  expect(page.buttons().filter((name) => /^(Back|Close)/.test(name))).toEqual(waysOut);
  if (subscriptionCard === 1) {
    page.press('Back');
    expect(page.lines()[0]).toBe('Available Options');
    page.press('GoldValidity : 30 Days₹ 499');
  }
  if (!texts.includes(FIRST)) return;
  // The button is looked up on each press because its name is the text itself, which changes as it
  // folds and unfolds.
  const fold = () => page.press(page.buttons().find((name) => name.startsWith('Every film'))!);
  fold();
  expect(page.lines()).toContain(`${BENEFITS}...    See Less`);
  fold();
  expect(page.lines()).toContain(FIRST);
});

// Ten percent off 499 leaves 449.1, which is shown and sent as 449. The shop knows nothing of
// coupons, so its price is set to 449 by hand; otherwise the order would come back at 499 and the
// buyer would be asked about a changed price.
it.each([
  [0, 'Buy now for INR 449'],
  [2, 'Buy ticket for INR 449'],
])('what a coupon leaves is ordered and paid, in design %i', async (subscriptionCard, button) => {
  dataStore.set({ themeConfig: { ...completeTheme(), subscriptionCard, screens: { coupons: true } as never } });
  const ten = { _id: 'c1', purchaseType: ['SVOD'], type: 2, discount: { percent: 10 } };
  const { page, packages, sent } = await openShop({ selectedItem: 'gold' }, { 'GET coupons/code': ten });
  page.type('Coupon', 'TEN');
  page.press('Apply');
  await later();
  packages[0]!.price = 449;
  page.press(button);
  await later(1000);
  const ordered = { coupon: { _id: 'c1' }, afterCouponPrice: '449' };
  expect(sent.find(({ name }) => name === 'POST orders')!.body).toMatchObject({ products: [ordered] });
  expect(gateway.asked).toMatchObject([{ amount: 44900 }]);
});

// The configuration names no gateway, so a price of 499 is shown with a warning and without a
// button. A full coupon brings it to 0 and the button returns, as it does for a package whose
// price is 0. No price at all is something else: that package is not available.
it('where nobody takes money, only what costs nothing is sold', async () => {
  const all = { _id: 'c1', purchaseType: ['SVOD'], type: 2, discount: { percent: 100 } };
  dataStore.set({
    configuration: { _id: 'app' } as never,
    themeConfig: { ...completeTheme(), subscriptionCard: 2, screens: { coupons: true } as never },
  });
  const { page } = await openShop({ selectedItem: 'gold' }, { 'GET coupons/code': all });
  expect([page.lines().slice(4, 6), page.buttons().slice(2)]).toEqual([['Buy ticket for INR 499', 'Not a working payment gateway!'], []]);
  page.type('Coupon', 'ALL');
  page.press('Apply');
  await later();
  expect([page.lines()[5], page.buttons().at(-1)]).toEqual(['Apply', 'Buy ticket for INR 0']);
  const free = await openShop(
    { selectedItem: 'gold' },
    { 'GET packages': [{ _id: 'gold', name: 'Gold', status: 1, payments: [{ currency: 'INR', value: 0 }] }] },
  );
  expect(free.page.buttons()).toContain('Buy ticket for INR 0');
  const unpriced = await openShop({ selectedItem: 'gold' }, { 'GET packages': [{ _id: 'gold', name: 'Gold', status: 1 }] });
  expect(unpriced.page.lines().slice(3)).toEqual(['Not available', 'Apply']);
});

it('a coupon counts as long as its code stands, and until it ends', async () => {
  dataStore.set({ themeConfig: { ...completeTheme(), subscriptionCard: 2, screens: { coupons: true } as never } });
  const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60000).toISOString();
  const coupon = (more: object) => ({ _id: 'c1', purchaseType: ['SVOD'], type: 2, discount: { percent: 10 }, ...more });
  const CODE = 'GET coupons/code';
  const { page, answers, sent } = await openShop(
    { selectedItem: 'gold' },
    { [CODE]: () => new Promise((end) => setTimeout(end, 1000, coupon({ validity: inMinutes(30) }))) },
  );
  // Looks a code up and returns what stands below the description, from the price on. The 1500 ms
  // outlast the second that the first answer takes. Each lookup must leave the typed code in its
  // field, also when it is refused.
  const look = async (code: string, answer?: unknown) => {
    if (answer) answers[CODE] = answer;
    page.type('Coupon', code);
    page.press('Apply');
    await later(1500);
    expect(page.field('Coupon').value).toBe(code);
    return page.lines().slice(4);
  };
  // The field holds ten characters, so TENPERCENTOFF is cut to TENPERCENT. The answer to that code
  // arrives after TEN has been typed and must not be applied to it.
  const [FULL, TEN, APPLIED] = ['Buy ticket for INR 499', 'Buy ticket for INR 449', 'Coupon Applied Succesfully'];
  expect(page.buttons()).not.toContain('Apply');
  page.type('Coupon', 'TENPERCENTOFF');
  page.press('Apply');
  // Nobody pays the full price while the code is looked up.
  expect([page.buttons().slice(2), page.field('Coupon').value]).toEqual([[], 'TENPERCENT']);
  // What is typed meanwhile has no answer yet.
  page.type('Coupon', 'TEN');
  await later(2000);
  expect([sent.find(({ name }) => name === CODE)!.query.code, page.lines().slice(4)]).toEqual(['TENPERCENT', [FULL, 'Apply']]);
  expect(await look('TEN')).toEqual([TEN, 'Apply', APPLIED]);
  // One letter less and the full price is back at once, without another lookup.
  page.type('Coupon', 'TE');
  expect(page.lines().slice(4)).toEqual([FULL, 'Apply']);

  expect(await look('TEN')).toEqual([TEN, 'Apply', APPLIED]);
  // The coupon was given thirty minutes when it was answered, so after thirty-one the price goes
  // back by itself and the code is marked as invalid.
  await later(31 * 60000);
  expect([page.lines().slice(4), page.field('Coupon').value]).toEqual([[FULL, 'Apply', 'Invalid coupon'], 'TEN']);
  await look('SOON', coupon({ validity: inMinutes(10) }));
  // One that ends long after is not waited for.
  expect(await look('YEAR', coupon({ validity: inMinutes(500000) }))).toEqual([TEN, 'Apply', APPLIED]);
  await later(11 * 60000);
  expect(page.lines()).toContain(TEN);
  // A coupon for another kind of purchase and one without a usable discount are both invalid here,
  // although the back end knows them.
  expect(await look('FILM', coupon({ purchaseType: ['TVOD'] }))).toEqual([FULL, 'Apply', 'Invalid coupon']);
  expect(await look('EURO', coupon({ discount: {} }))).toEqual([FULL, 'Apply', 'Invalid coupon']);
  // To whom the back end refuses to speak of it, it has not said no.
  answers[ALLOWED] = 403;
  expect(await look('TEN', coupon({}))).toEqual([TEN, 'Apply', APPLIED]);
  answers[ALLOWED] = { canPurchase: false };
  expect(await look('TEN', coupon({}))).toEqual([FULL, 'Apply', 'You have a bigger package. This one can be bought when that has ended.']);
});

// The validity 2.5.0 is read as 2 days and 5 hours, and the part that is 0 is not shown. Trying
// Silver first shows that going back takes it out of the cart again before the film goes in.
it('a film is rented for as long as its price says, beside the packages that open it', async () => {
  const rented = { ...film, TVOD: { price: 99, currency: 'INR', validity: '2.5.0' } };
  const made = { _id: 'r1', hrId: 'R', status: 'initial', amount: 99, transaction: { payment: { orderId: 'g' } } };
  const log = vi.spyOn(analytics, 'log');
  const { page, sent } = await openShop(
    { contentId: 'v-film-x' },
    { 'POST zemblo/drives/videos/v-film-x': { content: rented }, 'POST orders/ppv': made },
  );
  expect(page.buttons().slice(1)).toEqual([
    'GoldValidity : 30 Days₹ 499',
    'SilverValidity : 30 Days₹ 199',
    'TVODValidity : 2 Days 5 Hrs.₹ 99',
  ]);
  page.press('SilverValidity : 30 Days₹ 199');
  page.press('Back to all options');
  page.press('TVODValidity : 2 Days 5 Hrs.₹ 99');
  expect(page.lines().slice(0, 3)).toEqual(['Rent it now', 'Night Ferry', 'Validity : 2 Days 5 Hrs.']);
  page.press('Buy ticket for INR 99');
  await later(1000);
  expect(sent.find(({ name }) => name === 'POST orders/ppv')!.body).toMatchObject({ videoId: 'film', amount: 99, currency: 'INR' });
  expect(gateway.asked).toMatchObject([{ amount: 9900 }]);
  const steps = log.mock.calls.map(([name, what]) => [name, (what as { items: { item_name: string }[] }).items?.[0]?.item_name]);
  expect(steps.slice(0, 4)).toEqual([
    ['add_to_cart', 'Silver'],
    ['remove_from_cart', 'Silver'],
    ['add_to_cart', 'TVOD'],
    ['begin_checkout', 'TVOD'],
  ]);
});

// World is one package with two regions, of which asha holds in. She picks that same region, while
// the payment kept for the other one carries the terms us. It must not be taken for a payment of
// in, so she reads that she has this region instead of waiting for a confirmation.
it('of a plan that is sold by region each region is bought once', async () => {
  const rows = ['in', 'us'].map((regionId) => ({ regionId, regionName: regionId, currency: 'INR', value: 100 }));
  const world = { _id: 'gold', name: 'World', validity: 30, status: 1, isGeoRestricted: true, payments: rows };
  const billingAddress = { name: 'A', mobile: '9', streetAdd1: 'B', city: 'C', state: 'D', zipCode: '1', country: 'India' };
  dataStore.set({ user: { _id: 'asha', billingAddress } as never });
  const { page, closePaymentModal } = await openShop(
    { selectedItem: 'gold' },
    { 'GET packages': [world], [HELD]: [{ packages: [{ pkgId: 'gold', regionId: 'in', expiresAt: tomorrow() }] }] },
  );
  // The plan's screen is loaded on demand. Awaiting the same import makes sure that it is there
  // before its buttons are looked for.
  await import('./plans/PaymentScreen3');
  await later();
  page.press('Select Region');
  page.press('in');
  page.press('Proceed to Payment');
  // Another region was paid for in another tab meanwhile.
  const other = { kind: 'purchase', buys: 'gold', name: 'World', terms: 'us', userId: 'asha', amount: 100, currency: 'INR' } as const;
  await keptPayments.keep({ ...other, orderId: 'us', hrId: 'us', time: Date.now(), state: 'taken' });
  page.press('Continue To Payment');
  await later(3000);
  expect([page.told, closePaymentModal.mock.calls.length, gateway.asked]).toEqual([['You have already bought this region !!'], 1, []]);
});
