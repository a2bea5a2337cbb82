/*
 * Plays whole payments through PaymentGateway, with mocked sheets and payment page, prepared
 * back-end answers and a clock that the tests move. A case opens an order, lets time pass, and
 * compares what the buyer was told with what onEnd received. The mocks note in `shown` what a
 * gateway was handed, and take from it how a sheet ends. `open` hands back its table of answers,
 * so that a test can change the back end's mind halfway.
 */
import { createElement } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { later, stopTime } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import type { PaymentPageProps } from '../platform/paymentPage/contract';
import { order as readOrder, packageRecord } from '../services/records/orders';
import { PaymentGateway } from './PaymentGateway';

/** What the gateways' own sheets and pages were asked to show. */
const shown = vi.hoisted(() => ({
  sheets: [] as object[],
  page: undefined as PaymentPageProps | undefined,
  signal: undefined as AbortSignal | undefined,
  end: { result: 'paid' } as object,
}));
/**
 * Serves as both Stripe and Cashfree. It is hoisted because vi.mock factories are moved above the
 * imports and could not reach an ordinary constant.
 */
const sheet = vi.hoisted(() => ({
  async pay(request: object, signal: AbortSignal) {
    shown.sheets.push(request);
    shown.signal = signal;
    // Being async, pay also waits for a promise put into shown.end, so a test can keep a sheet
    // open for good.
    return shown.end;
  },
}));
vi.mock('../platform/stripe', () => ({ stripe: sheet }));
vi.mock('../platform/cashfree', () => ({ cashfree: sheet }));
vi.mock('../platform/paymentPage', () => ({ PaymentPage: (props: PaymentPageProps) => ((shown.page = props), null) }));

/**
 * Its one price row supplies the planName 'WEEKLY' that the mobile number requests are expected to
 * carry.
 */
const gold = packageRecord({
  _id: 'gold',
  name: 'Gold',
  validity: 30,
  payments: [{ currency: 'GBP', value: 5, gateway: 'Tangerine', planName: 'WEEKLY' }],
})!;
/**
 * Gives every order an id of its own, so that nothing known about an earlier order can answer for
 * a later one.
 */
let count = 0;

/**
 * Draws the gateway screen for a new order and lets its first requests run. What is given comes
 * last in the table and so replaces the default answers.
 */
async function open(gatewayName: string, given: Record<string, unknown> = {}, currency = 'INR') {
  wear({}, { displayAppName: 'Harbour TV', gatewayName });
  const order = readOrder({
    _id: `g${(count += 1)}`,
    hrId: `G-${count}`,
    amount: 499,
    currency,
    status: 'initial',
    receiverId: 'theirs',
    products: [gold],
  })!;
  const answers: Record<string, unknown> = {
    // Hands out the very object that `open` returns, so a test that changes its status changes
    // what the next request reads.
    [`GET orders/${order._id}`]: () => order,
    'GET payment/currency/get-local-currency': { countryCode: 'IN' },
    'GET payment/credentials': { credentials: { Cashfree: { APPID: 'cf' } } },
    'GET payment/stripe/v2/publishableKey': 'pk_1',
    ...given,
  };
  const sent = await answerWith(answers);
  const onEnd = vi.fn();
  const selectedItem = { ...gold, heading: '', priceDetails: gold.payments![0]! } as never;
  const page = openScreen(() => createElement(PaymentGateway, { order, selectedItem, onEnd }), {}, 390);
  await later();
  return { page, answers, order, sent, onEnd };
}

beforeEach(async () => {
  stopTime();
  // Failing payments write to the console, which would clutter the output of cases that fail on
  // purpose.
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // Changed in place, because the mocks hold on to this same object.
  Object.assign(shown, { sheets: [], page: undefined, end: { result: 'paid' } });
  await beViewer('asha');
});
afterEach(() => void vi.useRealTimers());

const buyer = { customer_id: 'asha', customer_email: '', customer_phone: '' };
// Each row gives the gateway, its answers, what its sheet must be asked, the request that verifies
// the payment, and what that request must carry.
it.each<[string, Record<string, unknown>, object, string, object]>([
  [
    'Stripe',
    { 'POST payment/stripe/v2/createClientSecret': { paymentIntent: { client_secret: 'cs' }, customer: 'c', ephemeralKey: 'e' } },
    { publishableKey: 'pk_1', clientSecret: 'cs', customerId: 'c', ephemeralKey: 'e', merchantName: 'Harbour TV' },
    'POST payment/stripe/v2/verifyStripeOrder',
    { body: { appId: 'theirs', intent: { customer: 'c' } } },
  ],
  [
    'Cashfree',
    {
      'POST payment/cashFree/createOrderForSessionId': (body: object) => (
        expect(body).toMatchObject({ customer_details: buyer }),
        { payment_session_id: 's' }
      ),
    },
    { sessionId: 's', isTest: false },
    'GET payment/cashFree/verifyPayment',
    { query: { hrId: expect.stringMatching(/^G-/) } },
  ],
])('%s is asked for the money, and the back end whether it came', async (name, given, request, verify, proof) => {
  const { page, answers, sent, onEnd } = await open(name, given);
  expect(shown.sheets).toEqual([expect.objectContaining(request)]);
  expect(page.lines()).toEqual(['Please wait while we confirm the payment...', 'This may take a few seconds.']);
  // The sheet has said 'paid', but the back end has not confirmed it, so the buyer is told nothing
  // and onEnd has not come.
  expect([page.told, onEnd.mock.calls]).toEqual([[], []]);
  // From here on the verifying request has an answer, and the next attempt within five seconds
  // ends the payment.
  answers[verify] = {};
  await later(5000);
  expect(sent.find((each) => each.name === verify)).toMatchObject(proof);
  expect([page.told, onEnd.mock.calls]).toEqual([['Gold: Purchase Successful !!'], [['paid']]]);
});

