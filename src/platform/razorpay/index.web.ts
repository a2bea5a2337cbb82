/*
 * Loads the gateway's script, opens its checkout and waits for the first end: paid, dismissed or
 * aborted. A promise settles once, so whatever calls `end` later changes nothing.
 */
import { absoluteAddress, settings } from '../../base/settings';
import type { SheetEnd } from '../paymentSheet/contract';
import { loadScript } from '../paymentSheet/loadScript';
import type { Razorpay } from './contract';

interface Checkout {
  open(): void;
  close?(): void;
  on?(event: 'payment.failed', listener: (failure: { error?: { description?: string } }) => void): void;
}
type CheckoutScript = { Razorpay: new (options: object) => Checkout };

export const razorpay = {
  async pay(request, signal) {
    try {
      await loadScript(absoluteAddress(settings.payment.razorpayScriptUrl));
    } catch {
      return { result: 'refused', reason: 'Razorpay SDK failed to load. Are you online?' };
    }
    // The buyer may have gone back during the load, and a signal that has already aborted would
    // not call the listener below.
    if (signal.aborted) return { result: 'closed' };
    return new Promise<SheetEnd>((end) => {
      // After a refusal the checkout stays open for another try: only its end counts.
      let reason: string | undefined;
      const checkout = new (window as unknown as CheckoutScript).Razorpay({
        ...request,
        // This and `modal` follow the spread, so nothing in the request can replace them.
        handler: () => end({ result: 'paid' }),
        modal: { ondismiss: () => end(reason === undefined ? { result: 'closed' } : { result: 'refused', reason }) },
      });
      checkout.on?.('payment.failed', ({ error }) => {
        // Must be defined even without a description: `ondismiss` takes undefined to mean that
        // nothing was refused.
        reason = error?.description ?? '';
      });
      // Ends the promise itself, since a checkout may have no `close`.
      signal.addEventListener('abort', () => {
        checkout.close?.();
        end({ result: 'closed' });
      });
      checkout.open();
    });
  },
} satisfies Razorpay;
