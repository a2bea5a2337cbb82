import { none } from '../paymentSheet/none';
import type { Easebuzz } from './contract';

/** Its checkout is made for phones alone. */
export const easebuzz: Easebuzz = {
  pay: process.env.EXPO_PUBLIC_DEVICE ? ({ accessKey }) => require('../paymentSheet/standIn').payOnSheet(accessKey) : none,
};
