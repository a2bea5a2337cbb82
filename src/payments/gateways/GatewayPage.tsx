/*
 * Shows a gateway's page inside the app and turns the addresses it passes through into one end of
 * the payment. An address on the back end's origin that names a result settles the promise, and so
 * does the abort of the stage's signal. Any other address only prompts a question to the back end.
 * A page that fails to load shows a notice and settles nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { PaymentPage } from '../../platform/paymentPage';
import type { PaymentPageProps } from '../../platform/paymentPage/contract';
import type { SheetEnd } from '../../platform/paymentSheet/contract';
import { payments, type Stage } from './GatewayAdapter';
import { readResultPage } from './readResultPage';

interface Props extends Pick<PaymentPageProps, 'page'> {
  end: (end: SheetEnd) => void;
  ask: Stage['ask'];
}

function GatewayPage({ page, end, ask }: Props) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const backEnd = payments().baseUrl;
  return (
    <View style={styles.page}>
      <PaymentPage
        page={page}
        title="Payment"
        onPage={(address) => {
          // An empty address reads as no result, so it leads to `ask` just as a bank's page does.
          const result = address && readResultPage(address, backEnd);
          if (result) end(result);
          else ask();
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

/** Takes a payment on the gateway's own pages, from which the buyer is sent back to the back end. */
export const payOnPage = (page: PaymentPageProps['page'], { show, signal, ask }: Stage): Promise<SheetEnd> =>
  new Promise((end) => {
    // A promise settles once, so an abort after a result page changes nothing.
    signal.addEventListener('abort', () => end({ result: 'closed' }));
    show(<GatewayPage page={page} end={end} ask={ask} />);
  });

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'stretch', backgroundColor: '#ffffff' },
  cover: { backgroundColor: '#000000' },
});
