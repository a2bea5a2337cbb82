/*
 * Draws a donation button that opens the payment modal, provided `requireUser` agrees first.
 * Title, glyph and press stand after the spread props, so they win over what the caller passes
 * under those names.
 */
import { requireUser } from '../../core/hooks/requireUser';
import { usePaymentContext } from '../../core/providers/PaymentContext';
import { BaseButton, type ButtonConfig } from '../../reactions/BaseButton';

const GLYPH = { iconType: 'FontAwesome5', iconName: 'rupee-sign', size: 22 } as const;

/** Leads to the amounts that an item can be supported with. */
export function Donation(props: ButtonConfig) {
  const { openPaymentModal } = usePaymentContext();
  const openAmounts = () => {
    if (requireUser()) openPaymentModal({ contentId: props.contentId, isDonationScreen: true });
  };
  return <BaseButton {...props} title="Donation" glyph={GLYPH} onPress={openAmounts} />;
}
