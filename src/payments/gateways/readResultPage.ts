import { readUrl } from '../../base/readUrl';
import type { SheetEnd } from '../../platform/paymentSheet/contract';

/**
 * How the page that a payment has come to says that it ended. Only the back end's own pages count: a bank may carry
 * the same words in an address of its own.
 */
export function readResultPage(address: string, backEnd: string): SheetEnd | undefined {
  const { origin, pathname = '' } = readUrl(address) ?? {};
  if (origin !== new URL(backEnd).origin) return undefined;
  if (pathname.includes('successfulPayment')) return { result: 'paid' };
  return pathname.includes('failedPayment') ? { result: 'refused' } : undefined;
}
