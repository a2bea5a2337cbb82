/*
 * Pays by handing the session id alone to payOnPhone.
 */
import { payOnPhone } from '../paymentSheet/onPhone';
import type { Cashfree } from './contract';

export const cashfree: Cashfree = { pay: ({ sessionId }) => payOnPhone(sessionId) };
