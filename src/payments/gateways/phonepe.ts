import { settings } from '../../base/settings';
import { DataContext } from '../../core/context/DataContext';
import { phonepe as checkout } from '../../platform/phonepe';
import type { PhonePeRequest } from '../../platform/phonepe/contract';
import { paidOrder, PaymentFailure, payments, type Gateway } from './Gateway';

export const phonepe: Gateway<PhonePeRequest> = {
  async prepare(payment) {
    const { order, amount, user } = payment;
    const merchantId = await payments()
      .getPhonepeMerchantId()
      .catch(() => undefined);
    if (!merchantId) throw new PaymentFailure('Apps creds not available');
    const { base64Payload, finalHash } = await payments().initPhonepeGatewayForAndroid({
      merchantTransactionId: order.hrId,
      amount,
      mobile: user?.mobile || settings.payment.phone,
      appId: paidOrder(payment).appId,
    });
    const packageName = DataContext.get().configuration?.appComId ?? '';
    return { merchantId, body: base64Payload, checksum: finalHash, packageName, isTest: settings.payment.isTest };
  },
  open: (request, _payment, { signal }) => checkout.pay(request, signal),
  says: {
    unprepared: 'Payment Failed, Please try again',
    refused: 'Payment Failed, Please try again',
    closed: 'Payment Failed, Please try again',
  },
};
