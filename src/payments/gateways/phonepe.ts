/*
 * Has the back end prepare a signed payload, posts it to the gateway from the phone, and shows the
 * page whose address the gateway replies with. The order's `hrId` serves as the transaction id.
 */
import { absoluteAddress, settings } from '../../base/settings';
import { paidOrder, PaymentFailure, payments, type GatewayAdapter } from './GatewayAdapter';
import { payOnPage } from './GatewayPage';

interface Opened {
  data?: { instrumentResponse?: { redirectInfo?: { url?: string } } };
}

/** The back end signs the request for a payment, and the phone hands it in: the gateway lets no browser in. */
export const phonepe: GatewayAdapter<string> = {
  async prepare(payment) {
    const { order, amount, user } = payment;
    const { base64Payload, finalHash } = await payments().initPhonepeGatewayForAndroid({
      merchantTransactionId: order.hrId,
      amount,
      mobile: user?.mobile || settings.payment.phone,
      appId: paidOrder(payment).appId,
    });
    // The hash belongs to the payload from the same answer, so the payload has to be posted
    // unchanged along with it.
    const headers = { 'Content-Type': 'application/json', 'X-VERIFY': finalHash };
    const address = absoluteAddress(settings.payment.phonepeUrl);
    const reply = await payments().makeGenericCall(address, 'post', { request: base64Payload }, { headers });
    // The reply is cast, not checked; a gap anywhere on this path gives undefined and ends in the
    // failure below.
    const page = (reply?.body as Opened | undefined)?.data?.instrumentResponse?.redirectInfo?.url;
    if (!page) throw new PaymentFailure('Payment Failed, Please try again');
    return page;
  },
  open: (address, _payment, stage) => payOnPage({ address }, stage),
  endsUnseen: true,
  says: {
    unprepared: 'Payment Failed, Please try again',
    refused: 'Payment Failed, Please try again',
    closed: 'Payment Failed, Please try again',
  },
};
