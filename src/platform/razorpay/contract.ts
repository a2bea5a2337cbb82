import type { OpenSheet } from '../paymentSheet/contract';

/** In the gateway's own words. */
export interface RazorpayRequest {
  /** The public id of whoever is paid. */
  key: string;
  /** In the smallest unit of the currency. */
  amount: number;
  currency: string;
  order_id?: string;
  subscription_id?: string;
  name?: string;
  description: string;
  image?: string;
  prefill: { email: string; contact: string };
  theme: { color: string };
  notes?: Record<string, string>;
  yoxId?: string;
  templeId?: string;
}

export interface Razorpay {
  pay: OpenSheet<RazorpayRequest>;
}
