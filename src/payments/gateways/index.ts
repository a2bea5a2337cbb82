import type { GatewayName } from '../chooseGateway';
import { cashfree } from './cashfree';
import { easebuzz } from './easebuzz';
import type { GatewayAdapter } from './GatewayAdapter';
import { payu } from './payu';
import { phonepe } from './phonepe';
import { razorpay } from './razorpay';
import { store } from './store';
import { stripe } from './stripe';
import { tangerine } from './tangerine';

/** Every way to take money. A gateway's own library comes when its first payment starts. */
export const GATEWAYS: Record<GatewayName, GatewayAdapter> = {
  Store: store,
  Razorpay: razorpay,
  Cashfree: cashfree,
  Stripe: stripe,
  Easebuzz: easebuzz,
  PayU: payu,
  PhonePe: phonepe,
  Tangerine: tangerine,
};
