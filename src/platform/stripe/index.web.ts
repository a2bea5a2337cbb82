/*
 * Pays through `payOnPhone`, which needs only the `clientSecret` of the request.
 */
import { payOnPhone } from '../paymentSheet/onPhone';
import type { Stripe } from './contract';

export const stripe: Stripe = { pay: ({ clientSecret }) => payOnPhone(clientSecret) };
