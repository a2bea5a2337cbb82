/*
 * Takes payments through the platform's Stripe checkout. Preparing collects a publishable key and
 * a payment intent, and opening hands both to the checkout with the signal. The proof joins the
 * paid order with that intent, and the verdict comes from the back end's check of this proof
 * alone.
 */
import { AppConstants } from '../../base/AppConstants';
import { DataContext } from '../../core/context/DataContext';
import { stripe as checkout } from '../../platform/stripe';
import type { PaidOrder, StripeClientSecret } from '../../services/clients/Payment';
import { SDKFactory } from '../../services/SDKFactory';
import { ifVerified, paidOrder, PaymentFailure, payments, titleOf, type DuePayment, type GatewayAdapter } from './GatewayAdapter';

interface Session {
  publishableKey: string;
  intent: StripeClientSecret;
}

async function publishableKey({ order, isContribution }: DuePayment): Promise<string> {
  // A contribution brings its key within the order; for anything else the back end is asked, and a
  // failed call counts as no key, so both cases end in the same PaymentFailure.
  const key = isContribution
    ? 'orderDetails' in order && order.orderDetails?.contributionContent?.gatewayCredentials?.key
    : await payments()
        .getStripePublishableKey()
        .catch(() => undefined);
  // An order without orderDetails gives false here, not undefined, so the type is tested as well
  // as emptiness.
  if (typeof key === 'string' && key) return key;
  throw new PaymentFailure(isContribution ? 'Apps credentials not available' : 'Apps creds not available');
}

export const stripe: GatewayAdapter<Session> = {
  async prepare(payment) {
    const { order, item, amount, currency, user, isContribution } = payment;
    // Comes before the intent: without a key this throws, and no intent is created.
    const key = await publishableKey(payment);
    const request = {
      amount,
      currency,
      hrId: order.hrId,
      description: titleOf(payment),
      name: user?.name || user?.email || user?.mobile,
      country: Intl.DateTimeFormat().resolvedOptions().timeZone,
      countryCode: await new SDKFactory().create('location-currency').getCurrencyCode(),
      appId: paidOrder(payment).appId,
    };
    const intent = isContribution
      ? await new SDKFactory().create('contribution').createClientSecretForStripe({ ...request, templeId: item._id })
      : await payments().createClientSecretForStripe(request);
    // Opening reads the client secret unchecked, so an intent without one has to stop here.
    if (!intent.paymentIntent?.client_secret) throw new Error('There is no payment intent.');
    return { publishableKey: key, intent };
  },
  open({ publishableKey, intent }, _payment, { signal }) {
    const { displayAppName, appName } = DataContext.get().configuration ?? {};
    const request = {
      publishableKey,
      clientSecret: intent.paymentIntent.client_secret,
      customerId: intent.customer,
      ephemeralKey: intent.ephemeralKey,
      merchantName: displayAppName || appName || AppConstants.displayName,
    };
    return checkout.pay(request, signal);
  },
  // The intent is copied into the proof because a kept payment loses its session after a day but
  // not its proof.
  proof: ({ intent }, payment) => ({ ...paidOrder(payment), intent }),
  verdictOn: ({ proof }) => ifVerified(payments().verifyStripeOrder(proof as PaidOrder & { intent: StripeClientSecret })),
  says: { unprepared: 'Something went wrong !!!', refused: 'Payment Failed, Please try again', closed: '' },
};
