import { payments, type GatewayAdapter } from './GatewayAdapter';
import { gatewayOrder } from './gatewayOrder';
import { payOnPage } from './GatewayPage';

/** Takes the money on pages of its own, which the back end sends the buyer to. */
export const payu: GatewayAdapter<string> = {
  prepare: (payment) =>
    payments().createTransactionRequest(gatewayOrder(payment, { phone: payment.user?.email, email: payment.user?.mobile })),
  open: (html, _payment, stage) => payOnPage({ html }, stage),
  endsUnseen: true,
  // Its page ends the same way for a bank that refused and for a buyer who thought better of it.
  says: { unprepared: 'Servers busy, please try again later', refused: 'Payment cancelled !!', closed: '' },
};
