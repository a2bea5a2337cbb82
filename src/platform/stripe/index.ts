/*
 * Takes a payment through Stripe's own sheet: it sets up the library, prepares the sheet, shows it
 * and then asks how the payment stands. Each step needs the one before it.
 */
import type { Stripe } from './contract';

const COLOURS = {
  primary: '#e06c75',
  background: '#282c34',
  componentBackground: '#abb2bf',
  componentDivider: '#e5c07b',
  primaryText: '#61afef',
  secondaryText: '#c678dd',
  componentText: '#282c34',
  icon: '#e06c75',
  placeholderText: '#ffffff',
};

export const stripe: Stripe = {
  async pay({ publishableKey, clientSecret, customerId, ephemeralKey, merchantName }) {
    const { initStripe, initPaymentSheet, presentPaymentSheet, retrievePaymentIntent } = await import('@stripe/stripe-react-native');
    await initStripe({ publishableKey });
    const { error } = await initPaymentSheet({
      customerId,
      customerEphemeralKeySecret: ephemeralKey,
      paymentIntentClientSecret: clientSecret,
      merchantDisplayName: merchantName,
      appearance: { shapes: { borderRadius: 25 }, colors: COLOURS },
    });
    // Nothing has been shown yet, so this is thrown and not reported as a refused payment.
    if (error) throw new Error(error.message);
    const shown = await presentPaymentSheet();
    if (shown.error) return { result: shown.error.code === 'Canceled' ? 'closed' : 'refused' };
    // A sheet without an error does not settle it: a status such as 'RequiresPaymentMethod' still
    // ends as 'refused'.
    const { paymentIntent } = await retrievePaymentIntent(clientSecret);
    // A bank may still be at work: the back end hears how that ends.
    return { result: paymentIntent && !['Succeeded', 'Processing'].includes(paymentIntent.status) ? 'refused' : 'paid' };
  },
};
