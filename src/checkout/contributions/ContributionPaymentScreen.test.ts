/*
 * Runs the contribution screen against a fake back end and a fake Razorpay. open() sets up a
 * receiver, makes orders as they are asked for and hands back the live order objects; a test
 * confirms a payment by changing an order's status, which the next status request then reads. Most
 * checks compare three things: the lines on the screen, the messages told and the requests sent.
 * Time moves only through later().
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { openScreen } from '../../../tests/unit/screen';
import { later, stopTime } from '../../../tests/unit/time';
import { beViewer } from '../../../tests/unit/viewer';
import { wear } from '../../../tests/unit/wear';
import { queryClient } from '../../core/data/client';
import ContributionPaymentScreen from './ContributionPaymentScreen';

interface Request {
  order_id: string;
  /**
   * In the currency's smallest unit, as Razorpay counts: 150.5 rupees are 15050.
   */
  amount: number;
  currency: string;
}
/**
 * Tests swap pay and empty asked through this one object, so the mock below has to look both up at
 * each call and must not keep copies.
 */
const gateway = vi.hoisted(() => ({ asked: [] as Request[], pay: (_request: Request): object => ({}) }));
vi.mock('../../platform/razorpay', () => ({
  razorpay: { pay: async (request: Request) => (gateway.asked.push(request), gateway.pay(request)) },
}));

const shelter = {
  _id: 'shelter',
  name: 'River Shelter',
  gateway: 'Razorpay',
  gatewayCredentials: { key: 'rzp_1' },
  isEightyGCertificateChecked: true,
  address: 'Harbour Road',
  showTimings: '9 to 5',
  historyLinkUrl: 'https://shelter.example',
};
/**
 * Not set back between tests, so no two orders in this file share an id, even if something kept
 * from an earlier test were still around.
 */
let count = 0;

/**
 * The first argument changes the receiver. The second is spread last and replaces whole answers,
 * the receiver's included.
 */
async function open(more: object = {}, given: Record<string, unknown> = {}) {
  const orders: { _id: string; status: string }[] = [];
  const answers: Record<string, unknown> = {
    'GET temple/shelter': { ...shelter, ...more },
    'GET payment/currency/get-local-currency': { currency: 'INR' },
    'POST temple/orders'({ orderDetails }: { orderDetails: { amount: string } }) {
      // The same object goes into the list, the status answer and the reply, so one change to its
      // status is seen everywhere.
      const _id = `c${(count += 1)}`;
      const order = { _id, hrId: _id, status: 'initial', amount: Number(orderDetails.amount), currency: 'INR', orderDetails };
      answers[`GET temple/orders/${_id}`] = order;
      orders.push(order);
      return order;
    },
    'POST temple/razorpay/createRazorpayOrder': ({ _id }: { _id: string }) => ({ id: `rzp-${_id}` }),
    ...given,
  };
  // Unless a test says otherwise, paying verifies the order at once: 'rzp-c1' is traced back to
  // order c1. As this is set on every open(), a test has to put its own pay in place afterwards.
  gateway.pay = ({ order_id }) => {
    orders.find(({ _id }) => `rzp-${_id}` === order_id)!.status = 'payment_verified';
    return { result: 'paid' };
  };
  const sent = await answerWith(answers);
  const page = openScreen(ContributionPaymentScreen, { id: 'shelter' }, 390);
  await later();
  return { page, answers, sent, orders };
}

beforeEach(async () => {
  stopTime();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  gateway.asked = [];
  queryClient.clear();
  wear();
  await beViewer('asha');
});
afterEach(() => void vi.useRealTimers());

const bare = { isEightyGCertificateChecked: false, address: undefined, showTimings: undefined, historyLinkUrl: 'intent://x' };

