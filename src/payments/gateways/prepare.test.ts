/*
 * Runs the `prepare` step of several gateways against a faked back end and compares the requests
 * that were sent. It also covers who an order is paid to, and how a payment page ends when its
 * buyer leaves. The fixtures are shared: the order names "theirs" as receiver while the app's
 * configuration is "ours", so a mix-up of the two shows in `appId`.
 */
import { beforeEach, expect, it } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { settings } from '../../base/settings';
import { dataStore } from '../../core/context/dataStore';
import { content } from '../../services/records/content';
import { order as readOrder } from '../../services/records/orders';
import type { UserRecord } from '../../services/records';
import { GATEWAYS } from '.';
import type { GatewayName } from '../chooseGateway';
import { paidOrder, type DuePayment, type Stage } from './GatewayAdapter';
import { payOnPage } from './GatewayPage';

const order = readOrder({ _id: 'o1', hrId: 'ORD-1', amount: 99.5, status: 'initial', receiverId: 'theirs' })!;
/**
 * The comma and the space matter: `productinfo` is cut to the first word, "Night", while Stripe's
 * description is expected to keep the whole title.
 */
const film = { _id: 'tvod', videoDetails: content({ _id: 'film', title: 'Night, Ferry' }) } as DuePayment['item'];
const user = { _id: 'asha', name: 'Asha', mobile: '98', email: 'asha@example.com' } as UserRecord;
const payment: DuePayment = { order, item: film, isContribution: false, amount: 99.5, currency: 'INR', user };

// `paidOrder` falls back on this configuration when an order names no receiver.
beforeEach(() => {
  dataStore.mount();
  dataStore.set({ configuration: { _id: 'ours' } as never });
});

const told = {
  txnid: 'ORD-1',
  amount: 99.5,
  productinfo: 'Night',
  firstname: 'Asha',
  phone: '98',
  email: 'asha@example.com',
  appId: 'theirs',
};

// Each row holds the gateway, the path of its request, the back end's answer to it, and the part
// of the body that has to match.
it.each<[GatewayName, string, unknown, object]>([
  ['PayU', 'payU/createTransactionRequest', '<form>', told],
  ['Easebuzz', 'ease-buzz/createAccessKey', { data: { status: 1, data: 'key' } }, told],
  [
    'Cashfree',
    'cashFree/createOrderForSessionId',
    { payment_session_id: 'session' },
    { order_amount: '99.50', order_currency: 'INR', order_id: 'ORD-1', cashFreeAppId: 'app' },
  ],
  [
    'Stripe',
    'stripe/v2/createClientSecret',
    { paymentIntent: { client_secret: 'secret' } },
    { amount: 99.5, currency: 'INR', hrId: 'ORD-1', appId: 'theirs', description: 'Night, Ferry' },
  ],
])('%s is told which order is paid, how much, and to whom', async (name, path, answer, expected) => {
  const sent = await answerWith({
    [`POST payment/${path}`]: answer,
    'GET payment/credentials': { credentials: { Cashfree: { APPID: 'app' } } },
    'GET payment/stripe/v2/publishableKey': 'public',
  });
  // Cashfree asks for its credentials before it creates the session, so the request about the
  // order is looked for at the end of the list.
  await GATEWAYS[name].prepare(payment);
  expect(sent.at(-1)).toMatchObject({ name: `POST payment/${path}`, body: expected });
});

it('a gateway that signs in by number gets that of the buyer', async () => {
  const sent = await answerWith({ 'POST payment/phonepe/initiatePaymentForAndroid': { base64Payload: 'order', finalHash: 'hash' } });
  // Its own door is closed here.
  await expect(GATEWAYS.PhonePe.prepare(payment)).rejects.toThrow('Payment Failed');
  // The back end is asked for the signed payload before the gateway itself is called, so its
  // request is the first.
  expect(sent[0]!.body).toMatchObject({ merchantTransactionId: 'ORD-1', mobile: '98', appId: 'theirs' });
});

// Without a user the PayU request has both fields empty, while Easebuzz is given the number and
// address from the settings. One answer serves both rows: Easebuzz would reject without status 1
// and a key.
it.each<[GatewayName, string, object]>([
  ['PayU', 'payU/createTransactionRequest', { phone: '', email: '', firstname: '' }],
  ['Easebuzz', 'ease-buzz/createAccessKey', { phone: settings.payment.phone, email: settings.payment.email, firstname: '' }],
])('%s is told something of a buyer who has neither number nor address', async (name, path, expected) => {
  const sent = await answerWith({ [`POST payment/${path}`]: { data: { status: 1, data: 'key' } } });
  await GATEWAYS[name].prepare({ ...payment, user: null });
  expect(sent[0]!.body).toMatchObject(expected);
});

it('an order is paid to whom it names, and else to this app', () => {
  // The receiver is cleared before `more` is spread, so each case holds only what it names; the
  // empty one falls through to the configuration's id.
  const paidTo = (more: object) =>
    paidOrder({ ...payment, order: { ...order, receiverId: undefined, ...more } as DuePayment['order'] }).appId;
  expect([paidTo({ receiverId: 'theirs' }), paidTo({ yoxId: 'shelter' }), paidTo({})]).toEqual(['theirs', 'shelter', 'ours']);
});

it('a gateway’s page closes with the stay of its buyer', async () => {
  const buyer = new AbortController();
  // Nothing is drawn, so the stage needs only these two members. The listener is attached at once,
  // before the abort below.
  const paying = payOnPage({ address: 'https://pay.example/' }, { show: () => undefined, signal: buyer.signal } as unknown as Stage);
  buyer.abort();
  expect(await paying).toEqual({ result: 'closed' });
});

it('nobody is sent to a page whose key was refused', async () => {
  // First comes a refusal whose text could be mistaken for a key, then a success that brings no
  // key. Both have to be rejected.
  await answerWith({ 'POST payment/ease-buzz/createAccessKey': { data: { status: 0, data: 'Invalid amount' } } });
  await expect(GATEWAYS.Easebuzz.prepare(payment)).rejects.toThrow('Payment Failed, Please try again');
  await answerWith({ 'POST payment/ease-buzz/createAccessKey': { data: { status: 1 } } });
  await expect(GATEWAYS.Easebuzz.prepare(payment)).rejects.toThrow('Payment Failed, Please try again');
});
