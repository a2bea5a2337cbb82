import { page } from './page';

/** The page of our own gateway. It comes as text into a web view, so it names our address in full. */
export function paymentPage(
  origin: string,
  order: { hrId: string; amount: number; currency: string },
  title: string,
  key: string,
): string {
  const amount = new Intl.NumberFormat('en', { style: 'currency', currency: order.currency }).format(order.amount);
  return page('payment', { origin, title, hrId: order.hrId, amount, key });
}
