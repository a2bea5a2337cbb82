/*
 * Takes an order from the choice of a gateway to the confirmed payment. Most creating routes find
 * the order with orderOf, have the shop bill it and return the result under the name that
 * gateway's client expects. The checking routes then ask the shop whether the payment has been
 * reported. Autopay works on the gateways' bills directly, and Tangerine charges as soon as a code
 * sent to the number is confirmed.
 */
import { ownerOfAddress } from '../accounts/accounts';
import type { Call } from '../http/call';
import { bare, found, refused, RequestError } from '../http/reply';
import type { Routes } from '../http/router';
import { newId } from '../newId';
import { paymentPage } from '../hosted/paymentPage';
import { buyerOf } from '../shop/shop';

interface Place {
  currency: string;
  countryCode: string;
  country: string;
}

const home: Place = { currency: 'INR', countryCode: 'IN', country: 'India' };
/**
 * Both Indian names are listed because they denote the same zone, and platforms differ in which
 * one they report.
 */
const places = new Map<string, Place>(
  Object.entries({
    'Asia/Calcutta': home,
    'Asia/Kolkata': home,
    'Europe/Berlin': { currency: 'EUR', countryCode: 'DE', country: 'Germany' },
    'Europe/London': { currency: 'GBP', countryCode: 'GB', country: 'United Kingdom' },
    'Europe/Paris': { currency: 'EUR', countryCode: 'FR', country: 'France' },
  }),
);
/**
 * Used for a zone that names a place but is missing from the map.
 */
const elsewhere: Place = { currency: 'USD', countryCode: 'US', country: 'United States' };

/** Whoever tries the demo on their own machine is told to be at home, wherever that stands. */
const own = Intl.DateTimeFormat().resolvedOptions().timeZone;
/** "UTC" and its like name no place. */
const isPlace = (timezone: string) => /^(?!Etc)\w+\//.test(timezone);

/** Where a time zone lies. */
export function placeOf(timezone: unknown): Place {
  const zone = String(timezone);
  // "UTC", "Etc/GMT" and a missing zone, which String turns into "null", all lead home.
  // "America/New_York" is a place but not in the map, so it gives USD; "Europe/Paris" gives EUR
  // unless the server itself runs in that zone.
  return zone === own || !isPlace(zone) ? home : (places.get(zone) ?? elsewhere);
}

/** A payment counts when a gateway has reported it for the order, or for the store product in it. */
function verified({ shop, body, query }: Call): unknown {
  // The routes that share this function name the proof of payment differently, so the first one
  // present is used. It may be undefined, and then the order number alone is passed on.
  const paymentId = body.transactionId ?? body.purchaseToken ?? body.receipt;
  // The order number may come as hrId or txnid in the body; the query is for the GET route.
  const isPaid = shop.verify(body.hrId ?? body.txnid ?? query.get('hrId'), paymentId);
  return isPaid ? { status: 'payment_verified' } : refused('This payment could not be confirmed');
}

/**
 * Common entrance of the routes that start a payment. The order must exist, its buyer must pass
 * the check of the caller, and it must not have failed, so billing is not reached for an ended
 * order.
 */
function orderOf(call: Call, hrId: unknown): { hrId: string; amount: number; currency: string } {
  const order = found(call.shop.orderNumbered(hrId));
  call.selfAtTheDoor(buyerOf(order));
  if (order.status === 'failed') throw new RequestError(409, 'This order has ended');
  return order;
}

/**
 * Only client_secret comes from the bill; the customer and the key are new random ids on each
 * call, there to complete the answer.
 */
export function clientSecret(call: Call): unknown {
  const client_secret = call.shop.bill(orderOf(call, call.body.hrId), 'Stripe', call.body);
  return { paymentIntent: { client_secret }, customer: `cus_${newId()}`, ephemeralKey: `ek_${newId()}` };
}

/**
 * Gives these paths an answer with a reason instead of leaving them unknown.
 */
const unsupported = () => refused('The demo does not take payments this way');