// Every row withholds or spoils something the gateway needs before it can open. 'Stripe' with {}
// gets its key but no client secret, and so fails with another message than the row above it.
it.each([
  ['Stripe', { 'GET payment/stripe/v2/publishableKey': 404 }, 'Apps creds not available'],
  ['Stripe', {}, 'Something went wrong !!!'],
  ['Cashfree', { 'GET payment/credentials': {} }, 'Apps Id not available'],
  ['Cashfree', {}, 'Servers busy, please try again later'],
  [
    'PhonePe',
    { 'POST payment/phonepe/initiatePaymentForAndroid': { base64Payload: 'p', finalHash: 'h' } },
    'Payment Failed, Please try again',
  ],
  ['Razorpay', { 'GET payment/razorpay/v2/key': 404 }, 'Apps creds not available'],
  ['Razorpay', { 'GET payment/razorpay/v2/key': 'rzp_1' }, 'Payment Failed, Please try again'],
  ['Another', {}, 'Not a working payment gateway!'],
])('%s can not be opened without %j: %s', async (name, given, told) => {
  const { page, onEnd } = await open(name, given);
  await later(10000);
  // One message and one 'failed', with neither a sheet nor a page opened.
  expect([page.told, onEnd.mock.calls, shown.sheets, shown.page]).toEqual([[told], [['failed']], [], undefined]);
});

it('whoever leaves closes what the gateway has opened, and hears no more of it', async () => {
  // A sheet that never answers is still open when the screen is left.
  shown.end = new Promise(() => undefined);
  const { page, onEnd } = await open('Cashfree', { 'POST payment/cashFree/createOrderForSessionId': { payment_session_id: 's' } });
  expect(shown.signal!.aborted).toBe(false);
  page.leave();
  await later(1000);
  // Leaving aborts the signal that the sheet was given, and no end is reported.
  expect([shown.signal!.aborted, onEnd.mock.calls]).toEqual([true, []]);
});

it("a gateway's own page stays until it says how it ended, or the back end does", async () => {
  const PAYU = { 'POST payment/payU/createTransactionRequest': '<form>' };
  // Opens a PayU page, has the back end mark the order as verified, and then moves the page to the
  // given address.
  const ended = async (address?: string) => {
    const { page, order, onEnd } = await open('PayU', PAYU);
    expect(shown.page!.page).toEqual({ html: '<form>' });
    shown.page!.onLoad();
    Object.assign(order, { status: 'payment_verified' });
    shown.page!.onPage(address);
    await later(1000);
    return [page.told, onEnd.mock.calls.flat()];
  };
  const thanks = [['Gold: Purchase Successful !!'], ['paid']];
  expect(await ended('http://localhost:4000/pay/successfulPayment')).toEqual(thanks);
  // This address says nothing about the end; the order's own status settles it.
  expect(await ended('https://bank.example/step2')).toEqual(thanks);

  // Here the order stays 'initial', so the address alone ends the payment.
  const refused = await open('PayU', PAYU);
  shown.page!.onPage('http://localhost:4000/pay/failedPayment');
  await later(1000);
  expect([refused.page.told, refused.onEnd.mock.calls]).toEqual([['Payment cancelled !!'], [['failed']]]);

  const lost = await open('Easebuzz', { 'POST payment/ease-buzz/createAccessKey': { data: { status: 1, data: 'a b' } } });
  // The key 'a b' has to be encoded before it goes into an address, as 'a%20b'.
  expect(shown.page!.page).toEqual({ address: expect.stringMatching(/a%20b$/) });
  shown.page!.onFail();
  await later(100);
  expect(lost.page.lines()).toEqual(['The payment page could not be loaded.']);
  lost.page.leave();
  // A page that did not load leaves the payment open, and going away from it reports no end.
  expect(lost.onEnd).not.toHaveBeenCalled();
});

const OPT_IN = 'POST payment/tangerine/subscription/optin';
const CONFIRM = 'POST payment/tangerine/subscription/confirm';
const HAS = 'POST payment/tangerine/subscription/haspackage';
/** Its answers come without an envelope. */
const plain = (body: object) => () => Response.json(body);

