/*
 * Opens the native checkout and turns its outcome into the sheet's end: a resolved promise is a
 * payment, a rejected one a closing or a refusal.
 */
import { platformName } from '../target';
import type { Razorpay } from './contract';
import { reasonOf } from './reasonOf';

/** What the checkout fails with when the buyer has closed it. */
const CLOSED = platformName === 'ios' ? 2 : 0;

export const razorpay: Razorpay = {
  async pay(request) {
    // Stands outside the `try`, so a library that fails to load rejects and is not taken for a
    // refusal.
    const { default: checkout } = await import('react-native-razorpay');
    try {
      await checkout.open(request);
      return { result: 'paid' };
    } catch (error) {
      const { code, description } = error as { code?: number; description?: unknown };
      // Code 0 is a closing on Android but a refusal on iOS; code 2 is the reverse.
      return code === CLOSED ? { result: 'closed' } : { result: 'refused', reason: reasonOf(description) };
    }
  },
};