it('a sum is ordered and paid once, as it was typed', async () => {
  const { page, orders, sent } = await open(bare);
  expect(page.lines()).toEqual(['Make your Contribution', 'River Shelter', 'INR', 'Donate Now']);
  // The button is drawn but can not be pressed while the amount is empty.
  expect(page.buttons()).not.toContain('Donate Now');
  // '1' is taken, '1a' and '-1' are refused, '150.5 ' loses its space and '1.5.0' is refused, so
  // 150.5 remains.
  for (const text of ['1', '1a', '-1', '150.5 ', '1.5.0']) page.type('AMOUNT', text);
  expect(page.field('AMOUNT').value).toBe('150.5');
  gateway.pay = () => ({ result: 'closed' });
  page.press('Donate Now', 2);
  expect(page.buttons()).not.toContain('Donate Now');
  await later(1000);
  // Whoever thinks better of it finds the sum, and its order.
  expect([page.field('AMOUNT').value, page.told]).toEqual(['150.5', []]);
  gateway.pay = () => ((orders[0]!.status = 'payment_verified'), { result: 'paid' });
  // Goes through the form's own submit this time, which has to end in the same pay() as the
  // button.
  page.submit();
  await later(3000);
  expect([page.field('AMOUNT').value, page.told, orders.length]).toEqual(['', ['Payment Successfully Done'], 1]);
  // One request for the closed attempt and one for the paid one, both for 150.5 * 100 = 15050,
  // while a single order was made: the second attempt took up the first one's order.
  expect(gateway.asked).toMatchObject([{ amount: 15050, currency: 'INR', order_id: 'rzp-' + orders[0]!._id }, { amount: 15050 }]);
  expect(sent.find(({ name }) => name === 'POST temple/orders')!.body).toMatchObject({ orderDetails: { amount: '150.5' } });
});

it('whoever wants the papers for their tax gives a name, and enough', async () => {
  const { page, sent } = await open();
  const give = (sum: string) => {
    page.type('AMOUNT', sum);
    page.press('Donate Now');
    // The button is the last line, so this is the one above it: the error if there is one,
    // otherwise the currency. That is why 'INR' below means the input was accepted.
    return page.lines().at(-2);
  };
  expect(page.lines().slice(1, 7)).toEqual([
    'River Shelter',
    'Time: 9 to 5',
    'Harbour Road',
    'https://shelter.example',
    '80G Certificate',
    'To Claim 80G Benefits donate over 200 Rs.',
  ]);
  page.press('80G Certificate');
  expect(page.part('80G Certificate')['aria-checked']).toBe(true);
  expect(give('500')).toBe('All fields are required.');
  page.type('Contributor Name', 'Asha');
  page.type('Contributor Email', 'asha@example.com');
  page.type('Contributor PAN', 'ABCDE1234F');
  expect(give('150')).toBe('Amount should be greater than 200 as per 80G Certificate requirement');
  // Both refusals came from the form itself; nothing was ordered.
  expect(sent.map(({ name }) => name)).not.toContain('POST temple/orders');
  expect(give('500')).toBe('INR');
  await later(3000);
  const certificateDetails = { name: 'Asha', email: 'asha@example.com', PAN: 'ABCDE1234F' };
  const ordered = () =>
    sent.filter(({ name }) => name === 'POST temple/orders').map(({ body }) => (body as { orderDetails: object }).orderDetails);
  expect(ordered()).toMatchObject([{ certificateDetails }]);
  // The next one is somebody else's, or wants none.
  expect(page.field('Contributor Name').value).toBe('');
  // The tick outlived the payment, so this press takes it off, and the fields go with it.
  page.press('80G Certificate');
  expect(() => page.field('Contributor Name')).toThrow();
  // 100 would be too little with a certificate, and is enough without one.
  give('100');
  await later(3000);
  expect(ordered()[1]).not.toHaveProperty('certificateDetails');
});

it('nobody gives pounds who has read rupees', async () => {
  const { page, answers, orders } = await open(bare);
  const order = answers['POST temple/orders'] as (body: unknown) => object;
  // Changes the very object that the status answer holds, so the order stays in GBP whenever it is
  // read again.
  answers['POST temple/orders'] = (body: unknown) => Object.assign(order(body), { currency: 'GBP' });
  page.type('AMOUNT', '500');
  page.press('Donate Now');
  await later(1000);
  // The first press changes the currency on screen and warns, and the gateway has not been asked
  // yet.
  expect([page.lines().slice(2), gateway.asked]).toEqual([['GBP', 'You will be charged GBP 500. Press again to go on.', 'Donate Now'], []]);
  page.press('Donate Now');
  await later(1000);
  // The second press pays that same order; a new one would make the count 2.
  expect([gateway.asked[0]!.currency, orders.length]).toEqual(['GBP', 1]);
});

