import { settings } from '../../base/settings';
import { easebuzz as checkout } from '../../platform/easebuzz';
import type { GatewayOrder, PaidOrder } from '../../services/clients/Payment';
import { isVerified, paidOrder, PaymentFailure, payments, type Gateway } from './Gateway';
import { gatewayOrder } from './gatewayOrder';

export const easebuzz: Gateway<string> = {
  async prepare(payment) {
    const { data } = await payments().createAccessKeyForEaseBuzz(gatewayOrder(payment, settings.payment));
    if (data?.status !== 1 || !data.data) throw new PaymentFailure('Payment Failed, Please try again');
    return data.data;
  },
  open: (accessKey, _payment, { signal }) => checkout.pay({ accessKey, isTest: settings.payment.isTest }, signal),
  proof(_session, payment) {
    const { txnid, amount, phone, email } = gatewayOrder(payment, settings.payment);
    return { ...paidOrder(payment), txnid, amount, phone, email };
  },
  isPaid: ({ proof }) => isVerified(payments().verifyEaseBuzzPayment(proof as PaidOrder & GatewayOrder)),
  says: {
    unprepared: 'SDK Error, Try again !!! ',
    refused: 'Something went wrong!!!',
    closed: 'User pressed back button on bank page.',
  },
};
