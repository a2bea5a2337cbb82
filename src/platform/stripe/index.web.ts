import { none } from '../paymentSheet/none';
import type { Stripe } from './contract';

/** Its checkout is made for phones alone. */
export const stripe: Stripe = {
  pay: process.env.EXPO_PUBLIC_DEVICE ? ({ clientSecret }) => require('../paymentSheet/standIn').payOnSheet(clientSecret) : none,
};
