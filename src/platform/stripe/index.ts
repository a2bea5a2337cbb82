import { none } from '../paymentSheet/none';
import type { Stripe } from './contract';

export const stripe: Stripe = { pay: none };
