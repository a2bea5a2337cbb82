/*
 * Has the back end open a payment session for the order, hands the session's id to the platform's
 * checkout, and later lets the back end verify the order. The gateway's app id has to be fetched
 * first, because the session is created with it.
 */
import { settings } from '../../base/settings';
import { cashfree as checkout } from '../../platform/cashfree';
import type { PaidOrder } from '../../services/clients/Payment';
import { ifVerified, paidOrder, PaymentFailure, payments, type GatewayAdapter } from './GatewayAdapter';

export const cashfree: GatewayAdapter<string> = {
  async prepare({ order, amount, currency, user }) {
    const { credentials } = await payments().getAppCreds();
    const cashFreeAppId = credentials?.Cashfree?.APPID;
    if (!cashFreeAppId) throw new PaymentFailure('Apps Id not available');
    // The amount goes as text with two decimals: 99.5 is sent as "99.50".
    const sessionId = await payments().createOrderForSessionId({
      customer_details: { customer_id: user?._id ?? '', customer_email: user?.email ?? '', customer_phone: user?.mobile ?? '' },
      order_amount: amount.toFixed(2),
      order_currency: currency,
      order_id: order.hrId,
      cashFreeAppId,
    });
    if (!sessionId) throw new Error('There is no payment session.');
    return sessionId;
  },
  open: (sessionId, { order }, { signal }) => checkout.pay({ sessionId, orderId: order.hrId, isTest: settings.payment.isTest }, signal),
  proof: (_session, payment) => paidOrder(payment),
  // A check that fails is no refusal; it leaves the payment without a verdict.
  verdictOn: ({ proof }) => ifVerified(payments().verifyCashFreePayment(proof as PaidOrder)),
  says: { unprepared: 'Servers busy, please try again later', refused: 'Payment cancelled !!', closed: 'Payment cancelled !!' },
};
