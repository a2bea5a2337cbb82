import { none } from '../paymentSheet/none';
import type { PhonePe } from './contract';

/** Its checkout is made for phones alone. */
export const phonepe: PhonePe = {
  pay: process.env.EXPO_PUBLIC_DEVICE ? ({ checksum }) => require('../paymentSheet/standIn').payOnSheet(checksum) : none,
};
