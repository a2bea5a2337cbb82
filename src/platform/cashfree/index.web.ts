import { none } from '../paymentSheet/none';
import type { Cashfree } from './contract';

/** Its checkout is made for phones alone. */
export const cashfree: Cashfree = {
  pay: process.env.EXPO_PUBLIC_DEVICE ? ({ sessionId }) => require('../paymentSheet/standIn').payOnSheet(sessionId) : none,
};