it('what is not confirmed yet is told, also to who comes back, until it is', async () => {
  const { page, orders } = await open(bare);
  const isTold = () => page.lines().includes('Your payment of INR 70 is being confirmed. You do not have to pay it again.');
  // Says paid but leaves the order's status at 'initial', so no confirmation can come until the
  // test changes it.
  gateway.pay = () => ({ result: 'paid' });
  page.type('AMOUNT', '70');
  page.press('Donate Now');
  // Long enough for the gateway to give up waiting, which ends the payment as unconfirmed and
  // empties the amount.
  await later(40000);
  expect([isTold(), page.field('AMOUNT').value, page.buttons().includes('Donate Now')]).toEqual([true, '', false]);
  expect(page.told).toEqual(['Your payment for River Shelter is still being confirmed. Please look again in a few minutes.']);
  // The same sum again is the same payment.
  page.type('AMOUNT', '70');
  page.press('Donate Now');
  await later(1000);
  // Still one order and one gateway request, so nothing was charged twice. The sum stays in the
  // field, which is why the button can be pressed again.
  expect([orders.length, gateway.asked.length, isTold(), page.buttons().includes('Donate Now')]).toEqual([1, 1, true, true]);
  page.leave();

  // A new screen starts with empty state, so the notice can only come from the payment that was
  // kept.
  const back = openScreen(ContributionPaymentScreen, { id: 'shelter' }, 390);
  await later(1000);
  expect(back.words()).toContain('is being confirmed');
  orders[0]!.status = 'payment_verified';
  await later(10000);
  expect(back.words()).not.toContain('is being confirmed');
  expect(back.told).toEqual(['Payment Successfully Done']);
});

it('an order that fails is told, and can be tried again; a guest signs in first', async () => {
  const { page, answers, orders } = await open(bare);
  const order = answers['POST temple/orders'];
  answers['POST temple/orders'] = 400;
  page.type('AMOUNT', '50');
  page.press('Donate Now');
  await later(3000);
  expect(page.told).toEqual(['The payment could not be started. Please try again.']);
  answers['POST temple/orders'] = order;
  // Goes through only because the failed attempt released the form.
  page.press('Donate Now');
  await later(3000);
  expect(orders).toHaveLength(1);
  // Without a name there is no viewer, so the press leads to the login and orders nothing.
  await beViewer();
  const guest = await open(bare);
  guest.page.type('AMOUNT', '50');
  guest.page.press('Donate Now');
  await later();
  expect([guest.page.went, guest.orders]).toEqual([[['navigate', 'login']], []]);
});

it('the next receiver is another one', async () => {
  await open(bare, { 'GET temple/library': { ...shelter, _id: 'library', name: 'Library' } });
  const next = openScreen(ContributionPaymentScreen, { id: 'library' }, 390);
  // Looked at before any time passes: what the first screen loaded must not show while the next
  // receiver is on its way.
  expect(next.lines()).not.toContain('River Shelter');
  await later();
  expect(next.lines()).toContain('Library');
});

// Null is a receiver that does not exist, 500 a request that fails; the two must not look alike,
// since trying again helps only with the second.
it.each<[string, unknown, string[]]>([
  ['does not exist', null, ['404', 'Page Not Found', 'Go to Home']],
  ['can not be asked for', 500, ['This receiver could not be loaded.', 'Try again']],
  [
    'takes money only in the phone app',
    { ...shelter, ...bare, gateway: 'Stripe' },
    ['River Shelter', 'This can only be paid for in the phone app.'],
  ],
])('a receiver that %s', async (_what, answer, lines) => {
  const { page } = await open({}, { 'GET temple/shelter': answer });
  await later(20000);
  // The first line is the screen's title, which stays in all three cases.
  expect(page.lines().slice(1)).toEqual(lines);
});
