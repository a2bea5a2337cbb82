import { none } from '../paymentSheet/none';
import type { Cashfree } from './contract';

export const cashfree: Cashfree = { pay: none };
