import { requireUser } from '../../core/hooks/requireUser';
import { usePaymentContext } from '../../core/providers/PaymentContext';
import { BaseButton, type ButtonConfig } from '../../reactions/BaseButton';

const GLYPH = { iconType: 'FontAwesome5', iconName: 'rupee-sign', size: 22 } as const;

/** Leads to the amounts that an item can be supported with. An item that takes none has no such button. */
export function Donation(props: ButtonConfig) {
  const { content, contentId } = props;
  const { openPaymentModal } = usePaymentContext();
  if (!content?.donation?.length) return null;

  const handleDonationButtonPress = () => {
    if (requireUser()) openPaymentModal({ contentId, isDonationScreen: true });
  };
  return <BaseButton {...props} title="Donation" glyph={GLYPH} onPress={handleDonationButtonPress} />;
}
