import type { Verdict } from './gateways/GatewayAdapter';

/**
 * What the status of an order has decided. "initial" decides nothing: its money may be on its way, and may still be paid. Any
 * other but "payment_verified" has ended the order, and no gateway takes money for it again.
 */
export function decisionOn({ status }: { status?: string } = {}): Verdict {
  if (!status || status === 'initial') return undefined;
  return status === 'payment_verified' ? 'paid' : 'refused';
}
