import { lazy, Suspense, useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { pause } from '../base/pause';
import { BackArrow } from '../component/UI/page/BackArrow';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import { usePaymentContext } from '../core/providers/PaymentContext';
import { Waiting } from '../payments/PaymentGateway';
import { backKey } from '../platform/backKey';
import { pageHistory } from '../platform/pageHistory';
import type { HistoryStep } from '../platform/pageHistory/contract';
import { pageLayer } from '../platform/pageLayer';
import PaymentScreen from './PaymentScreen';

const DonationScreen = lazy(() => import('./donations/DonationScreen'));

/** The step of the browser's history that the last opening took has been taken back. */
let isTidy: Promise<void> = Promise.resolve();

/** The browser's way back closes what has opened over the page. */
function useHistoryStep(close: () => void) {
  useEffect(() => {
    let step: HistoryStep | undefined;
    let isGone = false;
    const goBack = () => {
      step = undefined;
      close();
    };
    void isTidy.then(() => {
      if (!isGone) step = pageHistory.step('checkout', 1, goBack);
    });
    return () => {
      isGone = true;
      if (step) isTidy = Promise.race([step.close(), pause(500)]);
    };
  }, [close]);
}

/**
 * Lies over every screen while somebody pays. It is a layer of the page and no window of its own: gateways open their
 * checkouts over it, and messages show above it.
 */
export default function PaymentModal() {
  const { params, closePaymentModal } = usePaymentContext();
  const { backgroundColor } = useColorPalette();
  const layer = useRef<View>(null);

  useHistoryStep(closePaymentModal);
  useEffect(() => {
    const uncover = pageLayer.cover(layer.current);
    const stop = backKey.listen(() => {
      closePaymentModal();
      return true;
    });
    return () => {
      stop();
      uncover();
    };
  }, [closePaymentModal]);

  const onEscape = { onKeyDown: ({ key }: KeyboardEvent) => key === 'Escape' && closePaymentModal() } as ViewProps;
  const { contentId, selectedItem, isDonation, amount } = params;
  return (
    <View
      ref={layer}
      {...onEscape}
      tabIndex={-1}
      role="dialog"
      aria-modal
      aria-label="Payment"
      accessibilityViewIsModal
      style={[styles.layer, { backgroundColor }]}
    >
      {params.isDonationScreen ? (
        <Suspense fallback={<Waiting />}>
          <DonationScreen />
          <BackArrow onPress={closePaymentModal} />
        </Suspense>
      ) : (
        // A new request while it is open is another purchase.
        <PaymentScreen key={`${contentId} ${selectedItem} ${isDonation} ${amount}`} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', zIndex: 1000, outlineWidth: 0 },
});
