/*
 * Takes the shared `none` sheet as its `pay`, without wrapping it.
 */
import { none } from '../paymentSheet/none';
import type { PhonePe } from './contract';

export const phonepe: PhonePe = { pay: none };
