/*
 * Fills the contract with the shared `none` opener, whatever the request.
 */
import { none } from '../paymentSheet/none';
import type { Easebuzz } from './contract';

export const easebuzz: Easebuzz = { pay: none };
