import { lazy, Suspense, useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useBackStep } from '../component/UI/modal/useBackStep';
import { BackArrow } from '../component/UI/page/BackArrow';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import { usePaymentContext } from '../core/providers/PaymentContext';
import { Waiting } from '../payments/PaymentGateway';
import { backKey } from '../platform/backKey';
import { pageLayer } from '../platform/pageLayer';
import PaymentScreen from './PaymentScreen';

const DonationScreen = lazy(() => import('./donations/DonationScreen'));

/** What the address says meanwhile. */
const CHECKOUT = ['checkout', 1] as const;

/**
 * Lies over every screen while somebody pays. It is a layer of the page and no window of its own: gateways open their
 * checkouts over it, and messages show above it.
 */
export default function PaymentModal() {
  const { params, closePaymentModal } = usePaymentContext();
  const { backgroundColor } = useColorPalette();
  const layer = useRef<View>(null);

  useBackStep(true, closePaymentModal, CHECKOUT);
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