export const payment: Routes = {
  'GET payment/currency/get-local-currency ?timezone': ({ query }) => placeOf(query.get('timezone')),
  'GET payment/credentials': () => ({ credentials: { Cashfree: { APPID: 'demo-cashfree' }, Razorpay: { APIKEY: 'rzp_test_demo' } } }),
  'GET payment/stripe/v2/publishableKey': () => 'pk_test_demo',
  'GET payment/razorpay/v2/key': () => 'rzp_test_demo',
  'GET payment/phonepe/merchantId': () => 'DEMOMERCHANT',
  'GET payment/ease-buzz/key': () => 'demo-easebuzz',

  'POST payment/in-app-purchase *': verified,
  'POST payment/in-app-purchase/verify-purchase *': verified,
  'POST payment/stripe/v2/verifyStripeOrder intent appId hrId videoId': verified,
  'POST payment/ease-buzz/verifyEaseBuzzPayment appId hrId videoId txnid amount phone email': verified,
  'POST payment/payU/verifyPayUPayment *': verified,
  'POST payment/paytm/fetchTxnStatus mid orderId hrId yoxConfig videoId': verified,
  'GET payment/cashFree/verifyPayment ?hrId ?videoId': verified,
  'POST payment/phonepe/checkStatus *': ({ shop, body }) => {
    // No payment id is passed, so the question is about the order alone. An unpaid order is
    // answered as PENDING and not refused, unlike in verified, so the caller can ask again.
    const isPaid = shop.verify(body.merchantTransactionId ?? body.hrId);
    return { data: isPaid ? { state: 'COMPLETED', responseCode: 'SUCCESS' } : { state: 'PENDING', responseCode: 'PENDING' } };
  },

  'POST payment/payU/createTransactionRequest txnid amount productinfo firstname phone email appId': (call) => {
    const order = orderOf(call, call.body.txnid);
    return paymentPage(call.origin, call.shop.bill(order, 'PayU', { amount: call.body.amount }));
  },
  'POST payment/stripe/v2/createClientSecret amount currency hrId description name country countryCode appId': clientSecret,
  'POST payment/stripe/v2/createCheckoutSession *': unsupported,
  'POST payment/payU/createPayuUrlParamsForApp *': unsupported,
  'POST payment/payU/createHashForPayU *': unsupported,
  'POST payment/phonepe/initiatePayment *': unsupported,
  'POST payment/paytm/getTxToken *': unsupported,
  'POST payment/ease-buzz/createAccessKey txnid amount productinfo firstname phone email appId': (call) => {
    const key = call.shop.bill(orderOf(call, call.body.txnid), 'Easebuzz', { amount: call.body.amount });
    return { data: { status: 1, data: key } };
  },
  'POST payment/phonepe/initiatePaymentForAndroid merchantTransactionId amount mobile appId': (call) => {
    const order = orderOf(call, call.body.merchantTransactionId);
    const { amount } = call.body;
    // The number is taken from the order that was found. The PhonePe route in elsewhere.ts decodes
    // this payload and compares the number with that of the bill, so the field name and the value
    // must stay in step with it.
    const request = { merchantTransactionId: order.hrId, amount };
    return {
      base64Payload: Buffer.from(JSON.stringify(request)).toString('base64'),
      finalHash: call.shop.bill(order, 'PhonePe', { amount }),
    };
  },
  'POST payment/cashFree/createOrderForSessionId customer_details order_amount order_currency order_id cashFreeAppId': (call) => {
    // Translates the names used by this route into the ones the other routes hand to shop.bill.
    const asked = { amount: call.body.order_amount, currency: call.body.order_currency };
    return { payment_session_id: call.shop.bill(orderOf(call, call.body.order_id), 'Cashfree', asked) };
  },

  'POST payment/razorpay/v2/createRazorpayOrder amount currency yoxId': () => ({ id: `order_${newId()}` }),
  'POST payment/razorpay/v2/createRzpAutopayPlan KEY amount currency billingFrequency period planName planDescription purchasingPkgId': (
    call,
  ) => {
    const { _id: packageId, name } = found(call.state.find('packages', call.text('purchasingPkgId')));
    // The amount arrives in hundredths and is kept in whole units: 19900 becomes 199.
    const price = { amount: Number(call.body.amount) / 100, currency: call.text('currency') };
    // A plan is stored as a bill under an id of its own, which is how the subscription route finds
    // it again.
    return { id: call.shop.gateways.open({ gateway: 'Razorpay', packageId, name, ...price }, `plan_${newId()}`) };
  },
  'POST payment/razorpay/v2/createRzpAutopaySubscription KEY planId numberOfBillingCycles': (call) => {
    const plan = call.shop.gateways.bill(call.text('planId'));
    // Opens a second bill with the contents of the plan, so several subscriptions can come from
    // one plan, each with its own id.
    return { id: call.shop.gateways.open(plan, `sub_${newId()}`) };
  },
  'POST payment/razorpay/v2/cancelRzpAutopaySubscription subscriptionId KEY': (call) => {
    // The search stays within the caller's own packages. The leading check of id matters: without
    // it, a package that has no subscription would match a request that names none, as undefined
    // equals undefined.
    const id = found(call.user.packages?.find(({ rzp_subscription_id: id }) => id && id === call.body.subscriptionId)).rzp_subscription_id!;
    // A subscription that cannot be cancelled is answered with a plain text, not with a refusal.
    return call.shop.gateways.cancel(id) ? { status: 'cancelled' } : 'Subscription is not cancellable in cancelled status.';
  },

  'POST payment/tangerine/subscription/optin hrId orderId planName source ip number': (call) => {
    // Called for its checks alone; a code goes out only if the caller may pay this order.
    orderOf(call, call.body.hrId);
    call.accounts.sendCode(ownerOfAddress(call.body.number));
    return bare({ code: 'SUCCESS', message: 'A code is on its way', providerName: 'demo' });
  },
  'POST payment/tangerine/subscription/confirm hrId orderId planName source ip number providerName otp': (call) => {
    const { hrId } = orderOf(call, call.body.hrId);
    // The code is checked before the state of the charge, so a wrong code reveals nothing about
    // it.
    if (!call.accounts.checkCode(ownerOfAddress(call.body.number), call.body.otp, call.address))
      return bare({ code: 'FAILED', message: 'Wrong OTP' });
    // Must come before the charge, since confirming twice would otherwise charge the same order
    // again.
    if (call.shop.gateways.hasTaken(hrId)) return bare({ code: 'FAILED', message: 'This number is being charged already' });
    call.shop.charge({ hrId, gateway: 'Tangerine' });
    return bare({ code: 'SUCCESS', message: 'Subscribed' });
  },
  'POST payment/tangerine/subscription/haspackage packageId': (call) =>
    bare({ status: call.state.packagesOf(call.user).some(({ pkgId }) => pkgId === call.body.packageId) }),
  'DELETE payment/tangerine/subscription/delete source packageId': (call) => {
    const { user } = call;
    const kept = user.packages?.filter(({ pkgId }) => pkgId !== call.body.packageId) ?? [];
    // Equal lengths mean that nothing was removed. A user without packages compares 0 with 0 and
    // gets the same answer.
    if (kept.length === (user.packages?.length ?? 0)) return bare({ code: 'FAILED', message: 'There is no such subscription' });
    user.packages = kept;
    return bare({ code: 'SUCCESS', message: 'Unsubscribed' });
  },
};
