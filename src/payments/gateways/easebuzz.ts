/*
 * Gets an access key for the order from the back end, appends it to the address of the gateway's
 * page and shows that page in the app.
 */
import { absoluteAddress, settings } from '../../base/settings';
import type { GatewayOrder, PaidOrder } from '../../services/clients/Payment';
import { ifVerified, paidOrder, PaymentFailure, payments, type GatewayAdapter } from './GatewayAdapter';
import { gatewayOrder } from './gatewayOrder';
import { payOnPage } from './GatewayPage';

/** Its page goes by a key that the back end is given for the order. */
export const easebuzz: GatewayAdapter<string> = {
  async prepare(payment) {
    const { data } = await payments().createAccessKeyForEaseBuzz(gatewayOrder(payment, settings.payment));
    // A refusal can carry text where the key would be, so `data.data` counts only with status 1.
    if (data?.status !== 1 || !data.data) throw new PaymentFailure('Payment Failed, Please try again');
    return absoluteAddress(settings.payment.easebuzzPage) + encodeURIComponent(data.data);
  },
  open: (address, _payment, stage) => payOnPage({ address }, stage),
  endsUnseen: true,
  // Takes the fields from the same function and settings as `prepare`, so the check repeats what
  // the key was made for.
  proof(_session, payment) {
    const { txnid, amount, phone, email } = gatewayOrder(payment, settings.payment);
    return { ...paidOrder(payment), txnid, amount, phone, email };
  },
  verdictOn: ({ proof }) => ifVerified(payments().verifyEaseBuzzPayment(proof as PaidOrder & GatewayOrder)),
  says: {
    unprepared: 'SDK Error, Try again !!! ',
    refused: 'Something went wrong!!!',
    closed: 'User pressed back button on bank page.',
  },
};
