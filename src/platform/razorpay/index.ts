import { none } from '../paymentSheet/none';
import type { Razorpay } from './contract';

export const razorpay: Razorpay = { pay: none };
