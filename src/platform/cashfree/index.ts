/*
 * Takes a payment through Cashfree's own checkout and turns its two callbacks into one result. The
 * libraries are loaded only when somebody pays. Session, modes and theme are built first.
 */
import type { SheetEnd } from '../paymentSheet/contract';
import type { Cashfree } from './contract';

export const cashfree: Cashfree = {
  async pay({ sessionId, orderId, isTest }) {
    const [{ CFPaymentGatewayService: gateway }, api] = await Promise.all([
      import('react-native-cashfree-pg-sdk'),
      import('cashfree-pg-api-contract'),
    ]);
    const { CFEnvironment, CFPaymentModes: Mode } = api;
    const session = new api.CFSession(sessionId, orderId, isTest ? CFEnvironment.SANDBOX : CFEnvironment.PRODUCTION);
    const modes = new api.CFPaymentComponentBuilder();
    for (const mode of [Mode.CARD, Mode.UPI, Mode.NB, Mode.WALLET, Mode.PAY_LATER]) modes.add(mode);
    const theme = new api.CFThemeBuilder()
      .setNavigationBarBackgroundColor('#E64A19')
      .setNavigationBarTextColor('#FFFFFF')
      .setButtonBackgroundColor('#FFC107')
      .setButtonTextColor('#FFFFFF')
      .setPrimaryTextColor('#212121')
      .setSecondaryTextColor('#757575')
      .build();
    try {
      // The await matters: without it the finally block would remove the callback as soon as the
      // payment had begun.
      return await new Promise<SheetEnd>((end) => {
        // Set before doPayment, so that no end is missed. A promise settles once, so a second call
        // changes nothing.
        gateway.setCallback({ onVerify: () => end({ result: 'paid' }), onError: () => end({ result: 'refused' }) });
        gateway.doPayment(new api.CFDropCheckoutPayment(session, modes.build(), theme));
      });
    } finally {
      // Also runs when doPayment throws, so no callback stays behind for the next payment.
      gateway.removeCallback();
    }
  },
};