// Goes through the mobile number form: a missing number, a request that fails, a code sent and
// sent again, and a confirmation that arrives late. Changed answers drive each stage, so the
// stages can not be reordered.
it('a package is charged through the number whose code was typed', async () => {
  const { page, answers, order, sent, onEnd } = await open(
    '',
    { [OPT_IN]: 500, [CONFIRM]: plain({ code: 'SUCCESS' }), [HAS]: plain({}) },
    'GBP',
  );
  // Finds the first line that begins like a complaint. The waiting text begins with 'Please' too,
  // so this is of use only while the form stands.
  const fault = () => page.lines().find((line) => /^(Please|Failed)/.test(line));
  page.press('Get OTP');
  expect(fault()).toBe('Please enter your mobile number');
  page.type('Mobile number', '7700900123');
  page.press('Get OTP', 2);
  // While the request is open there is no button left to press, so it can not be sent twice from
  // the form.
  expect([fault(), page.buttons()]).toEqual([undefined, []]);
  await later(10000);
  // A failed request brings the button back and leaves the payment open for another try.
  expect([fault(), page.buttons()]).toEqual(['Failed to send OTP. Please try again.', ['Get OTP']]);
  answers[OPT_IN] = plain({ code: 'SUCCESS', providerName: 'Harbour Mobile' });
  page.press('Get OTP');
  await later();
  expect([page.told, page.lines()[1]]).toEqual([['OTP sent successfully'], 'Enter the OTP sent to your mobile number 7700900123']);
  page.press('Proceed');
  expect(fault()).toBe('Please enter the OTP');
  page.press('Resend');
  expect(page.buttons()).toEqual([]);
  await later();
  page.type('Otp', '1234');
  page.press('Proceed');
  await later(1000);
  // Both requests must name the same order, plan and number; the confirmation adds the code and
  // the provider that the first answer named.
  const asked = { hrId: order.hrId, orderId: order._id, planName: 'WEEKLY', source: 'WEB', number: '7700900123' };
  expect(sent.filter(({ name }) => name === OPT_IN).at(-1)!.body).toMatchObject(asked);
  expect(sent.find(({ name }) => name === CONFIRM)!.body).toMatchObject({ ...asked, otp: '1234', providerName: 'Harbour Mobile' });
  // Nobody types the code once more.
  expect(page.lines()).toEqual(['Please wait while we confirm the payment...', 'This may take a few seconds.']);
  // Until now the answer was an empty object, which proves nothing; status true is what ends the
  // wait.
  answers[HAS] = plain({ status: true });
  await later(10000);
  expect([page.told.at(-1), onEnd.mock.calls]).toEqual(['Gold: Subscription purchased successfully', [['paid']]]);
});

it('a number that was refused, or given up, ends the payment', async () => {
  // `way` is the button to press once a code was sent. Where the number itself is refused there is
  // no such button, and that part is skipped.
  const refused = async (given: Record<string, unknown>, way: string) => {
    const { page, onEnd } = await open('', { [OPT_IN]: plain({ code: 'SUCCESS' }), ...given }, 'GBP');
    page.type('Mobile number', '77');
    page.press('Get OTP');
    await later();
    if (page.buttons().includes(way)) {
      page.type('Otp', '9999');
      page.press(way);
    }
    await later(1000);
    return [page.told.at(-1), onEnd.mock.calls.flat()];
  };
  expect(await refused({ [OPT_IN]: plain({ code: 'NO', message: 'Not this number' }) }, '')).toEqual([
    'Failed to send OTP: Not this number',
    ['failed'],
  ]);
  expect(await refused({ [CONFIRM]: plain({ code: 'NO', message: 'Wrong OTP' }) }, 'Proceed')).toEqual([
    'Failed to verify OTP: Wrong OTP',
    ['failed'],
  ]);
  // Cancelling adds no message of its own, so the last one told is still that the code was sent.
  expect(await refused({}, 'Cancel')).toEqual(['OTP sent successfully', ['failed']]);
});

it('a charge that nobody confirms in time is told with what its gateway has reported', async () => {
  // The answer to the code got lost: the number may have been charged.
  const { page, order, onEnd } = await open('', { [OPT_IN]: plain({ code: 'SUCCESS' }), [CONFIRM]: 500, [HAS]: plain({}) }, 'GBP');
  // Set only after `open`, because the key of the last answer needs the hrId that `open` makes up.
  await answerWith({
    [OPT_IN]: plain({ code: 'SUCCESS' }),
    [HAS]: plain({}),
    [`GET orders/${order.hrId}/moreInfo`]: {
      transaction: {
        webhooks: [
          { webhookType: 'OTHER', webhookData: {} },
          { webhookType: 'CHARGE', webhookData: { status: 'PENDING' } },
        ],
      },
    },
  });
  page.type('Mobile number', '77');
  page.press('Get OTP');
  await later();
  page.type('Otp', '1234');
  page.press('Proceed');
  // A full minute without confirmation ends the wait as 'unconfirmed', not as 'failed', since
  // money may have moved.
  await later(60000);
  // The first message, about the sent code, is cut off. Of the two webhooks the one of type CHARGE
  // is told, with its status PENDING.
  expect([page.told.slice(1), onEnd.mock.calls]).toEqual([
    ['We could not confirm your payment status. Please check your account or try again later.', 'Webhook status: PENDING'],
    [['unconfirmed']],
  ]);
});
