/*
 * Passes a payment's access key on to the shared `payOnPhone` opener.
 */
import { payOnPhone } from '../paymentSheet/onPhone';
import type { Easebuzz } from './contract';

export const easebuzz: Easebuzz = { pay: ({ accessKey }) => payOnPhone(accessKey) };
