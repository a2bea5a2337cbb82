/*
 * Has the back end make the HTML of a payment page, shows it on the stage and waits for it to
 * arrive at a result page of the back end. The promise of `open` ends with the first of two
 * things: such a page, or the buyer leaving. A page that cannot be loaded does not end it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { PaymentPage } from '../../platform/paymentPage';
import type { SheetEnd } from '../../platform/paymentSheet/contract';
import { payments, type Gateway } from './Gateway';
import { gatewayOrder } from './gatewayOrder';
import { readResultPage } from './readResultPage';

function Page({ html, end }: { html: string; end: (end: SheetEnd) => void }) {
  // The cover lies over the page until it has loaded, so the buyer sees a spinner or, after a
  // failure, the notice instead of a blank page.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const backEnd = payments().baseUrl;
  return (
    <View style={styles.page}>
      <PaymentPage
        html={html}
        title="Payment"
        onPage={(address) => {
          // Pages between the form and the result, such as a bank's, give undefined here and the
          // wait goes on.
          const result = readResultPage(address, backEnd);
          if (result) end(result);
        }}
        onLoad={() => setState('shown')}
        onFail={() => setState('failed')}
      />
      {state !== 'shown' && (
        <View style={[StyleSheet.absoluteFill, styles.cover]}>
          {state === 'failed' ? <Notice onDark text="The payment page could not be loaded." /> : <Spinner visible />}
        </View>
      )}
    </View>
  );
}

/** Takes the money on pages of its own, which the back end sends the buyer to. */
export const payu: Gateway<string> = {
  prepare: (payment) =>
    payments().createTransactionRequest(gatewayOrder(payment, { phone: payment.user?.email, email: payment.user?.mobile })),
  open: (html, _payment, { show, signal }) =>
    new Promise((end) => {
      // Leaving after a result has been read has no effect, since the promise is settled by then.
      signal.addEventListener('abort', () => end({ result: 'closed' }));
      show(<Page html={html} end={end} />);
    }),
  // Its page ends the same way for a bank that refused and for a buyer who thought better of it.
  says: { unprepared: 'Servers busy, please try again later', refused: 'Payment cancelled !!', closed: '' },
};

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'stretch', backgroundColor: '#ffffff' },
  cover: { backgroundColor: '#000000' },
});
