/*
 * Ties what one Stripe payment needs to the common way of opening a sheet.
 */
import type { OpenSheet } from '../paymentSheet/contract';

export interface StripeRequest {
  publishableKey: string;
  clientSecret: string;
  customerId: string;
  ephemeralKey: string;
  /** Whom the buyer pays. */
  merchantName: string;
}

export interface Stripe {
  pay: OpenSheet<StripeRequest>;
}
