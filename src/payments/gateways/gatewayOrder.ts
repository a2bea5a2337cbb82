import type { GatewayOrder } from '../../services/clients/Payment';
import { paidOrder, titleOf, type DuePayment } from './GatewayAdapter';

/** Gateways take a single word for a film; a package goes by its name. */
function productinfo(payment: DuePayment): string {
  const title = titleOf(payment);
  return 'videoDetails' in payment.item ? (title.split(/[\s,]+/).find(Boolean) ?? '') : title;
}

/** An order as Easebuzz and PayU want to have it told. They insist on a number and an address, be it these. */
export const gatewayOrder = (payment: DuePayment, instead: { phone?: string; email?: string }): GatewayOrder => {
  const { order, amount, user } = payment;
  return {
    txnid: order.hrId,
    amount,
    productinfo: productinfo(payment),
    firstname: user?.name || user?.mobile || user?.email || '',
    phone: user?.mobile || instead.phone || '',
    email: user?.email || instead.email || '',
    appId: paidOrder(payment).appId,
  };
};
