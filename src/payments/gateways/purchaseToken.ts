import { sha256 } from '../../platform/digest';

/**
 * What a phone's store writes on the purchase of an order, which belongs to one buyer. Both stores take it in the form of
 * a UUID, one of them in no other, and neither may learn who the buyer is. It can be worked out again at any time.
 */
export async function purchaseToken(orderId: string): Promise<string> {
  const hex = Array.from(await sha256(orderId), (byte) => byte.toString(16).padStart(2, '0')).join('');
  return `${hex.slice(0, 8)}-${hex.slice(8, 12)}-8${hex.slice(13, 16)}-8${hex.slice(17, 20)}-${hex.slice(20, 32)}`;
}
