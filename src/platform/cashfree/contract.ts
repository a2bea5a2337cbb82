/*
 * Ties Cashfree's own request to the form that payment sheets share.
 */
import type { OpenSheet } from '../paymentSheet/contract';

export interface CashfreeRequest {
  sessionId: string;
  /** The order's number. */
  orderId: string;
  isTest: boolean;
}

export interface Cashfree {
  pay: OpenSheet<CashfreeRequest>;
}
