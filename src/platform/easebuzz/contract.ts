/*
 * Ties the shared sheet-opening type to the two values of an Easebuzz payment.
 */
import type { OpenSheet } from '../paymentSheet/contract';

export interface EasebuzzRequest {
  accessKey: string;
  isTest: boolean;
}

export interface Easebuzz {
  pay: OpenSheet<EasebuzzRequest>;
}
