/*
 * Passes on only the checksum; the rest of the request goes unused.
 */
import { payOnPhone } from '../paymentSheet/onPhone';
import type { PhonePe } from './contract';

export const phonepe: PhonePe = { pay: ({ checksum }) => payOnPhone(checksum) };
