/*
 * Draws the checkout in a full layer that both the layer's own back action and the donation
 * screen's arrow close through closePaymentModal. The params of the payment context decide whether
 * donations or a purchase are shown.
 */
import { loadedScreen } from '../component/UI/loadedScreen';
import { Layer } from '../component/UI/modal/Layer';
import { BackArrow } from '../component/UI/page/BackArrow';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import { usePaymentContext } from '../core/providers/PaymentContext';
import { Waiting } from '../payments/PaymentGateway';
import PaymentScreen from './PaymentScreen';

/**
 * Loaded when it is first drawn, with Waiting in its place until then.
 */
const DonationScreen = loadedScreen(() => import('./donations/DonationScreen'), <Waiting />);

/** What the address says meanwhile. */
const CHECKOUT = ['checkout', 1] as const;

/** Lies over every screen while somebody pays. */
export default function PaymentModal() {
  const { params, closePaymentModal } = usePaymentContext();
  const { backgroundColor } = useColorPalette();
  // These four make up the key below: a change in one of them mounts a fresh PaymentScreen, while
  // a change of picked alone does not.
  const { contentId, selectedItem, isDonation, amount } = params;
  return (
    <Layer label="Payment" onBack={closePaymentModal} place={CHECKOUT} style={{ backgroundColor }}>
      {params.isDonationScreen ? (
        <>
          <DonationScreen />
          <BackArrow onPress={closePaymentModal} />
        </>
      ) : (
        // A new request while it is open is another purchase.
        <PaymentScreen key={`${contentId} ${selectedItem} ${isDonation} ${amount}`} />
      )}
    </Layer>
  );
}
